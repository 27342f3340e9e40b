import { formatMinutes, type Minutes } from '../parts/clock';
import { type DaySlot, type FacilityDay, isShown, timeHasPassed } from './facilityDay';

// A whole facility is reserved from any quarter of an hour to another one.

export type TimeChoice = { id: Minutes; name: string; disabled?: boolean };

const STEP: Minutes = 15;

/** From the first time on, as long as `isWithin` holds. The hour that a clock skips in spring is left out. */
function getTimes({ isOnClock }: FacilityDay, first: Minutes, isWithin: (time: Minutes) => boolean) {
  const times: Minutes[] = [];
  for (let time = first; isWithin(time); time += STEP) if (isOnClock(time)) times.push(time);
  return times;
}

export const getStarts = (day: FacilityDay, { start, end }: DaySlot): Minutes[] =>
  getTimes(day, start, (time) => time < end);

/** The shortest reservation has to fit between a start and the end of its slot. */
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

/** How long nobody else has the facility from a time on: across slots, but not across a pause between them. */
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
