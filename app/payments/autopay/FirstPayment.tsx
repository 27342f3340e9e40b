/*
 * Wraps the day chooser for the first payment in a bordered box and works out which days to offer
 * and mark. The chosen day belongs to the caller: it comes in as `day` and changes through
 * `onChange`.
 */
import { View } from 'react-native';
import { DateTime } from 'luxon';
import { useNow } from '@core/hooks/useNow';
import { DayChooser } from '@/components/dates/DayChooser';
import { type Day, toDay } from '@core/utils/days';
import { appStyles, createThemedStyles } from '@/theme';

type Props = {
  day?: Day;
  /**
   * Days of the month from 1 to 31, not dates; an empty list comes from settings that are absent
   * or out of range.
   */
  allowedDays: readonly number[];
  hasError: boolean;
  onChange: (day: Day) => void;
};

/** A calendar that starts tomorrow. */
export function FirstPayment({ day, allowedDays, hasError, onChange }: Props) {
  const now = DateTime.fromMillis(useNow());
  // The earliest day matches the rule in `checkTiming`, which refuses a first day that isn't later
  // than today. On 2026-12-31 this gives 2027-01-01.
  const tomorrow = toDay(now.plus({ days: 1 }).toJSDate());
  const { theme } = appStyles;
  // Today gets an outline although it can't be chosen. Tomorrow is tinted only until a day is set;
  // after that the spread of `false` adds nothing.
  return (
    <View style={[styles.calendar, hasError && { borderColor: theme.getErrorText() }]}>
      <DayChooser
        value={day}
        minimumDay={tomorrow}
        allowedDays={allowedDays}
        onChange={onChange}
        disabledTextStyle={{ textDecorationLine: 'line-through' }}
        markStyles={{
          [toDay(now.toJSDate())]: { borderWidth: 1, borderColor: theme.getText2() },
          ...(!day && { [tomorrow]: { backgroundColor: theme.getAccentLight15() } }),
        }}
      />
    </View>
  );
}

const { radius, size, space, theme } = appStyles;
const styles = createThemedStyles({
  calendar: {
    padding: space.s,
    borderWidth: size.thinLine,
    borderColor: theme.line2,
    borderRadius: radius.m,
  },
});
