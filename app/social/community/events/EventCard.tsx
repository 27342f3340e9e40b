import { Text, View } from 'react-native';
import type { CommunityEvent } from '@core/api/types';
import { time } from '@core/utils/time';
import { SMALL_BUTTON_HEIGHT } from '@/components/buttons/PillButton';
import { TouchableNative } from '@/components/buttons/TouchableNative';
import { CircleAvatar } from '@/components/people/CircleAvatar';
import { appStyles, createThemedStyles } from '@/theme';
import { outlinedButtonTypes } from '@/vocabulary/appConstants';
import { getText } from '../parts/counts';
import { ATTEND_WIDTH, AttendButton, type Attendance } from './AttendButton';

type Props = Attendance & {
  event: CommunityEvent;
  /** Position in its section. */
  index: number;
  isNew: boolean;
  open: () => void;
};

/** Neighbouring cards have different colours. */
function getDayColor(index: number, isNew: boolean): string {
  const { getAccent, getAccentLight50, getPrimary } = appStyles.theme;
  if (isNew) return index % 2 === 0 ? getAccent() : getAccentLight50();
  return appStyles.setAlpha(getPrimary(), [1, 0.95, 0.9][index % 3] ?? 1);
}

const events = {
  attend: 'COMMUNITY_SUMMARY_ATTEND_CLICKED',
  unattend: 'COMMUNITY_SUMMARY_UNATTEND_CLICKED',
  confirm: 'COMMUNITY_SUMMARY_UNATTEND_CONFIRM',
} as const;

export function EventCard({ event, index, isNew, open, ...attendance }: Props) {
  const { date, day, month } = time.getDateObjectFromTimeStamp(event.event_datetime ?? 0);
  const backgroundColor = getDayColor(index, isNew);
  const color = appStyles.readableOn(isNew ? appStyles.theme.getAccent() : appStyles.theme.getPrimary());
  return (
    <View style={styles.card}>
      <TouchableNative
        accessibilityLabel={`${event.title ?? 'Event'}, ${day} ${month} ${date}`}
        onPress={open}
        style={styles.row}
      >
        <View style={[styles.day, { backgroundColor }]}>
          <Text style={[styles.date, { color }]}>{date}</Text>
          <Text style={[styles.weekday, { color }]}>{day}</Text>
          <Text style={[styles.month, { color }]}>{month}</Text>
        </View>
        <View style={styles.about}>
          <Text style={styles.title} numberOfLines={2}>
            {event.title}
          </Text>
          <View style={styles.line} />
          <View style={styles.people}>
            <CircleAvatar imageStyle={styles.person} />
            <Text style={styles.count}>{getText(attendance.isAttending, event.rsvps_count)}</Text>
          </View>
        </View>
      </TouchableNative>
      <View style={styles.button}>
        <AttendButton
          {...attendance}
          type={isNew ? outlinedButtonTypes.TYPE2 : outlinedButtonTypes.TYPE1}
          events={events}
        />
      </View>
    </View>
  );
}

const { color, dimension, fontScale, shadowStyle, space, text, theme } = appStyles;
const AVATAR = Math.max(18, 0.04 * dimension.fullWidth);

/** Large text is placed above the button instead of beside it. */
const besideButton =
  fontScale > 1.3
    ? { right: space.m, bottom: space.l + SMALL_BUTTON_HEIGHT * fontScale }
    : { right: ATTEND_WIDTH + space.m, bottom: space.m };

const styles = createThemedStyles({
  card: {
    width: dimension.fullWidth,
    marginBottom: space.xs,
    backgroundColor: color.screenBg,
    ...shadowStyle,
  },
  row: { flexDirection: 'row', minHeight: Math.max(150, 0.2 * dimension.fullHeight) * fontScale },
  day: { width: '30%', alignItems: 'center', justifyContent: 'center', gap: 2 },
  date: text.amount,
  weekday: { ...text.label, ...text.strong },
  month: { ...text.small, ...text.strong },
  about: { flex: 1, gap: space.s, padding: space.m },
  title: text.rowTitle,
  line: { width: 0.15 * dimension.fullWidth, height: 2, backgroundColor: theme.accent },
  people: {
    position: 'absolute',
    left: space.m,
    ...besideButton,
    minHeight: SMALL_BUTTON_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
  },
  person: { width: AVATAR, height: AVATAR },
  count: { ...text.caption, flex: 1 },
  button: { position: 'absolute', right: space.m, bottom: space.m },
});
