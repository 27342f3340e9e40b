import { buildApiUrlExcludingEmpty, extendAddress } from './address';
import { amenities as service, rest } from './configuration';
import { get, getIfThere, getList, send } from './http';
import {
  Amenity,
  type AmenityRequest,
  AmenityUserSettings,
  Facility,
  FacilityAvailability,
  type Id,
  type NewReservation,
  Reservation,
  type ReservationQuery,
} from './types';

/** For properties without the amenities service: residents send requests, which the property manager answers. */
const requests = {
  getAmenities: (propertyId: Id) => getList(Amenity, rest`/properties/${propertyId}/amenities`),
  getSingleAmenity: (propertyId: Id, amenityId: Id) =>
    get(Amenity, rest`/properties/${propertyId}/amenities/${amenityId}`),
  requestReservation: (propertyId: Id, amenityId: Id, body: AmenityRequest) =>
    send('POST', rest`/properties/${propertyId}/amenities/${amenityId}/send_request_reservation`, body),
};

const reservations = {
  getAmenitiesList: (propertyId: Id) => getList(Facility, service`/facility?propertyId=${propertyId}`),
  getSingleAmenityNew: (propertyId: Id, amenityId: Id) =>
    get(Facility, service`/facility/${amenityId}?propertyId=${propertyId}`),
  /** Without a date it returns today's, in the facility's time zone. */
  getAmenityAvailability: (propertyId: Id, amenityId: Id, date?: string) =>
    get(
      FacilityAvailability,
      extendAddress(service`/facility/${amenityId}/availability`, (url) =>
        buildApiUrlExcludingEmpty(url, { propertyId, date }),
      ),
    ),

  getReservations: (query: ReservationQuery) =>
    getList(
      Reservation,
      extendAddress(service`/reservation`, (url) => buildApiUrlExcludingEmpty(url, query)),
    ),
  createReservation: (propertyId: Id, reservation: NewReservation) =>
    send('POST', service`/reservation?propertyId=${propertyId}`, reservation),
  cancelReservation: (propertyId: Id, reservationId: Id) =>
    send('DELETE', service`/reservation/${reservationId}?propertyId=${propertyId}`),

  getAmenitiesUserSettings: (propertyId: Id, userId: Id | undefined) =>
    getIfThere(AmenityUserSettings, service`/resident/${userId}?propertyId=${propertyId}`),
  updateAmenitiesUserSettings: (propertyId: Id, userId: Id | undefined, resident: AmenityUserSettings) =>
    send('PATCH', service`/resident/${userId}?propertyId=${propertyId}`, resident),
};

export const amenities = { ...requests, ...reservations };
