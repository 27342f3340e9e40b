import type { AmenityUserSettings, Wish } from '@core/api/types';
import { type ActionsOf, createFetchActions, createUpdateActions } from '@core/store/actionCreator';

/** How it goes with a reservation that a form sent. */
export type Progress = { isUnderWay: boolean; failure?: string };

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

  /** Books or asks for it. The form's id tells a second press from the next reservation. */
  reserve: (formId: string, wish: Wish, waiverUuid?: string) =>
    ({ type: 'RESERVE_FACILITY', formId, wish, waiverUuid }) as const,
  followReservation: (formId: string, progress: Progress) =>
    ({ type: 'FOLLOW_RESERVATION', formId, progress }) as const,
  /** The resident is told of it by the amenity's name. */
  cancelReservation: (reservationUuid: string, amenityName?: string) =>
    ({ type: 'CANCEL_RESERVATION', reservationUuid, amenityName }) as const,
  markCancelled: (reservationUuid: string, isCancelled: boolean) =>
    ({ type: 'MARK_CANCELLED', reservationUuid, isCancelled }) as const,

  /** After a booking and after a cancelling: whatever shows reservations or free times loads again. */
  reservationsChanged: () => ({ type: 'RESERVATIONS_CHANGED' }) as const,
};

export type AmenityAction = ActionsOf<typeof amenityAction>;
