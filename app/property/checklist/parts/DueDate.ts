import { DateTime } from 'luxon';
import type { ChecklistInfo, ChecklistSettings } from '@core/api/types';
import type { profileSelector } from '@/store/profile/selectors';

type MoveInDetail = ReturnType<typeof profileSelector.getUserMoveInDetail>;

type Inputs = {
  getUserMoveInDetail: MoveInDetail;
  /** `undefined` until it is read, and when that fails. */
  checklistSettingInfo?: ChecklistSettings;
  checklistInfo?: ChecklistInfo;
};

/** The days until the due date are counted from the first of these dates that is known. */
const startsBy: Record<string, (keyof MoveInDetail)[]> = {
  'Move-in Date': ['move_in_date', 'lease_start_date', 'account_activated_time', 'last_active_time'],
  'Lease Start Date': ['lease_start_date', 'move_in_date', 'account_activated_time', 'last_active_time'],
};

/** The date to count from. `undefined` if the property counts from another event, "" if no date is known. */
function getStart({ getUserMoveInDetail: dates, checklistSettingInfo, checklistInfo }: Inputs) {
  if (checklistInfo?.resetChecklistDate) return checklistInfo.resetChecklistDate;
  const event = checklistSettingInfo ? checklistSettingInfo.event : 'Move-in Date';
  const known = startsBy[event ?? '']?.map((name) => dates[name]);
  return known && (known.find(Boolean) ?? '');
}

// Read as UTC, so that no date shifts with the phone's time zone.
const readAsWritten = (date: string) => DateTime.fromISO(date, { zone: 'utc' });
const withoutZone = (moment: string) => readAsWritten(moment.replace(/(Z|[+-]\d\d:?\d\d)$/i, ''));
const getNow = () => DateTime.now().setZone('utc', { keepLocalTime: true });

/**
 * The due date, whether it is still to come, whether to warn that it is close or past, and whether the portal still
 * shows the banner.
 */
export function DueDate(inputs: Inputs) {
  const { checklistSettingInfo, checklistInfo } = inputs;
  const submitted = withoutZone(checklistInfo?.checklistSubmittedDate ?? '');
  const bannerShowHide = !submitted.isValid || getNow().diff(submitted, 'hours').hours <= 24;

  const start = getStart(inputs);
  const due = readAsWritten(start ?? '').plus({ days: checklistSettingInfo?.daysAfter ?? 0 });
  if (!due.isValid) {
    const calculatedDueDate = start === undefined ? '' : '--';
    return { bannerShowHide, isToCome: false, warningText: false, calculatedDueDate };
  }
  const today = getNow().startOf('day');
  const day = due.startOf('day');
  return {
    bannerShowHide,
    isToCome: day >= today,
    warningText: today > day.minus({ days: 3 }),
    calculatedDueDate: due.toFormat('MM/dd/yy'),
  };
}
