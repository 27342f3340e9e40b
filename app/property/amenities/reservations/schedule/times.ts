import { formatMinutes, type Minutes } from '../parts/clock';
import { type DaySlot, type FacilityDay, isShown, timeHasPassed } from './facilityDay';

// The choices for reserving a whole facility, in steps of 15 minutes.

export type TimeChoice = { id: Minutes; name: string; disabled?: boolean };

const STEP: Minutes = 15;

/** Counts up while `isWithin` holds, without the hour that daylight saving time skips. */
function getTimes({ isOnClock }: FacilityDay, first: Minutes, isWithin: (time: Minutes) => boolean) {
  const times: Minutes[] = [];
  for (let time = first; isWithin(time); time += STEP) if (isOnClock(time)) times.push(time);
  return times;
}

export const getStarts = (day: FacilityDay, { start, end }: DaySlot): Minutes[] =>
  getTimes(day, start, (time) => time < end);

/** Whether even the shortest reservation would exceed the slot. */
export const isTooLate = ({ facility: { minDuration = 0 } }: FacilityDay, slot: DaySlot, start: Minutes) =>
  start + minDuration > slot.end;

export const getFullFacilityStartTimes = (day: FacilityDay): TimeChoice[] =>
  day.slots
    .filter((slot) => isShown(day, slot))
    .flatMap((slot) =>
      getStarts(day, slot).map((start) => ({
        id: start,
        name: formatMinutes(start),
        disabled: slot.slot.status !== 'open' || timeHasPassed(day, start) || isTooLate(day, slot, start),
      })),
    );

/** The end of the free time after `start`: it may span several slots, but no pause between them. */
function getFreeUntil({ slots }: FacilityDay, start: Minutes): Minutes {
  let until = start;
  for (const { slot, ...time } of slots)
    if (slot.numAvailable && !slot.buffer && time.start <= until && time.end > until) until = time.end;
  return until;
}

export function getFullFacilityEndTimes(day: FacilityDay, start: Minutes): TimeChoice[] {
  const { minDuration = 0, duration = minDuration } = day.facility;
  const latest = Math.min(start + duration, getFreeUntil(day, start));
  return getTimes(day, start + Math.max(minDuration, STEP), (time) => time <= latest).map((end) => ({
    id: end,
    name: formatMinutes(end),
  }));
}
