import type {
  AmenityUserSettings,
  Facility,
  FacilityDaySchedule,
  FacilityWeekday,
  Reservation,
  Stay,
} from '@core/api/types';
import { DateTime } from 'luxon';
import { addressOf } from '../addresses';

export type StoredFacility = Facility & {
  property_id: number;
  /** Minutes for cleaning after each booking. */
  pause?: number;
};
export type Booking = Reservation & Required<Stay> & { user_id: number };
/** A reservation that a resident has requested, and that the property has yet to confirm. */
export type ReservationRequest = {
  facilityUuid: string;
  user_id: number;
  startDateTime: string;
  endDateTime: string;
  notes: string;
};

const austin = 'America/Chicago';
const uuid = (number: number) => `5d1e7a40-0000-4000-8000-${String(number).padStart(12, '0')}`;
const photo = (name: string) => ({ url: addressOf('pages', `/pictures/place/${name}`) });

const weekdays: FacilityWeekday[] = ['sun', 'mon', 'tue', 'wed', 'thu', 'fri', 'sat'];
const daily = (hours: FacilityDaySchedule, closed?: FacilityWeekday) =>
  Object.fromEntries(weekdays.filter((weekday) => weekday !== closed).map((weekday) => [weekday, hours]));

const waiver = (number: number, document: string) => ({
  currentWaiverUuid: uuid(number),
  waiverDocs: [
    { waiverUuid: uuid(number - 1), url: addressOf('pages', '/documents/community-rules.pdf') },
    { waiverUuid: uuid(number), url: addressOf('pages', `/documents/${document}.pdf`) },
  ],
});

type Described = Omit<StoredFacility, 'facilityUuid' | 'property_id' | 'timeZone'> & Partial<StoredFacility>;

/** The kind of most facilities: a place, booked by the hour. */
const facility = (number: number, described: Described): StoredFacility => ({
  facilityUuid: uuid(number),
  property_id: 11,
  timeZone: austin,
  amenityType: 'space',
  reservationType: 'standard',
  photos: [],
  rsvpRequired: true,
  reserveAheadRequired: false,
  duration: 60,
  maxReservationsPerDay: 'unlimited',
  guestsAllowed: false,
  maxPeoplePerReservation: 1,
  ...described,
});

const spaces = () => [
  facility(1, {
    name: 'Swimming Pool',
    photos: [photo('Pool'), photo('Sun-Deck')],
    description: 'Heated from April to October. Towels are by the gate, the cabanas have a fan and a fridge.',
    schedule: daily({ startTime: 900, endTime: 2100 }),
    maxReservationsPerDay: 1,
    guestsAllowed: true,
    maxPeoplePerReservation: 6,
    totalOccupancy: 12,
    resources: { name: 'Cabana', count: 2 },
    waiverRequired: 'annual',
    ...waiver(102, 'pool-waiver'),
  }),
  facility(2, {
    name: 'Rooftop Terrace',
    reservationType: 'fullFacility',
    photos: [photo('Terrace'), photo('Skyline'), photo('Long-Table')],
    description:
      'The whole roof for you and your guests, with a grill, a long table and the best sunset in town.',
    schedule: daily({ startTime: 1000, endTime: 2400 }),
    minDuration: 60,
    duration: 240,
    pause: 30,
    maxReservationsPerDay: 1,
    guestsAllowed: true,
    totalOccupancy: 20,
    waiverRequired: 'everyTime',
    ...waiver(104, 'terrace-waiver'),
  }),
  facility(3, {
    name: 'Fitness Room',
    photos: [photo('Fitness-Room')],
    description: 'Free weights, bikes and two treadmills. Your door code opens it.',
    schedule: daily({ startTime: 0, endTime: 2400 }),
    rsvpRequired: false,
    totalOccupancy: 8,
  }),
  facility(4, {
    name: 'Guest Suite',
    reservationType: 'multiDay',
    photos: [photo('Guest-Suite'), photo('Kitchenette')],
    description: 'One queen bed, fresh towels and its own little kitchen.',
    schedule: daily({ startTime: 0, endTime: 2400, checkInTime: 1500, checkOutTime: 1050 }),
    duration: 1440,
    guestsAllowed: true,
    maxPeoplePerReservation: 3,
    totalOccupancy: 3,
    maxReservationDays: 120,
    minMultiDayReservation: 1,
    maxMultiDayReservation: 7,
  }),
  facility(5, {
    name: 'Event Hall',
    photos: [photo('Event-Hall')],
    description: 'For birthdays and assemblies. The office prepares the room and hands over the key.',
    schedule: daily({ startTime: 800, endTime: 2400 }),
    reserveAheadRequired: true,
    duration: 240,
    maxReservationsPerDay: 1,
    maxPeoplePerReservation: 60,
    totalOccupancy: 60,
    waiverRequired: 'annual',
    ...waiver(106, 'event-hall-waiver'),
  }),
];

const items = () => [
  facility(11, {
    name: 'Projector',
    amenityType: 'item',
    photos: [photo('Projector')],
    description: 'With a screen and all the cables. Pick it up at the office.',
    schedule: daily({ startTime: 900, endTime: 1800 }, 'sun'),
    duration: 180,
    pause: 15,
    totalOccupancy: 3,
    reservationLimit: 3,
  }),
  facility(12, {
    name: 'Cargo Bike',
    amenityType: 'item',
    reservationType: 'fullFacility',
    description: 'Carries two children or a week of groceries.',
    schedule: daily({ startTime: 700, endTime: 2200 }),
    minDuration: 30,
    duration: 180,
    totalOccupancy: 1,
    reservationLimit: 1,
  }),
  facility(21, {
    name: 'Kayak',
    amenityType: 'item',
    property_id: 12,
    schedule: daily({ startTime: 800, endTime: 1800 }),
  }),
];

type Times = [startTime: number, endTime: number];

function bookings(): Booking[] {
  const now = DateTime.now().setZone(austin);
  const booking = (
    user_id: number,
    facility: number,
    start: DateTime,
    [startTime, endTime]: Times,
    more: Partial<Booking> = {},
  ): Omit<Booking, 'reservationUuid'> => ({
    user_id,
    facilityUuid: uuid(facility),
    startDate: start.toISODate() ?? '',
    endDate: start.toISODate() ?? '',
    startTime,
    endTime,
    groupSize: 1,
    includeResource: false,
    ...more,
  });
  const tomorrow = now.plus({ days: 1 });
  const stay = now.plus({ days: 40 });
  const resident = 101;
  const neighbour = 103;
  return [
    booking(resident, 1, now.minus({ days: 70 }), [1400, 1500]),
    booking(resident, 2, now.minus({ days: 33 }), [1800, 2200], { groupSize: 12 }),
    booking(resident, 11, now.minus({ days: 30 }), [1215, 1515]),
    booking(resident, 1, tomorrow, [1000, 1100], { groupSize: 4, includeResource: true }),
    booking(resident, 4, stay, [1500, 1050], {
      endDate: stay.plus({ days: 2 }).toISODate() ?? '',
      groupSize: 2,
    }),
    booking(neighbour, 1, tomorrow, [1200, 1300], { groupSize: 6 }),
    booking(neighbour, 1, tomorrow, [1200, 1300], { groupSize: 6 }),
    booking(neighbour, 2, tomorrow, [1400, 1600], { groupSize: 8 }),
  ].map((one, i) => ({ ...one, reservationUuid: uuid(900 + i) }));
}

/** Amenities with a calendar: what can be reserved, by its id, and who reserved it. */
export const seedFacilities = () => ({
  facilities: Object.fromEntries([...spaces(), ...items()].map((one) => [one.facilityUuid, one])),
  facility_bookings: bookings(),
  facility_requests: [] as ReservationRequest[],
  /** Pins and signed waivers by user id. */
  facility_settings: {} as Record<string, AmenityUserSettings>,
});
