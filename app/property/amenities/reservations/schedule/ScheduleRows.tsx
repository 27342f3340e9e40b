import { type Ref, type RefObject, useEffect, useRef } from 'react';
import { type ScrollView, Text, View } from 'react-native';
import { TouchableNative } from '@/components/buttons/TouchableNative';
import { appStyles, createThemedStyles } from '@/theme';
import { commonHelpers } from '@/vocabulary/commonHelpers';
import { formatMinutes } from '../parts/clock';
import { type FacilityDay, getLastCloseTime, isAmenityClosed, isFullFacility } from './facilityDay';
import { getRows, type Row } from './rows';

type Props = { day: FacilityDay; screen: RefObject<ScrollView | null>; onPress: (row: Row) => void };

export function ScheduleRows({ day, screen, onPress }: Props) {
  const next = useRef<View>(null);
  // In the evening the hours that have passed would fill the screen.
  useEffect(() => {
    next.current?.measureInWindow((x, y) => {
      const isInSight = x >= 0; // else "Details" is open, and this tab stands to the left of the screen
      if (isInSight && y > 0.8 * fullHeight)
        screen.current?.scrollTo({ y: y - 0.5 * fullHeight, animated: false });
    });
  }, [screen]);
  const closing = getLastCloseTime(day);
  if (isAmenityClosed(day)) return <Text style={styles.closed}>Amenity is closed.</Text>;
  if (closing === undefined) return <Text style={styles.closed}>No times are available on this day.</Text>;
  return (
    <View style={styles.rows}>
      {isFullFacility(day.facility) && <StartHint minimum={day.facility.minDuration} />}
      {getRows(day).map((row, index) => (
        <ScheduleRow key={index} ref={row.isNext ? next : undefined} row={row} onPress={() => onPress(row)} />
      ))}
      <View style={styles.row}>
        <Text style={styles.time}>{formatMinutes(closing)}</Text>
        <View style={styles.end} />
      </View>
    </View>
  );
}

const StartHint = ({ minimum = 0 }: { minimum?: number }) => (
  <Text numberOfLines={2} style={styles.hint}>
    <Text style={styles.strong}>Choose a start time </Text>- Minimum{' '}
    {commonHelpers.getFriendlyDurationString(minimum, false)} reservation
  </Text>
);

function ScheduleRow({ row, onPress, ref }: { row: Row; onPress: () => void; ref?: Ref<View> }) {
  const { start, text, status, hasPassed, isNext } = row;
  const time = formatMinutes(start);
  return (
    <View ref={ref} style={styles.row}>
      <Text style={styles.time}>{time}</Text>
      <TouchableNative
        accessibilityLabel={`${time} ${text}`.trim()}
        onPress={onPress}
        style={[styles.slot, status === 'buffer' && styles.pause, isNext && styles.next]}
      >
        <Text style={[styles.text, hasPassed ? styles.quiet : statusStyles[status]]}>{text}</Text>
      </TouchableNative>
    </View>
  );
}

const { space, text, theme } = appStyles;
const { fullHeight } = appStyles.dimension;
const TIME_WIDTH = 84;
const styles = createThemedStyles({
  rows: { width: '100%', paddingHorizontal: space.l },
  hint: { ...text.caption, marginBottom: space.l },
  strong: { ...text.small, ...text.strong },
  closed: { ...text.label, ...text.strong, padding: space.l, textAlign: 'center' },
  row: { flexDirection: 'row' },
  time: { ...text.small, width: TIME_WIDTH, marginTop: -0.5 * text.small.lineHeight }, // centred on the line
  end: { flex: 1, borderTopWidth: 1, borderColor: theme.line2 },
  slot: {
    flex: 1,
    minHeight: 52,
    justifyContent: 'center',
    paddingHorizontal: space.m,
    borderTopWidth: 1,
    borderColor: theme.line2,
  },
  pause: { backgroundColor: theme.line2 },
  next: { backgroundColor: theme.accentLight15 },
  text: text.label,
  offered: text.strong,
  quiet: { fontStyle: 'italic', color: theme.text2 },
  full: { color: theme.errorText },
});
const statusStyles = {
  open: styles.offered,
  available: styles.offered,
  unavailable: styles.quiet,
  closed: styles.quiet,
  full: styles.full,
  buffer: undefined,
};
