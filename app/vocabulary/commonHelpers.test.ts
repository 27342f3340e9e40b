import { commonHelpers } from './commonHelpers';

test.each([
  [0, '12 am'],
  [30, '12:30 am'],
  [900, '9 am'],
  [905, '9:05 am'],
  [1200, '12 pm'],
  [1330, '1:30 pm'],
  [2400, '12 am'],
  [2410, '12:10 am'],
])('the clock time %i reads %s', (time, text) => {
  expect(commonHelpers.formatMilitaryTime(time)).toBe(text);
});

test.each([
  [45, true, '45 minutes'],
  [45, false, '45 minute'],
  [60, true, '1 hour'],
  [90, true, '1.5 hours'],
  [100, true, '1.67 hours'],
  [120, false, '2 hour'],
])('%i minutes (plural: %j) read %s', (minutes, plural, text) => {
  expect(commonHelpers.getFriendlyDurationString(minutes, plural)).toBe(text);
});

test.each([
  [11, 59, 'Morning'],
  [12, 0, 'Afternoon'],
  [18, 59, 'Afternoon'],
  [19, 0, 'Evening'],
])('the greeting at %i:%i is %s', (hour, minute, greeting) => {
  expect(commonHelpers.getTimeBasedGreeting(+new Date(2021, 2, 1, hour, minute))).toBe(greeting);
});

test.each([
  ['1a2b_Living Room', 'Living Room'],
  ['1a2b_Living_Room', 'Living_Room'],
  ['Living Room', 'Living Room'],
  [undefined, ''],
])('the device %j is called %j', (stored, name) => {
  expect(commonHelpers.getName(stored)).toBe(name);
});

test('the newest message is found without changing the list', () => {
  const messages = [{ createdAt: 2 }, { createdAt: 3 }, { createdAt: 1 }];
  expect(commonHelpers.getLatestMessageTs(messages)).toBe(3);
  expect(messages.map(({ createdAt }) => createdAt)).toEqual([2, 3, 1]);
});

test('words are lower-cased by their first letter only', () => {
  expect(commonHelpers.toLowerCaseWords('Front Door UNLOCKED (By Ann)')).toBe('front door uNLOCKED (by ann)');
});
