import { useState } from 'react';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { authAction } from '@/store/authorization/actions';
import { useAppDispatch } from '@/store/hooks';
import { messageAction } from '@/store/message/actions';
import { appMessages } from '@/vocabulary/appMessages';
import type { OnboardingParams } from '../routes';
import { PasswordField } from '../OnboardingField';
import { SignedOutScreen } from '../SignedOutScreen';

type Props = NativeStackScreenProps<OnboardingParams, 'SignUpForm'>;

/** The last step of the sign-up: choosing a password. */
export default function Form({ route }: Props) {
  const dispatch = useAppDispatch();
  const [password, setPassword] = useState('');
  const [confirmPassword, setConfirmPassword] = useState('');

  function submit() {
    if (password !== confirmPassword)
      return dispatch(messageAction.showFormMessage(appMessages.failedToMatchPassword));
    const { token, first_name, last_name, email, phone_number } = route.params.linkData;
    const form = { firstName: first_name, lastName: last_name, email, phone: phone_number, password };
    dispatch(authAction.signUp(token, form));
  }

  return (
    <SignedOutScreen
      headerText="Fantastic!"
      subHeaderText="You're almost there. All you need to do is set a password for this account"
      buttonText="Submit"
      onPress={submit}
    >
      <PasswordField
        placeholder="password"
        value={password}
        onChangeText={setPassword}
        autoComplete="new-password"
      />
      <PasswordField
        placeholder="confirm password"
        value={confirmPassword}
        onChangeText={setConfirmPassword}
        autoComplete="new-password"
        onSubmitEditing={submit}
      />
    </SignedOutScreen>
  );
}
