import { Settings } from 'luxon';
import { time } from './time';

const seconds = (iso: string) => Date.parse(iso) / 1000;

// 21:30 on March 1st in Los Angeles, when it is already the next day in UTC.
const now = '2021-03-02T05:30:00Z';

beforeEach(() => {
  Settings.defaultZone = 'America/Los_Angeles';
  jest.useFakeTimers({ now: new Date(now) });
});
afterEach(() => {
  Settings.defaultZone = 'system';
  jest.useRealTimers();
});

test.each([
  ['2021-03-01', 'Today', 'Today'],
  ['2021-03-02T07:59:00Z', 'Today', 'Today'],
  ['2021-03-01T07:59:00Z', 'Yesterday', 'Yesterday'],
  ['2021-02-28', 'Yesterday', 'Yesterday'],
  ['2021-02-27', '2/27/21', '2/27'],
  ['2021-03-02', '3/2/21', '3/2'],
  ['', '', ''],
])('west of Greenwich %j is titled %j', (date, title, withoutYear) => {
  expect(time.getDateTitle(date)).toBe(title);
  expect(time.getDateTitleWithoutYear(date)).toBe(withoutYear);
});

test('time stamps are written for the place where the phone is', () => {
  const stamp = seconds(now);
  expect(time.getDateString(stamp)).toBe('Monday March 1, 2021');
  expect(time.getDateObjectFromTimeStamp(stamp)).toEqual({ date: 1, day: 'Mon', month: 'March' });
  expect(time.getTimeDuration(stamp, stamp + 3 * 3600)).toEqual({ from: '9:30pm', to: '12:30am' });
});

test.each([
  ['2021-03-02T05:29:30Z', 'a few seconds ago'],
  ['2021-03-02T05:30:10Z', 'a few seconds ago'],
  ['2021-03-02T06:30:00Z', 'a few seconds ago'], // the phone's clock is an hour behind
  ['2021-03-02T05:29:10Z', '50 seconds ago'],
  ['2021-03-02T02:29:00Z', '3 hours ago'],
  ['2021-02-15T05:00:00Z', '15 days ago'],
  ['2021-01-15T00:00:00Z', '1 month ago'],
])('%s was %s', (moment, phrase) => {
  expect(time.convertTimeStampToDateString(seconds(moment), Date.parse(now))).toBe(phrase);
});
