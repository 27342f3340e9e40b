import { createSelector } from 'reselect';
import type { StaffMember } from '@core/api/types';
import { misc } from '@core/utils/misc';
import type { RootState } from '../state';

type State = Pick<RootState, 'propertyInfo'>;

const nobody: StaffMember[] = [];

export const propertyInfoSelector = {
  getPropertyItems: ({ propertyInfo }: State) => propertyInfo.items,
  getPropertyBasicInfo: createSelector([({ propertyInfo }: State) => propertyInfo.basicInfo], (info) => ({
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
  isDomivoUser: ({ propertyInfo }: State) => propertyInfo.basicInfo.pms === 'domivo',
};
