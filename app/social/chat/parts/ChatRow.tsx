import { StyleSheet, Text, View } from 'react-native';
import { useNow } from '@core/hooks/useNow';
import { time } from '@core/utils/time';
import type { IconName } from '@core/views/pictures/Icon';
import { RectButton } from '@/components/buttons/RectButton';
import { Line } from '@/components/cards/Line';
import { CircleAvatar } from '@/components/people/CircleAvatar';
import { appStyles, createThemedStyles } from '@/theme';

type Props = {
  title: string;
  message?: string;
  /** Milliseconds. */
  createdAt?: number;
  showAvatar?: boolean;
  profileUri?: string;
  /** In place of a picture. */
  profileIcon?: IconName;
  /** It has something unread. */
  highlighted: boolean;
  onPress: () => void;
};

/** A conversation with its last message, or a notification. */
export function ChatRow({ title, message, createdAt, showAvatar = true, highlighted, ...props }: Props) {
  const strong = highlighted && styles.strong;
  const now = useNow();
  return (
    <RectButton
      onPress={props.onPress}
      style={[styles.row, highlighted && styles.highlighted]}
      accessibilityHint={highlighted ? 'Unread' : undefined}
    >
      <View style={styles.content}>
        {showAvatar && (
          <CircleAvatar
            imageURI={props.profileUri}
            icon={props.profileIcon}
            imageStyle={avatar}
            containerStyle={styles.avatar}
          />
        )}
        <View style={styles.texts}>
          <View style={styles.top}>
            <Text numberOfLines={appStyles.oneLine} style={[styles.title, strong]}>
              {title}
            </Text>
            {createdAt !== undefined && (
              <Text style={[styles.time, strong]}>{time.generateMessageTimeStamp(createdAt, now)}</Text>
            )}
          </View>
          {!!message && (
            <Text numberOfLines={2} style={[styles.message, strong]}>
              {message}
            </Text>
          )}
        </View>
        {highlighted && <View style={styles.dot} />}
      </View>
      <Line style={[styles.line, showAvatar && styles.besideAvatar]} />
    </RectButton>
  );
}

const { color, dimension, space, text, theme } = appStyles;
const DIAMETER = Math.max(48, 0.07 * dimension.fullHeight);
const avatar = { width: DIAMETER, height: DIAMETER };

const styles = createThemedStyles({
  row: { backgroundColor: theme.background },
  highlighted: { backgroundColor: color.screenBg },
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: DIAMETER + 2 * space.m,
    paddingVertical: space.m,
    paddingHorizontal: space.l,
  },
  avatar: { marginLeft: 0 },
  texts: { flex: 1, gap: space.xs },
  top: { ...appStyles.splitRow, alignItems: 'baseline' },
  title: { ...text.label, flexGrow: 1, flexShrink: 1 },
  time: { ...text.small, flexShrink: 0 },
  message: text.body,
  strong: text.strong,
  dot: {
    position: 'absolute',
    left: space.s,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: theme.error,
  },
  line: { position: 'absolute', bottom: 0, left: space.l, right: 0, height: StyleSheet.hairlineWidth },
  besideAvatar: { left: space.l + DIAMETER + space.m },
});
