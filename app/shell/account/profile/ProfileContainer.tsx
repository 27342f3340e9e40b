import { useEffect } from 'react';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { authSelector } from '@/store/authorization/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { paymentReminderAction } from '@/store/paymentReminder/actions';
import { paymentReminderSelector } from '@/store/paymentReminder/selectors';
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
    isUpdatingReminder: useAppSelector(paymentReminderSelector.isUpdatingPaymentReminder),
  };
  const isFetching = useAppSelector(profileSelector.isFetchingProfile);

  useEffect(() => {
    dispatch(paymentReminderAction.fetchPaymentReminder());
  }, [dispatch]);

  if (isFetching) return <JumpingDots />;
  return (
    <Profile
      {...profile}
      showLeaseDetails={() => navigation.navigate('LeaseDetails')}
      updatePaymentReminder={(reminder) => dispatch(paymentReminderAction.updatePaymentReminder(reminder))}
    />
  );
}
