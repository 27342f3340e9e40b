import { type Day, daysBetween, type DayRange } from '@core/utils/days';
import { DayChooser } from './DayChooser';

type Props = {
  range: DayRange;
  /** Told about every tap: of the first day alone, then of both. */
  onRangePicked: (range: DayRange) => void;
  minDate?: Day;
  maxDate?: Day;
  /** In days from the first to the last one. */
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
