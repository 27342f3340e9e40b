import type { PropertyBasicInfo, PropertyItems, StaffMember } from '@core/api/types';
import { type ActionsOf, createFetchActions } from '@core/store/actionCreator';

export type StaffAnswer = { data?: StaffMember[] };

// Fetched after every fetch of the unit, never on request. A failure keeps the previous data.
const { fetchPropertyItemsSuccess } = createFetchActions<'PROPERTY_ITEMS', PropertyItems>('PROPERTY_ITEMS');
const { fetchPropertyBasicInfoSuccess } = createFetchActions<'PROPERTY_BASIC_INFO', PropertyBasicInfo>(
  'PROPERTY_BASIC_INFO',
);
const { fetchPropertyStaffSuccess } = createFetchActions<'PROPERTY_STAFF', StaffAnswer>('PROPERTY_STAFF');

export const propertyInfoAction = {
  fetchPropertyItemsSuccess,
  fetchPropertyBasicInfoSuccess,
  fetchPropertyStaffSuccess,
};

export type PropertyInfoAction = ActionsOf<typeof propertyInfoAction>;
