import { type Day, daysBetween, type DayRange } from '@core/utils/days';
import { DayChooser } from './DayChooser';

type Props = {
  range: DayRange;
  /** Called after each tap: first with one day, then with both. */
  onRangePicked: (range: DayRange) => void;
  minDate?: Day;
  maxDate?: Day;
  /** In nights: two days in a row are 1. */
  minRangeDuration?: number;
  maxRangeDuration?: number;
};

/** A month on which two taps choose several days in a row. A second day that can't end the range begins a new one. */
export function CalendarV2({ range, onRangePicked, minDate, maxDate, ...duration }: Props) {
  const { minRangeDuration = 1, maxRangeDuration = Infinity } = duration;

  function pick(day: Day) {
    const days = range.first && !range.last ? daysBetween(range.first, day) : 0;
    const isComplete = days >= Math.max(1, minRangeDuration) && days <= maxRangeDuration;
    onRangePicked(isComplete ? { first: range.first, last: day } : { first: day });
  }
  return <DayChooser range={range} onChange={pick} minimumDay={minDate} maximumDay={maxDate} />;
}
