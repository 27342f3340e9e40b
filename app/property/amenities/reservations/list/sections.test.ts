import type { Facility, Reservation } from '@core/api/types';
import { groupByMonth } from './sections';

const pool: Facility = {
  facilityUuid: 'pool',
  name: 'Pool',
  timeZone: 'America/Chicago',
  resources: { name: 'Cabana' },
};
const reservation = (startDate: string, more: Partial<Reservation> = {}): Reservation => ({
  reservationUuid: startDate,
  facilityUuid: 'pool',
  startDate,
  endDate: startDate,
  startTime: 900,
  endTime: 1030,
  ...more,
});

test('months come in the order in which they first occur, those of two years apart', () => {
  const days = ['2025-03-28', '2025-04-02', '2025-03-30', '2024-03-01'].map((day) => reservation(day));
  const sections = groupByMonth(days, [pool]);
  expect(sections.map(({ title, data }) => [title, ...data.map(({ circleText }) => circleText)])).toEqual([
    ['March', '03/28/2025', '03/30/2025'],
    ['April', '04/02/2025'],
    ['March', '03/01/2024'],
  ]);
});

test.each<[Partial<Reservation>, object]>([
  [{}, { title: 'Pool', guests: 'Just Me', extra: undefined, time: '9:00 - 10:30 am' }],
  [
    { groupSize: 4, includeResource: true },
    { guests: '4 Guests', extra: 'Reserved Cabana' },
  ],
  [{ startTime: 2300, endDate: '2025-03-29', endTime: 100 }, { time: '11:00 - 1:00 am' }],
  [
    { facilityUuid: 'no longer offered', endDate: '2025-03-30' },
    { title: '', until: 'until Mar 30' },
  ],
])('a row of %j', (fields, row) => {
  const [section] = groupByMonth([reservation('2025-03-28', fields)], [pool]);
  expect(section?.data[0]).toMatchObject(row);
});
