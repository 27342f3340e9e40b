import { createSelector } from 'reselect';
import type { PropertyBasicInfo, StaffMember } from '@core/api/types';
import { misc } from '@core/utils/misc';
import type { RootState } from '../state';

type State = Pick<RootState, 'propertyInfo'>;

const nobody: StaffMember[] = [];
const nothing: PropertyBasicInfo = {};

const getKnownInfo = ({ propertyInfo }: State) => propertyInfo.basicInfo;

export const propertyInfoSelector = {
  getPropertyItems: ({ propertyInfo }: State) => propertyInfo.items,
  /** `undefined` until it was read. */
  getKnownInfo,
  getPropertyBasicInfo: createSelector([getKnownInfo], (info = nothing) => ({
    propertyName: info.name,
    addressLine1: info.office_address_line_1,
    addressLine2: info.office_address_line_2,
    city: info.office_address_city,
    state: info.office_address_state,
    zipCode: info.office_address_zip,
    phoneNumber: misc.formatPhoneNumber(info.phone_number),
    officeHours: info.office_hours,
    pms: info.pms,
  })),
  /** Without members who have no name. */
  getPropertyStaff: createSelector([({ propertyInfo }: State) => propertyInfo.staff.data], (staff) =>
    Array.isArray(staff) && staff.length ? staff.filter(({ name }) => name) : nobody,
  ),
  isDomivoUser: ({ propertyInfo }: State) => propertyInfo.basicInfo?.pms === 'domivo',
};
