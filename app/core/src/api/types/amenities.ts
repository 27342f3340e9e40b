import type { Id } from './common';

/** An amenity of a property without reservations of its own: the resident asks, the office answers. */
export type Amenity = {
  id: Id;
  name?: string;
  type?: 'reservable' | 'not_reservable';
  photos?: { main?: string };
  description?: string;
};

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
export type FacilityDaySchedule = {
  startTime?: ClockTime;
  endTime?: ClockTime;
  checkInTime?: ClockTime;
  checkOutTime?: ClockTime;
};
export type WaiverDoc = { waiverUuid: string; url: string };

export type Facility = {
  facilityUuid: string;
  name?: string;
  amenityType?: 'space' | 'item';
  /** "fullFacility", "multiDay"; any other kind books one slot of the day's schedule. */
  reservationType?: string;
  timeZone?: string;
  photos?: { url: string }[];
  description?: string;
  rsvpRequired?: boolean;
  reserveAheadRequired?: boolean;
  /** Minutes, like `duration`. */
  minDuration?: number;
  duration?: number;
  maxReservationsPerDay?: number | 'unlimited';
  reservationLimit?: number;
  resources?: { name?: string; count?: number };
  maxPeoplePerReservation?: number;
  totalOccupancy?: number;
  guestsAllowed?: boolean;
  schedule?: Partial<Record<FacilityWeekday, FacilityDaySchedule>>;
  maxReservationDays?: number;
  minMultiDayReservation?: number;
  maxMultiDayReservation?: number;
  /** "everyTime", "annual"; any other: no waiver. */
  waiverRequired?: string;
  currentWaiverUuid?: string;
  waiverDocs?: WaiverDoc[];
};

export type SlotStatus = 'open' | 'available' | 'full' | 'closed' | 'unavailable' | 'buffer';
export type TimeSlot = {
  startDate: Day;
  endDate: Day;
  startTime: ClockTime;
  endTime: ClockTime;
  status: SlotStatus;
  numAvailable?: number;
  numResourcesAvailable?: number;
  /** A pause between two bookings. */
  buffer?: boolean;
};
export type FacilityAvailability = {
  currentFacilityDate?: { date: Day; time: ClockTime };
  timeSlots?: TimeSlot[];
};

/** A weekday may have no check-in or check-out time. */
export type Stay = { startDate: Day; endDate: Day; startTime?: ClockTime; endTime?: ClockTime };
export type Reservation = Stay & {
  reservationUuid: string;
  facilityUuid: string;
  groupSize?: number;
  includeResource?: boolean;
};
export type ReservationQuery = {
  propertyId: Id;
  residentUuid?: Id;
  /** Four digits, "0930". */
  minTime?: string;
  minDate?: Day;
  maxDate?: Day;
  limit?: number;
};
/** A booking of given times, or a request for two instants that the property confirms. */
export type Wish = { facilityUuid: string; includeResource: boolean; groupSize: number } & (
  Stay | { startDateTime: string; endDateTime: string; notes: string }
);
export type NewReservation = Wish & { residentUuid?: Id; residentName: string; residentUnitName: string };

export type SignedWaiver = { signedOn: string; waiverUuid: string };
export type AmenityUserSettings = {
  pinnedFacilityUuids?: string[];
  /** By facility. */
  signedWaivers?: Record<string, SignedWaiver>;
};
