import type { Id } from '@core/api/types';
import type { StackLinks } from '@/navigation/routes';

type Amenity = { amenityId: Id; amenityName?: string };

/** Requests to the property manager, the older way to reserve. */
export type AmenitiesParams = {
  AmenitiesReserve: undefined;
  AmenityDetails: Amenity;
  AmenityReserveForm: Amenity;
};
export type AmenitiesNewParams = {
  AmenitiesNew: undefined;
  Reservations: undefined;
  AmenitiesNewDetail: { amenityId: Id };
  /** `selectedDate`: a day of the facility, "YYYY-MM-DD". `start`: in minutes since its midnight. */
  ReservationRequest: { amenityId: Id; selectedDate: string; start?: number };
};

export const amenitiesLinks: StackLinks<AmenitiesParams> = {
  initialRouteName: 'AmenitiesReserve',
  screens: { AmenitiesReserve: '', AmenityDetails: {}, AmenityReserveForm: {} },
};
export const amenitiesNewLinks: StackLinks<AmenitiesNewParams> = {
  initialRouteName: 'AmenitiesNew',
  screens: {
    AmenitiesNew: '',
    Reservations: {},
    ReservationRequest: { parse: { start: Number } },
    AmenitiesNewDetail: {},
  },
};
