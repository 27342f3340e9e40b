import { useState } from 'react';
import { misc } from '@core/utils/misc';
import { authAction } from '@/store/authorization/actions';
import { useAppDispatch } from '@/store/hooks';
import { OnboardingField } from './OnboardingField';
import { SignedOutScreen } from './SignedOutScreen';

export default function ForgetPass() {
  const dispatch = useAppDispatch();
  const [text, setText] = useState('');
  const email = text.trim(); // a phone's keyboard adds a space to a word that it has proposed
  const isValid = misc.isEmailValid(email);
  const submit = () => dispatch(authAction.resetPass(email));

  return (
    <SignedOutScreen
      headerText="Password Reset"
      subHeaderText="Please enter your email address. We will send you an email to reset your password."
      buttonText="Submit"
      disabled={!isValid}
      onPress={submit}
    >
      <OnboardingField
        placeholder="email address"
        value={text}
        onChangeText={setText}
        keyboardType="email-address"
        autoComplete="email"
        returnKeyType="send"
        onSubmitEditing={isValid ? submit : undefined}
      />
    </SignedOutScreen>
  );
}
