import { View } from 'react-native';
import { CellGrid, type Cell } from './CellGrid';
import { addDays, type Day, daysBetween, getPlaceInRange, toDate } from '@core/utils/days';
import { WeekdayNames } from './WeekdayNames';

type Props = { first: Day; last: Day };

/** The weeks around a range, as a picture: hidden from screen readers, so show the dates as text too. */
export function RangeWeeks({ first, last }: Props) {
  const sunday = addDays(first, -toDate(first).getDay());
  const weeks = Math.ceil((daysBetween(sunday, last) + 1) / 7);
  const cells = Array.from({ length: 7 * weeks }, (_, index): Cell<Day> => {
    const day = addDays(sunday, index);
    const disabled = day < first || day > last;
    return {
      value: day,
      text: String(Number(day.slice(8))),
      disabled,
      inRange: getPlaceInRange(day, { first, last }),
    };
  });
  return (
    <View aria-hidden>
      <WeekdayNames />
      <CellGrid cells={cells} columns={7} />
    </View>
  );
}
