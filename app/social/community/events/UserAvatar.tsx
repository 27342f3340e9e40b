import { Text, View } from 'react-native';
import type { CommunityEvent } from '@core/api/types';
import { CircleAvatar } from '@/components/people/CircleAvatar';
import { appStyles, createThemedStyles } from '@/theme';
import { getText } from '../parts/counts';

type Props = {
  isAttending: boolean;
  /** The resident's own picture. */
  picture: string | null;
  rsvps: CommunityEvent['rsvps'];
  rsvpCount?: number;
};

/** Shows who attends: the resident in front of the others or, if the resident doesn't attend, the first attendee. */
export function UserAvatar({ isAttending, picture, rsvps, rsvpCount = 0 }: Props) {
  const hasOthers = isAttending && rsvpCount > 1;
  return (
    <View style={styles.row}>
      <View style={hasOthers && styles.stack}>
        {hasOthers && <View style={[styles.disc, styles.far]} />}
        {hasOthers && <View style={[styles.disc, styles.near]} />}
        <CircleAvatar imageURI={isAttending ? picture : rsvps?.[0]?.picture} imageStyle={styles.picture} />
      </View>
      <Text style={styles.text}>{getText(isAttending, rsvpCount)}</Text>
    </View>
  );
}

const { dimension, space, text, theme } = appStyles;
const AVATAR_SIZE = Math.max(32, 0.08 * dimension.fullWidth);
const styles = createThemedStyles({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.s },
  stack: { marginRight: 10 },
  picture: { width: AVATAR_SIZE, height: AVATAR_SIZE },
  disc: { position: 'absolute', width: AVATAR_SIZE, height: AVATAR_SIZE, borderRadius: AVATAR_SIZE / 2 },
  near: { left: 5, backgroundColor: theme.primary },
  far: { left: 10, backgroundColor: theme.primaryLight50 },
  text: text.label,
});
