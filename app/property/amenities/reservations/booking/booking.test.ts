import type { AmenityUserSettings, Facility, SlotStatus } from '@core/api/types';
import { type FacilityDay, readDay } from '../schedule/facilityDay';
import { type Choice, type Draft, getBooking, getGuestOptions, updateChoice } from './booking';
import { isWaiverNeeded } from './waiver';

const DAY = '2026-05-01';
const room: Facility = { facilityUuid: 'room', amenityType: 'space', timeZone: 'America/New_York' };
const whole: Facility = { ...room, reservationType: 'fullFacility', minDuration: 60, duration: 240 };

type Given = { from?: number; to?: number; status?: SlotStatus; numAvailable?: number; now?: number };

/** A tap on the day's only slot. */
function tap(facility: Facility, { from = 900, to = 1000, status = 'open', numAvailable = 3, now }: Given) {
  const isOvernight = to < from;
  const slot = { startDate: DAY, endDate: isOvernight ? '2026-05-02' : DAY, startTime: from, endTime: to };
  const currentFacilityDate = now === undefined ? undefined : { date: DAY, time: now };
  const day = readDay(facility, { currentFacilityDate, timeSlots: [{ ...slot, status, numAvailable }] }, DAY);
  const [first] = day.slots;
  if (!first) throw new Error('no slot');
  return { day, slot: first, start: first.start } satisfies Choice;
}
const nothing: Draft = { includeResource: false };
const times = (startDate: string, startTime: number, endDate: string, endTime: number) => ({
  facilityUuid: 'room',
  startDate,
  startTime,
  endDate,
  endTime,
  groupSize: 1,
  includeResource: false,
});

test.each<[string, Facility, Given, boolean]>([
  ['an open one', room, {}, true],
  ['an available one', room, { status: 'available' }, true],
  ['one that is under way', room, { now: 930 }, true],
  ['one that is over', room, { now: 1000 }, false],
  ['a full one', room, { status: 'full' }, false],
  ['a closed one', room, { status: 'closed' }, false],
  ['one for an unknown number of guests', { ...room, guestsAllowed: true }, {}, false],
  ['an item, which takes no guests', { ...room, amenityType: 'item', guestsAllowed: true }, {}, true],
])('whether a slot can be booked: %s', (_, facility, given, isPossible) => {
  const booking = getBooking(facility, tap(facility, given), nothing);
  expect(booking).toEqual(isPossible ? times(DAY, 900, DAY, 1000) : undefined);
});

test.each<[string, Given, Partial<Draft>, ReturnType<typeof getBooking>]>([
  ['no end yet', {}, { start: 540 }, undefined],
  ['an end before the start', { to: 2400 }, { start: 720, end: 660 }, undefined],
  ['a start that has passed', { to: 2400, now: 905 }, { start: 540, end: 600 }, undefined],
  ['until midnight', { to: 2400 }, { start: 1380, end: 1440 }, times(DAY, 2300, DAY, 2400)],
  ['over midnight', { to: 200 }, { start: 1380, end: 1500 }, times(DAY, 2300, '2026-05-02', 100)],
  ['after midnight', { to: 200 }, { start: 1455, end: 1515 }, times('2026-05-02', 15, '2026-05-02', 115)],
])('when a whole facility is reserved: %s', (_, given, hours, booking) => {
  expect(getBooking(whole, tap(whole, given), { ...nothing, ...hours })).toEqual(booking);
});

test('what somebody else has taken meanwhile can no longer be booked', () => {
  const groups: Facility = { ...room, guestsAllowed: true, maxPeoplePerReservation: 5 };
  const book = (now: Given) =>
    getBooking(groups, updateChoice(tap(groups, {}), tap(groups, now).day), { ...nothing, groupSize: 3 });
  expect(book({})).toMatchObject({ startTime: 900, groupSize: 3 });
  expect(book({ numAvailable: 2 })).toBeUndefined();
  expect(book({ status: 'full' })).toBeUndefined();
  expect(book({ from: 930 })).toBeUndefined(); // the day has other slots now
});

test('a time of a day that is over can no longer be booked', () => {
  const tomorrow = readDay(room, { timeSlots: [] }, '2026-05-02');
  const book = (facility: Facility, day: FacilityDay | undefined) =>
    getBooking(facility, updateChoice(tap(facility, {}), day), { ...nothing, start: 540, end: 600 });
  for (const facility of [room, whole]) {
    expect(book(facility, undefined)).toBeDefined(); // while the schedule is loading
    expect(book(facility, tomorrow)).toBeUndefined();
  }
});

const group = { guestsAllowed: true, maxPeoplePerReservation: 5, totalOccupancy: 7 };
test.each<[string, Facility, string]>([
  ['as many as there is room for', { ...room, ...group }, '1 (Just Me),2,3'],
  ['a whole facility is for everybody', { ...whole, ...group }, '1 (Just Me),2,3,4,5,6,7'],
  ['always the resident', { ...room, maxPeoplePerReservation: 0 }, '1 (Just Me)'],
])('guests: %s', (_, facility, names) => {
  const options = getGuestOptions(facility, tap(facility, {}));
  expect(options.flatMap(({ name, disabled }) => (disabled ? [] : name)).join()).toBe(names);
});

describe('a waiver', () => {
  beforeEach(() => void jest.useFakeTimers({ now: new Date('2026-05-01T12:00:00Z') }));
  afterEach(() => void jest.useRealTimers());
  const signed = (signedOn: string, waiverUuid = 'now'): AmenityUserSettings => ({
    signedWaivers: { room: { signedOn, waiverUuid } },
  });
  test.each<[string, string | undefined, AmenityUserSettings, boolean]>([
    ['that was never signed', 'annual', {}, true],
    ['signed eleven months ago', 'annual', signed('2025-06-01T12:00:00.000Z'), false],
    ['signed thirteen months ago', 'annual', signed('2025-04-01T12:00:00.000Z'), true],
    ['in an older version', 'annual', signed('2026-04-01T12:00:00.000Z', 'before'), true],
    ['for each reservation', 'everyTime', signed('2026-04-30T12:00:00.000Z'), true],
    ['that nobody asks for', undefined, {}, false],
  ])('%s', (_, waiverRequired, settings, isNeeded) => {
    const facility = { ...room, waiverRequired, currentWaiverUuid: 'now' };
    expect(isWaiverNeeded(facility, settings)).toBe(isNeeded);
  });
});
