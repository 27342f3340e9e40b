import type { Id } from '@core/api/types';
import { navigation } from '@core/services/navigation';
import { Touchable } from '@core/views/buttons/Touchable';
import { CircleAvatar } from '@/components/people/CircleAvatar';
import { appStyles } from '@/theme';

type Props = {
  user: { userId?: Id; name?: string; role?: string; avatar?: string | null };
  diameter: number;
};

/** An author's picture, which opens their profile. Notices of the service itself have no author. */
export function ProfileButton({ user: { userId, ...user }, diameter }: Props) {
  return (
    <Touchable
      accessibilityLabel={user.name ? `Profile of ${user.name}` : 'Profile'}
      hitSlop={Math.max(0, (appStyles.touchTarget - diameter) / 2)}
      disabled={!userId}
      onPress={() => userId && navigation.navigate('UserProfile', { user: { userId, ...user } })}
    >
      <CircleAvatar
        imageURI={user.avatar}
        name={user.name}
        imageStyle={{ width: diameter, height: diameter }}
      />
    </Touchable>
  );
}
