import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { browser } from '@core/services/browser';
import { UnderlinedTextButton } from '@/components/buttons/UnderlinedTextButton';
import { appStyles } from '@/theme';
import { supportUrls } from '@/vocabulary/appConstants';
import { testIds } from '@/vocabulary/testIds';
import { OnboardingField, PasswordField } from './OnboardingField';
import { SignedOutScreen } from './SignedOutScreen';
import { SocialProviders } from './SocialProviders';

const ids = testIds.loginScreen;

type Props = {
  onLogin: (username: string, password: string) => void;
  onForgotPassword: () => void;
};

export function Login({ onLogin, onForgotPassword }: Props) {
  const [username, setUsername] = useState('');
  const [password, setPassword] = useState('');
  const login = () => onLogin(username, password);

  return (
    <SignedOutScreen useLogo buttonText="Login" onPress={login} testID={ids.LOGIN_BTN}>
      <SocialProviders isLogin />
      <OnboardingField
        testID={ids.USERNAME_INPUT}
        aria-label="email"
        placeholder="name@example.com"
        value={username}
        onChangeText={setUsername}
        keyboardType="email-address"
        autoComplete="username"
      />
      <PasswordField
        testID={ids.PASSWORD_INPUT}
        placeholder="password"
        value={password}
        onChangeText={setPassword}
        onSubmitEditing={login}
      />
      <View style={styles.links}>
        <UnderlinedTextButton
          testID={ids.FORGOT_PASSWORD_BTN}
          text="forgotpassword"
          containerStyle={styles.link}
          onPress={() => {
            Keyboard.dismiss();
            onForgotPassword();
          }}
        />
        <UnderlinedTextButton
          testID={ids.NEED_HELP_BTN}
          text="need help logging in?"
          containerStyle={styles.link}
          onPress={() => browser.open(supportUrls.TOLVA, false)}
        />
      </View>
    </SignedOutScreen>
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'center' },
  links: { gap: appStyles.space.l, marginTop: appStyles.space.s },
});
