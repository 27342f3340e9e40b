import { Text, View } from 'react-native';
import type { SignUpLink } from '@core/api/types';
import { os } from '@core/platform/os';
import { string } from '@core/utils/string';
import { Drawing } from '@core/views/pictures/Drawing';
import { Touchable } from '@core/views/buttons/Touchable';
import { authAction } from '@/store/authorization/actions';
import { useAppDispatch } from '@/store/hooks';
import { appStyles, createThemedStyles } from '@/theme';
import { providerMarks } from './providerMarks';

type Provider = keyof typeof providerMarks;
/** Sign-up needs the data of the sign-up link, and doesn't offer Apple. */
type Props = { isLogin: true } | { isLogin: false; linkData: SignUpLink };

export function SocialProviders(props: Props) {
  const dispatch = useAppDispatch();
  const providers: Provider[] = props.isLogin && os === 'ios' ? ['apple', 'google'] : ['google'];
  const connect = (provider: Provider) =>
    dispatch(
      props.isLogin ? authAction.loginSocial(provider) : authAction.signUpSocial(provider, props.linkData),
    );

  return (
    <View style={styles.row}>
      <Text style={styles.label}>{props.isLogin ? 'Sign in with  |' : 'Sign up with  |'}</Text>
      {providers.map((provider) => (
        <Touchable
          key={provider}
          accessibilityLabel={string.capitalizeFirstLetter(provider)}
          onPress={() => connect(provider)}
          style={styles.button}
        >
          <Drawing {...providerMarks[provider]} width={0.42 * SIDE} />
        </Touchable>
      ))}
    </View>
  );
}

const { dimension, radius, space, text, theme } = appStyles;
const SIDE = 0.145 * dimension.fullWidth;

const styles = createThemedStyles({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s, marginVertical: space.s },
  label: { ...text.label, color: theme.text2 },
  button: {
    width: SIDE,
    height: SIDE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: theme.line2,
    borderRadius: radius.m,
  },
});
