import { useLayoutEffect } from 'react';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { TryAgain } from '@/components/loading/TryAgain';
import { authSelector } from '@/store/authorization/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { paymentReminderAction } from '@/store/paymentReminder/actions';
import { paymentReminderSelector } from '@/store/paymentReminder/selectors';
import { profileAction } from '@/store/profile/actions';
import { profileSelector } from '@/store/profile/selectors';
import { unitSelector } from '@/store/unit/selectors';
import type { ProfileParams } from '../routes';
import { Profile } from './Profile';

export function ProfileContainer({ navigation }: NativeStackScreenProps<ProfileParams, 'Profile'>) {
  const dispatch = useAppDispatch();
  const profile = {
    picture: useAppSelector(profileSelector.getUserProfilePicUrl),
    userBio: useAppSelector(profileSelector.getUserBio),
    unitName: useAppSelector(unitSelector.getUnitName),
    profileData: useAppSelector(profileSelector.getProfileData),
    isDemo: useAppSelector(authSelector.isDemoUser),
    paymentReminder: useAppSelector(paymentReminderSelector.getPaymentReminder),
    isReminderKnown: useAppSelector(paymentReminderSelector.isPaymentReminderKnown),
    isUpdatingReminder: useAppSelector(paymentReminderSelector.isUpdatingPaymentReminder),
  };
  const isFetching = useAppSelector(profileSelector.isFetchingProfile);
  const isKnown = useAppSelector(profileSelector.isProfileKnown);
  const hasFailed = useAppSelector(profileSelector.hasFailedToFetch);
  const hasReminderFailed = useAppSelector(paymentReminderSelector.hasFailedToFetch);

  const fetchProfile = () => void dispatch(profileAction.fetchProfile());
  const fetchReminder = () => void dispatch(paymentReminderAction.fetchPaymentReminder());
  // In a layout effect, or the first frame would show an earlier failure.
  useLayoutEffect(() => {
    fetchReminder();
    if (hasFailed) fetchProfile();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- once for each opening
  }, []);

  if (hasFailed && !isKnown)
    return <TryAgain message="Your account could not be loaded." onRetry={fetchProfile} />;
  if (isFetching || !isKnown) return <JumpingDots />; // the side menu asks for it
  return (
    <Profile
      {...profile}
      retryReminder={hasReminderFailed ? fetchReminder : undefined}
      showLeaseDetails={() => navigation.navigate('LeaseDetails')}
      updatePaymentReminder={(reminder) => dispatch(paymentReminderAction.updatePaymentReminder(reminder))}
    />
  );
}
