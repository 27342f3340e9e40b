import { useState } from 'react';
import { Line } from '@/components/cards/Line';
import { Logo } from '@/components/cards/Logo';
import { appStyles } from '@/theme';
import { OnboardingField, PasswordField } from './OnboardingField';
import { SignedOutScreen } from './SignedOutScreen';
import { useLogin } from './useLogin';

/** Lets staff sign in as the resident with the entered id. */
export default function SpoofLogin() {
  const [userId, setUserId] = useState('');
  const [username, setUsername] = useState('');
  const [password, setPassword] = useState('');
  const onLogin = useLogin();
  const login = () => onLogin(username, password, userId);

  return (
    <SignedOutScreen buttonText="Login" onPress={login}>
      <Logo size={0.25 * appStyles.dimension.fullWidth} />
      <OnboardingField placeholder="user id" value={userId} onChangeText={setUserId} />
      <Line style={{ width: 0.8 * appStyles.dimension.fullWidth }} />
      <OnboardingField
        placeholder="login"
        value={username}
        onChangeText={setUsername}
        autoComplete="username"
      />
      <PasswordField
        placeholder="password"
        value={password}
        onChangeText={setPassword}
        onSubmitEditing={login}
      />
    </SignedOutScreen>
  );
}
