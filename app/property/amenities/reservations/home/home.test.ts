import { Settings } from 'luxon';
import type { Facility, Reservation } from '@core/api/types';
import { describeNext } from './NextReservation';
import { orderAmenities } from './order';

const named = (...names: string[]): Facility[] => names.map((name) => ({ facilityUuid: name, name }));

test('pinned amenities come first, and capitals make no difference', () => {
  const names = (...pinned: string[]) =>
    orderAmenities(named('pool', 'Gym', 'BBQ'), pinned).map(({ name }) => name);
  expect(names()).toEqual(['BBQ', 'Gym', 'pool']);
  expect(names('gone', 'pool')).toEqual(['pool', 'BBQ', 'Gym']);
});

describe('the next reservation, told by the clock of its amenity', () => {
  const pool = { facilityUuid: 'pool', name: 'Pool', timeZone: 'America/Chicago' };
  const reservation: Reservation = {
    reservationUuid: 'one',
    facilityUuid: 'pool',
    startDate: '2025-03-04',
    endDate: '2025-03-04',
    startTime: 930,
    endTime: 1030,
  };
  beforeEach(() => {
    Settings.defaultZone = 'Pacific/Auckland'; // where it is the 5th already
    jest.useFakeTimers({ now: new Date('2025-03-05T03:00:00Z') });
  });
  afterEach(() => {
    Settings.defaultZone = 'system';
    jest.useRealTimers();
  });

  test.each<[string, Partial<Reservation>]>([
    ['Today, Pool 9:30 - 10:30 am', {}],
    ['Tomorrow, Pool 9:30 - 10:30 am', { startDate: '2025-03-05' }],
    ['Mar 06, 2025 Pool 9:30 - 10:30 am', { startDate: '2025-03-06' }],
    ['Today, Pool 11:00 - 12:00 am', { startTime: 2300, endTime: 2400 }],
    ['Today, Pool 11:00 - 1:15 pm', { startTime: 1100, endTime: 1315 }],
    ['Today, Pool 9:30 am', { endTime: undefined }],
    ['Today, Pool', { startTime: undefined, endTime: undefined }],
    ['Today, 9:30 - 10:30 am', { facilityUuid: 'no longer offered' }],
  ])('%j', (text, change) => {
    expect(describeNext({ ...reservation, ...change }, [pool]).replaceAll('\u00a0', ' ')).toBe(text);
  });
});
