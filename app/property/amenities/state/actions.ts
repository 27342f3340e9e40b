import type { AmenityUserSettings } from '@core/api/types';
import { type ActionsOf, createFetchActions, createUpdateActions } from '@core/store/actionCreator';

export const amenityAction = {
  ...createFetchActions<'AMENITY_SETTINGS', AmenityUserSettings>('AMENITY_SETTINGS'),
  /** What was sent of them. */
  ...createUpdateActions<'AMENITY_SETTINGS', AmenityUserSettings>('AMENITY_SETTINGS'),

  /** Shows the facility before the others, or among them again. */
  pinFacility: (facilityUuid: string, isPinned: boolean) =>
    ({ type: 'PIN_FACILITY', facilityUuid, isPinned }) as const,
  /** The resident agreed to it just now. */
  signWaiver: (facilityUuid: string, waiverUuid: string) =>
    ({ type: 'SIGN_WAIVER', facilityUuid, waiverUuid, signedOn: new Date().toISOString() }) as const,

  /** After a booking and after a cancelling: whatever shows reservations or free times loads again. */
  reservationsChanged: () => ({ type: 'RESERVATIONS_CHANGED' }) as const,
};

export type AmenityAction = ActionsOf<typeof amenityAction>;
