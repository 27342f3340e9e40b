import { DateTime } from 'luxon';
import type { ChecklistInfo, ChecklistSettings } from '@core/api/types';
import type { profileSelector } from '@/store/profile/selectors';

type MoveInDetail = ReturnType<typeof profileSelector.getUserMoveInDetail>;

type Inputs = {
  getUserMoveInDetail: MoveInDetail;
  /** Absent until it has been read, and when it can't be. */
  checklistSettingInfo?: ChecklistSettings;
  checklistInfo?: ChecklistInfo;
};

/** The first of these that is known starts the count. */
const startsBy: Record<string, (keyof MoveInDetail)[]> = {
  'Move-in Date': ['move_in_date', 'lease_start_date', 'account_activated_time', 'last_active_time'],
  'Lease Start Date': ['lease_start_date', 'move_in_date', 'account_activated_time', 'last_active_time'],
};

/** Nothing for a property that counts from another event. */
function getStart({ getUserMoveInDetail: dates, checklistSettingInfo, checklistInfo }: Inputs) {
  if (checklistInfo?.resetChecklistDate) return checklistInfo.resetChecklistDate;
  const event = checklistSettingInfo ? checklistSettingInfo.event : 'Move-in Date';
  const known = startsBy[event ?? '']?.map((name) => dates[name]);
  return known && (known.find(Boolean) ?? '');
}

// Dates are read as they are written: none moves with the phone's time zone.
const readAsWritten = (date: string) => DateTime.fromISO(date, { zone: 'utc' });
const withoutZone = (moment: string) => readAsWritten(moment.replace(/(Z|[+-]\d\d:?\d\d)$/i, ''));
const getNow = () => DateTime.now().setZone('utc', { keepLocalTime: true });

/** When the move-in checklist is due, whether that is near or past, and whether the portal still speaks of it. */
export function DueDate(inputs: Inputs) {
  const { checklistSettingInfo, checklistInfo } = inputs;
  const submitted = withoutZone(checklistInfo?.checklistSubmittedDate ?? '');
  const bannerShowHide = !submitted.isValid || getNow().diff(submitted, 'hours').hours <= 24;

  const start = getStart(inputs);
  const due = readAsWritten(start ?? '').plus({ days: checklistSettingInfo?.daysAfter ?? 0 });
  if (!due.isValid)
    return { bannerShowHide, warningText: false, calculatedDueDate: start === undefined ? '' : '--' };
  return {
    bannerShowHide,
    warningText: getNow().startOf('day') > due.startOf('day').minus({ days: 3 }),
    calculatedDueDate: due.toFormat('MM/dd/yy'),
  };
}
