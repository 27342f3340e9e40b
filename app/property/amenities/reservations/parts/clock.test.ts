import { Settings } from 'luxon';
import { addDays, daysBetween } from '@core/utils/days';
import { createClock, getToday, toInstant } from './clock';

const newYork = { timeZone: 'America/New_York' };
afterEach(() => {
  Settings.defaultZone = 'system';
  jest.useRealTimers();
});

describe.each(['America/Los_Angeles', 'UTC', 'Pacific/Auckland'])('with a phone in %s', (phone) => {
  beforeEach(() => void (Settings.defaultZone = phone));

  test.each([
    ['in summer', '2024-05-01', 570, '2024-05-01T13:30:00.000Z'],
    ['in winter', '2024-01-15', 570, '2024-01-15T14:30:00.000Z'],
    ['the midnight that begins the day', '2024-05-01', 0, '2024-05-01T04:00:00.000Z'],
    ['the midnight that ends it', '2024-05-01', 1440, '2024-05-02T04:00:00.000Z'],
    ['the night after it', '2024-12-31', 1530, '2025-01-01T06:30:00.000Z'],
    ['the afternoon of a day that has 23 hours', '2024-03-10', 900, '2024-03-10T19:00:00.000Z'],
    ['the midnight that ends a day of 25 hours', '2024-11-03', 1440, '2024-11-04T05:00:00.000Z'],
  ])('an instant at the facility: %s', (_, day, minutes, instant) => {
    expect(toInstant(newYork, day, minutes)).toBe(instant);
  });

  test('its day is the facility’s, not the phone’s', () => {
    jest.useFakeTimers({ now: new Date('2024-05-01T03:30:00Z') });
    expect(getToday(newYork)).toBe('2024-04-30');
    expect(getToday({ timeZone: 'Asia/Tokyo' })).toBe('2024-05-01');
  });

  test.each([
    ['2024-03-10', 119, true],
    ['2024-03-10', 120, false],
    ['2024-03-10', 179, false],
    ['2024-03-10', 180, true],
    ['2024-03-09', 1440 + 150, false],
    ['2024-11-03', 90, true],
  ])('on %s its clock shows minute %i: %s', (day, minutes, isShown) => {
    expect(createClock(newYork, day)(minutes)).toBe(isShown);
  });

  test('days are counted alike across the change of the clocks', () => {
    expect(daysBetween('2024-03-09', '2024-03-11')).toBe(2);
    expect(addDays('2024-11-02', 2)).toBe('2024-11-04');
  });
});

test('without a zone that exists the phone’s own counts', () => {
  Settings.defaultZone = 'Asia/Tokyo';
  for (const timeZone of [undefined, '', 'Nowhere/Land'])
    expect(toInstant({ timeZone }, '2024-05-01', 540)).toBe('2024-05-01T00:00:00.000Z');
});
