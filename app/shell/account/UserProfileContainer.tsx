import { useEffect } from 'react';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { string } from '@core/utils/string';
import { authSelector } from '@/store/authorization/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { userProfilesAction } from '@/store/userProfiles/actions';
import { userProfilesSelector } from '@/store/userProfiles/selectors';
import type { MainParams } from '../main/routes';
import { PersonScreen } from './PersonScreen';

/** The assistant that answers the chats of demonstration accounts. */
const bot = {
  name: 'Bexo',
  bio: "I'm your artificially intelligent assistant property manager :). I'm hear to help provide a better living experience.",
};

/** The profile of the author of a message, post or comment. */
export default function UserProfileContainer({ route }: NativeStackScreenProps<MainParams, 'UserProfile'>) {
  const { userId, name = '', role, avatar } = route.params.user;
  const dispatch = useAppDispatch();
  const bio = useAppSelector((state) => userProfilesSelector.getUserBio(state, userId));
  const title = useAppSelector((state) => userProfilesSelector.getUserTitle(state, userId));
  const isDemoUser = useAppSelector(authSelector.isDemoUser);

  useEffect(() => {
    dispatch(userProfilesAction.fetchUserProfile(userId));
  }, [dispatch, userId]);

  return (
    <PersonScreen
      picture={avatar}
      name={name}
      title={string.humanizeString(title || role)}
      bio={isDemoUser && name === bot.name ? bot.bio : bio}
    />
  );
}
