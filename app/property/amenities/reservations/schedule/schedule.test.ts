import { minutesOf } from '@core/utils/clockTime';
import type { Facility, FacilityAvailability, SlotStatus, TimeSlot } from '@core/api/types';
import { formatMinutes } from '../parts/clock';
import { getLastCloseTime, isAmenityClosed, readDay } from './facilityDay';
import { getRows } from './rows';
import { getFullFacilityEndTimes, getFullFacilityStartTimes } from './times';

const DAY = '2026-05-01';

const slot = (
  startTime: number,
  endTime: number,
  status: SlotStatus,
  more?: Partial<TimeSlot>,
): TimeSlot => ({
  startDate: DAY,
  endDate: DAY,
  startTime,
  endTime,
  status,
  numAvailable: status === 'open' || status === 'available' ? 3 : 0,
  ...more,
});
type Given = Partial<Facility> & { slots: TimeSlot[]; now?: number; today?: string; day?: string };

function read({ slots, now, today = DAY, day = DAY, ...facility }: Given) {
  const availability: FacilityAvailability = {
    timeSlots: slots,
    currentFacilityDate: now === undefined ? undefined : { date: today, time: now },
  };
  return readDay({ facilityUuid: 'f', timeZone: 'America/New_York', ...facility }, availability, day);
}
const whole = { reservationType: 'fullFacility', minDuration: 60, duration: 120 };

/** As the resident sees it: past rows in brackets, the next one with a star. */
const draw = (given: Given) =>
  getRows(read(given)).map(({ start, text, hasPassed, isNext }) => {
    const line = `${formatMinutes(start)} ${text}`;
    return hasPassed ? `(${line})` : isNext ? `${line} *` : line;
  });

test.each<[string, Given, string[]]>([
  [
    'closed edges and pauses aren’t shown, a closed hour between others is',
    {
      slots: [
        slot(0, 900, 'closed'),
        slot(900, 1000, 'open'),
        slot(1000, 1015, 'buffer', { buffer: true }),
        slot(1015, 1100, 'closed'),
        slot(1100, 1200, 'buffer'),
        slot(1200, 1300, 'available'),
        slot(1300, 2400, 'closed'),
      ],
    },
    ['9 am Open', '10:15 am Closed', '11 am ', '12 pm Available'],
  ],
  [
    'with places to count',
    {
      rsvpRequired: true,
      slots: [slot(900, 1000, 'available'), slot(1000, 1100, 'unavailable'), slot(1100, 1200, 'full')],
    },
    ['9 am 3 Available', '10 am 0 Available', '11 am Full'],
  ],
  [
    'today, a slot has passed when it is over',
    { now: 1030, slots: [slot(900, 1000, 'open'), slot(1000, 1100, 'open'), slot(1100, 1200, 'open')] },
    ['(9 am Closed)', '10 am Open *', '11 am Open'],
  ],
  [
    'a whole facility has a row for each hour, past ones by their start',
    { ...whole, now: 1020, slots: [slot(900, 1200, 'open')] },
    ['(9 am Closed)', '(10 am Closed)', '11 am Open *'],
  ],
  [
    'at exactly the start of a row it has passed',
    { ...whole, now: 1000, slots: [slot(930, 1200, 'open')] },
    ['(9:30 am Closed)', '(10 am Closed)', '11 am Open *'],
  ],
  [
    'the last start leaves room for the shortest reservation',
    { ...whole, minDuration: 90, slots: [slot(1000, 1200, 'open')] },
    ['10 am Open', '11 am Unavailable'],
  ],
  [
    'the facility’s yesterday has no next row',
    { now: 10, today: '2026-04-30', slots: [slot(900, 1000, 'open')] },
    ['9 am Open'],
  ],
  [
    'beyond midnight',
    { ...whole, slots: [slot(2230, 100, 'open', { endDate: '2026-05-02' })] },
    ['10:30 pm Open', '11 pm Open', '12 am Open'],
  ],
  [
    'in the night in which summer time begins',
    {
      ...whole,
      day: '2026-03-08',
      slots: [slot(100, 500, 'open', { startDate: '2026-03-08', endDate: '2026-03-08' })],
    },
    ['1 am Open', '3 am Open', '4 am Open'],
  ],
])('the rows of a day: %s', (_, given, rows) => {
  expect(draw(given)).toEqual(rows);
});

test.each<[string, TimeSlot[], string | undefined, boolean]>([
  ['no slots', [], undefined, false],
  ['one closed slot', [slot(0, 2400, 'closed')], undefined, true],
  ['one full slot', [slot(900, 1000, 'full')], '10 am', true],
  ['two closed slots', [slot(0, 1200, 'closed'), slot(1200, 2400, 'closed')], '12 pm', false],
  ['closed after the last hour', [slot(900, 2100, 'open'), slot(2100, 2400, 'closed')], '9 pm', false],
  ['open until midnight', [slot(900, 2400, 'open')], '12 am', false],
])('%s: when the day ends, and whether it is closed', (_, slots, closing, isClosed) => {
  const day = read({ slots });
  const last = getLastCloseTime(day);
  expect(last === undefined ? last : formatMinutes(last)).toBe(closing);
  expect(isAmenityClosed(day)).toBe(isClosed);
});

const clock = (names: string) => (names ? names.split(', ') : []);

test.each<[string, Given, string]>([
  ['today', { now: 1020, slots: [slot(900, 1200, 'open')] }, '10:30 am, 10:45 am, 11 am'],
  ['until midnight', { slots: [slot(2245, 2400, 'open')] }, '10:45 pm, 11 pm'],
  [
    'only in open slots',
    { slots: [slot(900, 1000, 'available'), slot(1000, 1100, 'full'), slot(1100, 1200, 'open')] },
    '11 am',
  ],
  ['not in a slot that is too short', { slots: [slot(900, 945, 'open')] }, ''],
  [
    'not in a pause',
    { slots: [slot(900, 1000, 'open'), slot(1000, 1100, 'open', { buffer: true })] },
    '9 am',
  ],
])('the starts of a whole facility: %s', (_, given, offered) => {
  const choices = getFullFacilityStartTimes(read({ ...whole, ...given }));
  expect(choices.filter(({ disabled }) => !disabled).map(({ name }) => name)).toEqual(clock(offered));
});

test.each<[string, number, Given, string]>([
  [
    'from the shortest to the longest',
    900,
    { slots: [slot(900, 1200, 'open')] },
    '10 am, 10:15 am, 10:30 am, 10:45 am, 11 am',
  ],
  ['no longer than it is open', 1030, { slots: [slot(900, 1200, 'open')] }, '11:30 am, 11:45 am, 12 pm'],
  ['exactly as long as it is open', 1100, { slots: [slot(900, 1200, 'open')] }, '12 pm'],
  [
    'across slots that follow each other',
    900,
    { slots: [slot(900, 1000, 'open'), slot(1000, 1030, 'open')] },
    '10 am, 10:15 am, 10:30 am',
  ],
  [
    'not across a pause, however short',
    900,
    {
      slots: [
        slot(900, 1000, 'open'),
        slot(1000, 1015, 'buffer', { buffer: true }),
        slot(1015, 1200, 'open'),
      ],
    },
    '10 am',
  ],
  ['not into what others have', 900, { slots: [slot(900, 1000, 'open'), slot(1000, 1200, 'full')] }, '10 am'],
  ['until midnight', 2230, { slots: [slot(2000, 2400, 'open')] }, '11:30 pm, 11:45 pm, 12 am'],
  [
    'beyond midnight',
    2330,
    { slots: [slot(2000, 100, 'open', { endDate: '2026-05-02' })] },
    '12:30 am, 12:45 am, 1 am',
  ],
  ['none when the shortest doesn’t fit', 1130, { slots: [slot(900, 1200, 'open')] }, ''],
])('the ends of a whole facility: %s', (_, start, given, offered) => {
  const choices = getFullFacilityEndTimes(read({ ...whole, ...given }), minutesOf(start));
  expect(choices.map(({ name }) => name)).toEqual(clock(offered));
});
