import type { PropertyBasicInfo, PropertyItems, StaffMember } from '@core/api/types';
import { type ActionsOf, createFetchActions } from '@core/store/actionCreator';

export type StaffAnswer = { data?: StaffMember[] };

/** Fetched after every fetch of the unit, never on request. */
export const propertyInfoAction = {
  ...createFetchActions<'PROPERTY_ITEMS', PropertyItems>('PROPERTY_ITEMS'),
  ...createFetchActions<'PROPERTY_BASIC_INFO', PropertyBasicInfo>('PROPERTY_BASIC_INFO'),
  ...createFetchActions<'PROPERTY_STAFF', StaffAnswer>('PROPERTY_STAFF'),
};

export type PropertyInfoAction = ActionsOf<typeof propertyInfoAction>;
