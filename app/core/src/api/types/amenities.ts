import {
  either,
  extend,
  flag,
  listOf,
  mapOf,
  required,
  number,
  type Infer,
  record,
  text,
  textOf,
} from '../schema';
import { Id } from './common';

/**
 * An amenity of a property without the amenities service. Residents send requests, which the property manager answers.
 */
export const Amenity = record({
  id: required(Id),
  name: text,
  type: textOf<'reservable' | 'not_reservable'>(),
  photos: record({ main: text }),
  description: text,
});
export type Amenity = Infer<typeof Amenity>;

export type AmenityRequest = {
  description?: string;
  start_date?: string;
  start_time?: string;
  end_date?: string;
  end_time?: string;
};

/** HHmm as a whole number in the facility's time zone: 930 is half past nine. */
export type ClockTime = number;

/** "2021-03-01", a day at the facility. */
type Day = string;

export type FacilityWeekday = 'sun' | 'mon' | 'tue' | 'wed' | 'thu' | 'fri' | 'sat';

export const FacilityDaySchedule = record({
  startTime: number,
  endTime: number,
  checkInTime: number,
  checkOutTime: number,
});
export type FacilityDaySchedule = Infer<typeof FacilityDaySchedule>;

export const WaiverDoc = record({ waiverUuid: required(text), url: required(text) });
export type WaiverDoc = Infer<typeof WaiverDoc>;

export const Facility = record({
  facilityUuid: required(text),
  name: text,
  amenityType: textOf<'space' | 'item'>(),
  /** "fullFacility", "multiDay"; any other kind books one slot of the day's schedule. */
  reservationType: text,
  timeZone: text,
  photos: listOf(record({ url: required(text) })),
  description: text,
  rsvpRequired: flag,
  reserveAheadRequired: flag,
  /** Minutes, like `duration`. */
  minDuration: number,
  duration: number,
  maxReservationsPerDay: either(number, textOf<'unlimited'>()),
  reservationLimit: number,
  resources: record({ name: text, count: number }),
  maxPeoplePerReservation: number,
  totalOccupancy: number,
  guestsAllowed: flag,
  schedule: record({
    sun: FacilityDaySchedule,
    mon: FacilityDaySchedule,
    tue: FacilityDaySchedule,
    wed: FacilityDaySchedule,
    thu: FacilityDaySchedule,
    fri: FacilityDaySchedule,
    sat: FacilityDaySchedule,
  }),
  maxReservationDays: number,
  minMultiDayReservation: number,
  maxMultiDayReservation: number,
  /** "everyTime", "annual"; any other: no waiver. */
  waiverRequired: text,
  currentWaiverUuid: text,
  waiverDocs: listOf(WaiverDoc),
});
export type Facility = Infer<typeof Facility>;

export type SlotStatus = 'open' | 'available' | 'full' | 'closed' | 'unavailable' | 'buffer';

export const TimeSlot = record({
  startDate: required(text),
  endDate: required(text),
  startTime: required(number),
  endTime: required(number),
  status: required(textOf<SlotStatus>()),
  numAvailable: number,
  numResourcesAvailable: number,
  /** A pause between two bookings. */
  buffer: flag,
});
export type TimeSlot = Infer<typeof TimeSlot>;

export const FacilityAvailability = record({
  currentFacilityDate: record({ date: required(text), time: required(number) }),
  timeSlots: listOf(TimeSlot),
});
export type FacilityAvailability = Infer<typeof FacilityAvailability>;

/** A weekday may have no check-in or check-out time. */
export const Stay = record({
  startDate: required(text),
  endDate: required(text),
  startTime: number,
  endTime: number,
});
export type Stay = Infer<typeof Stay>;

export const Reservation = extend(Stay, {
  reservationUuid: required(text),
  facilityUuid: required(text),
  groupSize: number,
  includeResource: flag,
});
export type Reservation = Infer<typeof Reservation>;

export type ReservationQuery = {
  propertyId: Id;
  residentUuid?: Id;
  /** Four digits, "0930". */
  minTime?: string;
  minDate?: Day;
  maxDate?: Day;
  limit?: number;
};

type Wish = { facilityUuid: string; includeResource: boolean; groupSize: number };
/** A reservation that is valid as soon as the service accepts it. */
export type Booking = Wish & Stay;
/** A reservation that the property manager has to confirm. A time that wasn't chosen is `null`. */
export type BookingRequest = Wish & {
  startDateTime: string | null;
  endDateTime: string | null;
  notes: string;
};

export type NewReservation = (Booking | BookingRequest) & {
  residentUuid?: Id;
  residentName: string;
  residentUnitName: string;
};

export const SignedWaiver = record({ signedOn: required(text), waiverUuid: required(text) });
export type SignedWaiver = Infer<typeof SignedWaiver>;

export const AmenityUserSettings = record({
  pinnedFacilityUuids: listOf(text),
  /** By facility. */
  signedWaivers: mapOf(SignedWaiver),
});
export type AmenityUserSettings = Infer<typeof AmenityUserSettings>;
