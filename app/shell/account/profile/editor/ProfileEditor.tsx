import { useLayoutEffect, useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { useForm } from 'react-hook-form';
import { FormProvider } from '@core/views/fields/FormProvider';
import type { PaymentReminder, UserRecord } from '@core/api/types';
import type { PickedFile } from '@core/platform/pickedFile';
import { object } from '@core/utils/object';
import { KeyboardAwareScrollView } from '@core/views/phone/keyboard';
import { AvatarEditor } from '@/components/people/AvatarEditor';
import { HeaderRight } from '@/components/screens/HeaderRight';
import type { ServerData } from '@/store/hooks/server';
import type { UserInfo } from '@/store/profile/actions';
import { appStyles } from '@/theme';
import { Section } from '../Section';
import { CloseAccount } from './CloseAccount';
import {
  getFirstError,
  getReminderInfo,
  getTomorrow,
  createResolver,
  isUndated,
  toReminderForm,
  toUserForm,
  type Known,
  type ProfileForm,
} from './form';
import { PersonalInfoSection } from './PersonalInfoSection';
import { RemindersSection } from './RemindersSection';

type Props = {
  profile: ServerData<UserRecord>;
  reminder: ServerData<PaymentReminder>;
  /** Left out for residents who can't close their account themselves. */
  closeMyAccount?: () => void;
  updateUserInfo: (changed: Partial<UserInfo>) => void;
  /** Returns whether the reminder was saved. */
  updatePaymentReminder: (reminder: PaymentReminder) => Promise<boolean | undefined>;
  showMessage: (text: string) => void;
};

function getChanges<T extends object>(form: T, stored: T): Partial<T> {
  const changes: Partial<T> = {};
  for (const field of Object.keys(form) as (keyof T)[])
    if (form[field] !== stored[field]) changes[field] = form[field];
  return changes;
}
const differ = <T extends object>(form: T, stored: T) => !object.isEmpty(getChanges(form, stored));

export function ProfileEditor({ profile, reminder: ownReminder, closeMyAccount, ...props }: Props) {
  const navigation = useNavigation();
  const [firstDay] = useState(getTomorrow);
  const known: Known = { user: !!profile.data, reminder: !!ownReminder.data };
  const user = toUserForm(profile.data);
  const stored: ProfileForm = { ...user, reminder: toReminderForm(firstDay, ownReminder.data) };
  const form = useForm<ProfileForm>({
    values: stored, // a newer record updates fields that the resident hasn't edited
    resetOptions: { keepDirtyValues: true },
    resolver: createResolver(known),
  });
  const [image, setImage] = useState<PickedFile>();

  const isReminderChanged = (reminder: ProfileForm['reminder']) =>
    known.reminder && (isUndated(ownReminder.data) || differ(reminder, stored.reminder));
  const save = async ({ reminder, ...info }: ProfileForm) => {
    if (isReminderChanged(reminder) && !(await props.updatePaymentReminder(getReminderInfo(reminder))))
      return; // the input stays
    if (!known.user) return navigation.goBack(); // saving empty fields would erase the stored record
    const [userLogin, email] = [info.userLogin.trim(), info.email.trim()];
    props.updateUserInfo({ ...getChanges({ ...info, userLogin, email }, user), image });
  };
  const updateUser = () => {
    const { reminder, ...info } = form.getValues();
    if (!image && !differ(info, user) && !isReminderChanged(reminder)) return navigation.goBack();
    void form.handleSubmit(save, (errors) => {
      const error = getFirstError(errors);
      if (error) props.showMessage(error);
    })();
  };
  useLayoutEffect(() => {
    navigation.setOptions({ headerRight: () => <HeaderRight text="Done" onPress={updateUser} /> });
  });

  return (
    <FormProvider {...form}>
      <KeyboardAwareScrollView
        bottomOffset={100}
        style={styles.screen}
        contentContainerStyle={styles.content}
      >
        {profile.data && <AvatarEditor picture={image?.uri ?? profile.data.picture} setImage={setImage} />}
        <Section title="Personal Information" answer={profile}>
          {() => <PersonalInfoSection />}
        </Section>
        {closeMyAccount && <CloseAccount closeMyAccount={closeMyAccount} />}
        <Section title="Payment Reminders" answer={ownReminder}>
          {() => <RemindersSection firstDay={firstDay} />}
        </Section>
      </KeyboardAwareScrollView>
    </FormProvider>
  );
}

const styles = {
  screen: { flex: 1, backgroundColor: appStyles.color.screenBg },
  content: { paddingBottom: 0.1 * appStyles.dimension.fullHeight },
};
