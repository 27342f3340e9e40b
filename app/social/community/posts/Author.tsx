import { Text, View } from 'react-native';
import type { CommunityUser } from '@core/api/types';
import { useNow } from '@core/hooks/useNow';
import { time } from '@core/utils/time';
import { CircleAvatar } from '@/components/people/CircleAvatar';
import { appStyles, createThemedStyles } from '@/theme';
import { ProfileButton } from '../../parts/ProfileButton';
import { toProfile } from '../parts/toProfile';

type Props = {
  user?: CommunityUser;
  createdAt?: number;
  /** The picture isn't a button then, since the whole card is one. */
  isInCard?: boolean;
};

export function Author({ user = {}, createdAt, isInCard }: Props) {
  const { name, picture } = user;
  const now = useNow();
  return (
    <View style={styles.row}>
      {isInCard ? (
        <CircleAvatar imageURI={picture} name={name} imageStyle={styles.picture} />
      ) : (
        <ProfileButton user={toProfile(user)} diameter={DIAMETER} />
      )}
      <Text style={styles.name} numberOfLines={appStyles.oneLine}>
        {name}
      </Text>
      {createdAt !== undefined && (
        <Text style={styles.time}>{time.convertTimeStampToDateString(createdAt, now)}</Text>
      )}
    </View>
  );
}

const { dimension, space, text } = appStyles;
const DIAMETER = 0.09 * dimension.fullWidth;
const styles = createThemedStyles({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  picture: { width: DIAMETER, height: DIAMETER },
  name: { ...text.label, flex: 1 },
  time: text.small,
});
