/*
 * Pins down the date rules of the schedule: which days of the month are allowed, how a typed month
 * becomes a last day, and which faults are reported first.
 */
import { appMessages } from '@/vocabulary/appMessages';
import { getAllowedDays, checkTiming } from './schedule';

test.each([
  ['a few days', { startDay: 3, endDay: 5 }, [3, 4, 5]],
  ['one day', { startDay: 10, endDay: 10 }, [10]],
  ['over the month’s end', { startDay: 30, endDay: 2 }, [1, 2, 30, 31]],
  ['a day that no month has', { startDay: 1, endDay: 32 }, []],
  ['nothing that is known', undefined, []],
])('autopays run on %s', (_name, settings, days) => expect(getAllowedDays(settings)).toEqual(days));

// The last month must come after the first payment's month, so "01/2027" fails for a start in
// January 2027. The day carries over but is cut to the month's length: the 31st becomes
// 2027-04-30, and 2028-02-29 in a leap year.
test.each([
  ['2027-01-15', '03/2027', '2027-03-15'],
  ['2027-01-15', '02/2027', '2027-02-15'],
  ['2026-12-31', '02/2028', '2028-02-29'],
  ['2027-01-31', '04/2027', '2027-04-30'],
  ['2027-01-15', '01/2027', undefined],
  ['2027-01-15', '12/2026', undefined],
  ['2027-01-15', '13/2027', undefined],
  ['2027-01-15', '00/2028', undefined],
  ['2027-01-15', '03/202', undefined],
])('first on %s and last in %s is until %s', (firstDay, lastMonth, lastDay) => {
  const checked = checkTiming({ frequency: 'monthly', firstDay, isIndefinite: false, lastMonth });
  expect(checked).toEqual(
    lastDay
      ? { schedule: { frequency: 'monthly', firstDay, lastDay } }
      : { fault: appMessages.invalidLastPaymentDate },
  );
});

test('a schedule needs a first day; without a last one it runs indefinitely', () => {
  // The incomplete month "1" does no harm, because an indefinite schedule returns before the month
  // is read.
  const timing = { frequency: 'annually', isIndefinite: true, lastMonth: '1' } as const;
  expect(checkTiming(timing)).toEqual({ fault: appMessages.emptyFirstPaymentDate });
  const dated = { ...timing, firstDay: '2027-01-15' };
  expect(checkTiming(dated, '2027-01-14')).toEqual({
    schedule: { frequency: 'annually', firstDay: '2027-01-15' },
  });
  // The first day equals today here, which shows that the comparison is strict.
  expect(checkTiming(dated, '2027-01-15')).toEqual({ fault: appMessages.pastFirstPaymentDate });
});
