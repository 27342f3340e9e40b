import type { SlotStatus } from '@core/api/types';
import { string } from '@core/utils/string';
import { DAY, type Minutes } from '../parts/clock';
import { type DaySlot, type FacilityDay, isFullFacility, isShown, timeHasPassed } from './facilityDay';
import { getStarts, isTooLate } from './times';

export type Row = {
  start: Minutes;
  text: string;
  status: SlotStatus;
  /** The first row of today: it is highlighted. */
  isNext: boolean;
  slot: DaySlot;
};

function getText(status: SlotStatus, label: string | undefined): string {
  if (status === 'full' || status === 'closed') return string.capitalizeFirstLetter(status);
  return label ?? (status === 'buffer' ? '' : string.capitalizeFirstLetter(status));
}

function getSlotRows(day: FacilityDay, slot: DaySlot) {
  if (timeHasPassed(day, slot.end)) return [];
  const { status, numAvailable = 0 } = slot.slot;
  const places = day.facility.rsvpRequired ? `${numAvailable} Available` : undefined;
  return [{ start: slot.start, status, text: getText(status, places), slot }];
}

/** One row for the slot's first start that hasn't passed, and one for each full hour after it. */
function getHourRows(day: FacilityDay, slot: DaySlot) {
  const { status } = slot.slot;
  return getStarts(day, slot)
    .filter((start) => !timeHasPassed(day, start))
    .filter((start, index) => index === 0 || start % 60 === 0)
    .map((start) => {
      const label = isTooLate(day, slot, start) ? 'Unavailable' : undefined;
      return { start, status, text: getText(status, label), slot };
    });
}

/** Leaves out times that have passed, which would fill the screen in the evening. */
export function getRows(day: FacilityDay): Row[] {
  const isToday = day.now >= 0 && day.now < DAY;
  return day.slots
    .filter((slot) => isShown(day, slot))
    .flatMap((slot) => (isFullFacility(day.facility) ? getHourRows(day, slot) : getSlotRows(day, slot)))
    .map((row, index) => ({ ...row, isNext: isToday && index === 0 }));
}
