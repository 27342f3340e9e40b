import { Text, View } from 'react-native';
import type { CommunityUser } from '@core/api/types';
import { time } from '@core/utils/time';
import { Touchable } from '@core/views/buttons/Touchable';
import { CircleAvatar } from '@/components/people/CircleAvatar';
import { appStyles, createThemedStyles } from '@/theme';

type Props = { user?: CommunityUser; createdAt?: number; onPress?: () => void };

/** Who wrote a post, and how long ago. */
export function Author({ user, createdAt, onPress }: Props) {
  const avatar = <CircleAvatar imageURI={user?.picture} name={user?.name} imageStyle={styles.picture} />;
  return (
    <View style={styles.row}>
      {onPress ? (
        <Touchable
          accessibilityLabel={`About ${user?.name}`}
          hitSlop={appStyles.size.hitSlop}
          onPress={onPress}
        >
          {avatar}
        </Touchable>
      ) : (
        avatar
      )}
      <Text style={styles.name} numberOfLines={1}>
        {user?.name}
      </Text>
      {createdAt !== undefined && (
        <Text style={styles.time}>{time.convertTimeStampToDateString(createdAt)}</Text>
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
