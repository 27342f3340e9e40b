import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { browser } from '@core/services/browser';
import { UnderlinedTextButton } from '@/components/buttons/UnderlinedTextButton';
import { appStyles } from '@/theme';
import { supportUrls } from '@/vocabulary/appConstants';
import { testIds } from '@/vocabulary/testIds';
import { OnboardingField, PasswordField } from './OnboardingField';
import { ScreenWithBottomButton } from './ScreenWithBottomButton';
import { SocialProviders } from './SocialProviders';

const ids = testIds.loginScreen;

type Props = {
  /** The sign-in ended without the resident's doing. */
  hasExpired?: boolean;
  onLogin: (username: string, password: string) => void;
  onForgotPassword: (username: string) => void;
};

export function Login({ hasExpired, onLogin, onForgotPassword }: Props) {
  const [username, setUsername] = useState('');
  const [password, setPassword] = useState('');
  const login = () => onLogin(username, password);

  return (
    <ScreenWithBottomButton
      useLogo
      subHeaderText={hasExpired ? 'Please sign in again.' : undefined}
      buttonText="Login"
      onPress={login}
      testID={ids.LOGIN_BTN}
    >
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
            onForgotPassword(username);
          }}
        />
        <UnderlinedTextButton
          testID={ids.NEED_HELP_BTN}
          text="need help logging in?"
          containerStyle={styles.link}
          onPress={() => browser.open(supportUrls.TOLVA, false)}
        />
      </View>
    </ScreenWithBottomButton>
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'center' },
  links: { gap: appStyles.space.l, marginTop: appStyles.space.s },
});
