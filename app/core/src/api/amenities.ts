import { buildApiUrlExcludingEmpty, extendAddress } from './address';
import { amenities as service, rest } from './configuration';
import { del, get, getList, patch, post } from './http';
import type {
  Amenity,
  AmenityRequest,
  AmenityUserSettings,
  Facility,
  FacilityAvailability,
  Id,
  NewReservation,
  Reservation,
  ReservationQuery,
} from './types';

/** For properties without reservations of their own: the resident asks, the office answers. */
const requests = {
  getAmenities: (propertyId: Id) => getList<Amenity>(rest`/properties/${propertyId}/amenities`),
  getSingleAmenity: (propertyId: Id, amenityId: Id) =>
    get<Amenity>(rest`/properties/${propertyId}/amenities/${amenityId}`),
  requestReservation: (propertyId: Id, amenityId: Id, body: AmenityRequest) =>
    post<unknown>(rest`/properties/${propertyId}/amenities/${amenityId}/send_request_reservation`, body),
};

const reservations = {
  getAmenitiesList: (propertyId: Id) => getList<Facility>(service`/facility?propertyId=${propertyId}`),
  getSingleAmenityNew: (propertyId: Id, amenityId: Id) =>
    get<Facility>(service`/facility/${amenityId}?propertyId=${propertyId}`),
  /** Without a date: of the facility's today. */
  getAmenityAvailability: (propertyId: Id, amenityId: Id, date?: string) =>
    get<FacilityAvailability>(
      extendAddress(service`/facility/${amenityId}/availability`, (url) =>
        buildApiUrlExcludingEmpty(url, { propertyId, date }),
      ),
    ),

  getReservations: (query: ReservationQuery) =>
    getList<Reservation>(
      extendAddress(service`/reservation`, (url) => buildApiUrlExcludingEmpty(url, query)),
    ),
  createReservation: (propertyId: Id, reservation: NewReservation) =>
    post<unknown>(service`/reservation?propertyId=${propertyId}`, reservation),
  cancelReservation: (propertyId: Id, reservationId: Id) =>
    del<unknown>(service`/reservation/${reservationId}?propertyId=${propertyId}`),

  getAmenitiesUserSettings: (propertyId: Id, userId: Id | undefined) =>
    get<AmenityUserSettings>(service`/resident/${userId}?propertyId=${propertyId}`),
  updateAmenitiesUserSettings: (propertyId: Id, userId: Id | undefined, resident: AmenityUserSettings) =>
    patch<unknown>(service`/resident/${userId}?propertyId=${propertyId}`, resident),
};

export const amenities = { ...requests, ...reservations };
