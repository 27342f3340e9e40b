import { useOnMount } from '@core/hooks/useOnMount';
import { coverWhile } from '@core/services/coverWhile';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { ownProfile, ownReminder } from '@/store/hooks/account';
import { useFreshStoreData, useStoreData } from '@/store/hooks/server';
import { messageAction } from '@/store/message/actions';
import { paymentReminderAction } from '@/store/paymentReminder/actions';
import { updatePaymentReminder } from '@/store/paymentReminder/workers';
import { profileAction } from '@/store/profile/actions';
import { propertyInfoSelector } from '@/store/propertyInfo/selectors';
import { ProfileEditor } from './ProfileEditor';

export default function ProfileEditorContainer() {
  const { dispatch, run } = useAppStore();
  const isPaymentsOnlyUser = useAppSelector(propertyInfoSelector.isDomivoUser);
  const profile = useStoreData(ownProfile);
  const reminder = useFreshStoreData(ownReminder); // saved as a whole, so another device's changes have to be in it
  useOnMount(() => {
    if (!profile.data) profile.refetch();
  });
  return (
    <ProfileEditor
      profile={profile}
      reminder={reminder}
      closeMyAccount={isPaymentsOnlyUser ? () => dispatch(profileAction.closeMyAccount()) : undefined}
      updateUserInfo={(info) => dispatch(profileAction.updateUserInfo(info))}
      updatePaymentReminder={(changed) =>
        coverWhile(run(updatePaymentReminder, paymentReminderAction.updatePaymentReminder(changed)))
      }
      showMessage={(text) => dispatch(messageAction.showFormMessage(text, 'error'))}
    />
  );
}
