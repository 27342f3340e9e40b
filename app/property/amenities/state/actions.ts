import type { AmenityUserSettings, SignedWaiver } from '@core/api/types';
import { type ActionsOf, createFetchActions } from '@core/store/actionCreator';

export const amenityAction = {
  ...createFetchActions<'AMENITY_SETTINGS', AmenityUserSettings>('AMENITY_SETTINGS'),

  /** Shows the facility before the others, or among them again. */
  pinFacility: (facilityUuid: string, isPinned: boolean) =>
    ({ type: 'PIN_FACILITY', facilityUuid, isPinned }) as const,
  pinFacilityOptimistic: (facilityUuid: string, isPinned: boolean) =>
    ({ type: 'PIN_FACILITY_OPTIMISTIC', facilityUuid, isPinned }) as const,
  signWaiverOptimistic: (facilityUuid: string, waiver: SignedWaiver) =>
    ({ type: 'SIGN_WAIVER_OPTIMISTIC', facilityUuid, waiver }) as const,

  /** The resident is told of it by the amenity's name. */
  cancelReservation: (reservationUuid: string, amenityName?: string) =>
    ({ type: 'CANCEL_RESERVATION', reservationUuid, amenityName }) as const,
  cancelReservationOptimistic: (reservationUuid: string) =>
    ({ type: 'CANCEL_RESERVATION_OPTIMISTIC', reservationUuid }) as const,

  /** Whatever shows reservations or free times loads again. */
  reservationsChanged: () => ({ type: 'RESERVATIONS_CHANGED' }) as const,
};

export type AmenityAction = ActionsOf<typeof amenityAction>;
