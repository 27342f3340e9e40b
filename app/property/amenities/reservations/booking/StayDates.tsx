import { Text, View } from 'react-native';
import { DateTime } from 'luxon';
import type { ClockTime, Stay } from '@core/api/types';
import { minutesOf } from '@core/utils/clockTime';
import { RangeWeeks } from '@/components/dates/RangeWeeks';
import { appStyles, createThemedStyles } from '@/theme';

/** "May 01, 2024 | 03:00 PM" */
function writeMoment(day: string, time: ClockTime | undefined): string {
  const midnight = DateTime.fromISO(day, { zone: 'utc' }); // UTC has no daylight saving time
  const date = midnight.toFormat('LLLL dd, yyyy');
  return time === undefined
    ? date
    : `${date} | ${midnight.plus({ minutes: minutesOf(time) }).toFormat('hh:mm a')}`;
}

export const StayDates = ({ stay }: { stay: Stay }) => (
  <View>
    <View style={styles.weeks}>
      <RangeWeeks first={stay.startDate} last={stay.endDate} />
    </View>
    <Check label="Check in:" day={stay.startDate} time={stay.startTime} />
    <Check label="Check out:" day={stay.endDate} time={stay.endTime} />
  </View>
);

const Check = ({ label, day, time }: { label: string; day: string; time?: ClockTime }) => (
  <View style={styles.check}>
    <Text style={styles.label}>{label}</Text>
    <Text style={styles.moment}>{writeMoment(day, time)}</Text>
  </View>
);

const { space, text } = appStyles;
const styles = createThemedStyles({
  weeks: { marginBottom: space.s },
  check: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: space.m,
    paddingVertical: space.xs,
  },
  label: { ...text.body, ...text.strong },
  moment: text.body,
});
