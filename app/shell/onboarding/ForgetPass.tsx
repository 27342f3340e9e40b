import { useState } from 'react';
import { misc } from '@core/utils/misc';
import { authAction } from '@/store/authorization/actions';
import { useAppDispatch } from '@/store/hooks';
import { OnboardingField } from './OnboardingField';
import { ScreenWithBottomButton } from './ScreenWithBottomButton';

export default function ForgetPass() {
  const dispatch = useAppDispatch();
  const [email, setEmail] = useState('');
  const isValid = misc.isEmailValid(email);
  const submit = () => dispatch(authAction.resetPass(email));

  return (
    <ScreenWithBottomButton
      headerText="Password Reset"
      subHeaderText="Please enter your email address. We will send you an email to reset your password."
      buttonText="Submit"
      disabled={!isValid}
      onPress={submit}
    >
      <OnboardingField
        placeholder="email address"
        value={email}
        onChangeText={setEmail}
        keyboardType="email-address"
        autoComplete="email"
        returnKeyType="send"
        onSubmitEditing={isValid ? submit : undefined}
      />
    </ScreenWithBottomButton>
  );
}
