import type { ChecklistInfo, ChecklistSettings } from '@core/api/types';
import { DueDate } from './DueDate';

type Inputs = Parameters<typeof DueDate>[0];
type Dates = Inputs['getUserMoveInDetail'];

const nothingKnown: Dates = {
  move_in_date: null,
  lease_start_date: null,
  account_activated_time: null,
  last_active_time: null,
};
const moveIn: Dates = { ...nothingKnown, move_in_date: '2023-07-01' };
const both: Dates = { ...moveIn, lease_start_date: '2023-06-15T00:00:00Z' };
const byMoveIn: ChecklistSettings = { event: 'Move-in Date', daysAfter: 5 };
const byLease: ChecklistSettings = { event: 'Lease Start Date', daysAfter: 5 };
const byKeys = { event: 'Key Handover', daysAfter: 5 } as unknown as ChecklistSettings;
const reset: ChecklistInfo = { resetChecklistDate: '2023-08-01T23:30:00Z' };

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each<[string, Omit<Inputs, 'getUserMoveInDetail'>, Dates]>([
  ['07/06/23', { checklistSettingInfo: byMoveIn }, moveIn],
  ['07/06/23', { checklistSettingInfo: byLease }, moveIn],
  ['06/20/23', { checklistSettingInfo: byLease }, both],
  ['07/06/23', { checklistSettingInfo: byMoveIn }, both],
  ['07/01/23', { checklistSettingInfo: { event: 'Move-in Date' } }, moveIn],
  ['07/01/23', {}, both],
  ['08/06/23', { checklistSettingInfo: byKeys, checklistInfo: reset }, moveIn],
  ['08/01/23', { checklistInfo: reset }, moveIn],
  ['', { checklistSettingInfo: byKeys }, moveIn],
  ['--', { checklistSettingInfo: byMoveIn }, nothingKnown],
])('due on "%s" with %j', (dueDate, checklist, getUserMoveInDetail) => {
  expect(DueDate({ ...checklist, getUserMoveInDetail }).calculatedDueDate).toBe(dueDate);
});

test.each([
  [[2023, 7, 7, 23], false, true],
  [[2023, 7, 8, 0], true, true],
  [[2023, 7, 9, 23], true, true],
  [[2023, 7, 10, 23], true, true],
  [[2023, 7, 11, 0], true, false],
])('due on the 10th of July, at %j it is late: %s, and still to come: %s', (now, isLate, isToCome) => {
  const [year = 0, month = 0, day, hour] = now;
  jest.setSystemTime(new Date(year, month - 1, day, hour));
  const due = {
    getUserMoveInDetail: { ...moveIn, move_in_date: '2023-07-05' },
    checklistSettingInfo: byMoveIn,
  };
  expect(DueDate(due)).toMatchObject({ warningText: isLate, isToCome });
});

test.each([
  [23, true],
  [25, false],
])('%i hours after it was handed in the banner is shown: %s', (hours, isShown) => {
  jest.setSystemTime(new Date(2023, 6, 3, 10 + hours));
  const checklistInfo = { checklistSubmittedDate: '2023-07-03T10:00:00Z' }; // taken as local time, whatever its zone
  expect(DueDate({ getUserMoveInDetail: moveIn, checklistInfo }).bannerShowHide).toBe(isShown);
});
