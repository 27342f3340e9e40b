import { useEffect } from 'react';
import { misc } from '@core/utils/misc';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { messageAction } from '@/store/message/actions';
import { paymentReminderAction } from '@/store/paymentReminder/actions';
import { paymentReminderSelector } from '@/store/paymentReminder/selectors';
import { profileAction } from '@/store/profile/actions';
import { profileSelector } from '@/store/profile/selectors';
import { propertyInfoSelector } from '@/store/propertyInfo/selectors';
import { ProfileEditor } from './ProfileEditor';

export default function ProfileEditorContainer() {
  const dispatch = useAppDispatch();
  const isPaymentsOnlyUser = useAppSelector(propertyInfoSelector.isDomivoUser);
  const phoneNumber = useAppSelector(profileSelector.getUserPhoneNumber);
  const isUserKnown = useAppSelector(profileSelector.isProfileKnown);
  const isReminderKnown = useAppSelector(paymentReminderSelector.isPaymentReminderKnown);

  const fetchUser = () => void dispatch(profileAction.fetchProfile());
  const fetchReminder = () => void dispatch(paymentReminderAction.fetchPaymentReminder());
  useEffect(() => {
    if (!isUserKnown) fetchUser();
    if (!isReminderKnown) fetchReminder();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- only what is missing when the editor opens
  }, []);

  return (
    <ProfileEditor
      known={{ user: isUserKnown, reminder: isReminderKnown }}
      retryUser={useAppSelector(profileSelector.hasFailedToFetch) ? fetchUser : undefined}
      retryReminder={useAppSelector(paymentReminderSelector.hasFailedToFetch) ? fetchReminder : undefined}
      picture={useAppSelector(profileSelector.getUserProfilePicUrl)}
      user={{
        bio: useAppSelector(profileSelector.getUserBio),
        userLogin: useAppSelector(profileSelector.getUserLogin),
        email: useAppSelector(profileSelector.getUserEmail),
        phoneNumber: misc.removeCountryCode(phoneNumber) ?? '',
      }}
      paymentReminder={useAppSelector(paymentReminderSelector.getPaymentReminder)}
      closeMyAccount={isPaymentsOnlyUser ? () => dispatch(profileAction.closeMyAccount()) : undefined}
      updateUserInfo={(info) => dispatch(profileAction.updateUserInfo(info))}
      updatePaymentReminder={(reminder) => dispatch(paymentReminderAction.updatePaymentReminder(reminder))}
      showMessage={(text) => dispatch(messageAction.showFormMessage(text, 'error'))}
    />
  );
}
