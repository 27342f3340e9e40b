import { buildApiUrlExcludingEmpty } from './address';
import { amenities as service, rest, type Token } from './configuration';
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

type Resident = { authToken: Token; propertyId: Id; userId: Id | undefined };

/** For properties without reservations of their own: the resident asks, the office answers. */
const requests = {
  getAmenities: (token: Token, propertyId: Id) =>
    getList<Amenity>(rest`/properties/${propertyId}/amenities`, token),
  getSingleAmenity: (token: Token, propertyId: Id, amenityId: Id) =>
    get<Amenity>(rest`/properties/${propertyId}/amenities/${amenityId}`, token),
  requestReservation: (token: Token, propertyId: Id, amenityId: Id, body: AmenityRequest) =>
    post<unknown>(
      rest`/properties/${propertyId}/amenities/${amenityId}/send_request_reservation`,
      body,
      token,
    ),
};

const reservations = {
  getAmenitiesList: (token: Token, propertyId: Id) =>
    getList<Facility>(service`/facility?propertyId=${propertyId}`, token),
  getSingleAmenityNew: (token: Token, propertyId: Id, amenityId: Id) =>
    get<Facility>(service`/facility/${amenityId}?propertyId=${propertyId}`, token),
  getAmenityAvailability: ({
    authToken,
    propertyId,
    amenityId,
    date,
  }: {
    authToken: Token;
    propertyId: Id;
    amenityId: Id;
    date?: string;
  }) => {
    const path = service`/facility/${amenityId}/availability`;
    return get<FacilityAvailability>(
      () => buildApiUrlExcludingEmpty(path(), { propertyId, date }),
      authToken,
    );
  },

  getReservations: (token: Token, query: ReservationQuery) =>
    getList<Reservation>(() => buildApiUrlExcludingEmpty(service`/reservation`(), query), token),
  createReservation: ({
    authToken,
    propertyId,
    reservation,
  }: {
    authToken: Token;
    propertyId: Id;
    reservation: NewReservation;
  }) => post<unknown>(service`/reservation?propertyId=${propertyId}`, reservation, authToken),
  cancelReservation: (token: Token, propertyId: Id, reservationId: Id) =>
    del<unknown>(service`/reservation/${reservationId}?propertyId=${propertyId}`, token),

  getAmenitiesUserSettings: ({ authToken, propertyId, userId }: Resident) =>
    get<AmenityUserSettings>(service`/resident/${userId}?propertyId=${propertyId}`, authToken),
  updateAmenitiesUserSettings: ({
    authToken,
    propertyId,
    userId,
    resident,
  }: Resident & { resident: AmenityUserSettings }) =>
    patch<unknown>(service`/resident/${userId}?propertyId=${propertyId}`, resident, authToken),
};

export const amenities = { ...requests, ...reservations };
