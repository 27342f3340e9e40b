import type { SlotStatus } from '@core/api/types';
import { string } from '@core/utils/string';
import { DAY, type Minutes } from '../parts/clock';
import { type DaySlot, type FacilityDay, isFullFacility, isShown, timeHasPassed } from './facilityDay';
import { getStarts, isTooLate } from './times';

export type Row = {
  start: Minutes;
  text: string;
  status: SlotStatus;
  hasPassed: boolean;
  /** The first row of today that isn't past: it is highlighted. */
  isNext: boolean;
  slot: DaySlot;
};

function getText(status: SlotStatus, label: string | undefined): string {
  if (status === 'full' || status === 'closed') return string.capitalizeFirstLetter(status);
  return label ?? (status === 'buffer' ? '' : string.capitalizeFirstLetter(status));
}

function getSlotRow(day: FacilityDay, slot: DaySlot) {
  const { status, numAvailable = 0 } = slot.slot;
  const hasPassed = timeHasPassed(day, slot.end);
  const places = day.facility.rsvpRequired ? `${numAvailable} Available` : undefined;
  return { start: slot.start, status, hasPassed, text: getText(status, hasPassed ? 'Closed' : places), slot };
}

/** One row for the slot's start, and one for each full hour in it. */
function getHourRows(day: FacilityDay, slot: DaySlot) {
  const { status } = slot.slot;
  const starts = getStarts(day, slot).filter((start) => start === slot.start || start % 60 === 0);
  return starts.map((start) => {
    const hasPassed = timeHasPassed(day, start);
    const label = hasPassed ? 'Closed' : isTooLate(day, slot, start) ? 'Unavailable' : undefined;
    return { start, status, hasPassed, text: getText(status, label), slot };
  });
}

export function getRows(day: FacilityDay): Row[] {
  const rows = day.slots
    .filter((slot) => isShown(day, slot))
    .flatMap((slot) => (isFullFacility(day.facility) ? getHourRows(day, slot) : getSlotRow(day, slot)));
  const isToday = day.now >= 0 && day.now < DAY;
  const next = isToday ? rows.find(({ hasPassed }) => !hasPassed) : undefined;
  return rows.map((row) => ({ ...row, isNext: row === next }));
}
