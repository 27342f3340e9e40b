import type { AmenityUserSettings, SignedWaiver } from '@core/api/types';
import { type ActionsOf, createFetchActions } from '@core/store/actionCreator';

export const amenityAction = {
  ...createFetchActions<'AMENITY_SETTINGS', AmenityUserSettings>('AMENITY_SETTINGS'),

  pinFacility: (facilityUuid: string, isPinned: boolean) =>
    ({ type: 'PIN_FACILITY', facilityUuid, isPinned }) as const,
  pinFacilityOptimistic: (facilityUuid: string, isPinned: boolean) =>
    ({ type: 'PIN_FACILITY_OPTIMISTIC', facilityUuid, isPinned }) as const,
  signWaiverOptimistic: (facilityUuid: string, waiver: SignedWaiver) =>
    ({ type: 'SIGN_WAIVER_OPTIMISTIC', facilityUuid, waiver }) as const,

  /** The name is for the message that confirms it. */
  cancelReservation: (reservationUuid: string, amenityName?: string) =>
    ({ type: 'CANCEL_RESERVATION', reservationUuid, amenityName }) as const,
  cancelReservationOptimistic: (reservationUuid: string) =>
    ({ type: 'CANCEL_RESERVATION_OPTIMISTIC', reservationUuid }) as const,

  /** Makes all screens with reservations or availability reload. */
  reservationsChanged: () => ({ type: 'RESERVATIONS_CHANGED' }) as const,
};

export type AmenityAction = ActionsOf<typeof amenityAction>;
