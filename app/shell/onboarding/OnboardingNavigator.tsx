import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { HeaderBackButton } from '@/components/screens/HeaderBackButton';
import { lazyScreen } from '@/navigation/lazyScreen';
import type { OnboardingParams } from './routes';
import { screenLayout } from '@/navigation/screenLayout';
import { LoginContainer } from './LoginContainer';
import { invited } from './signUp/invited';

const Stack = createNativeStackNavigator<OnboardingParams>();

const SpoofLogin = lazyScreen(() => import('./SpoofLogin'));
const Confirm = invited(lazyScreen(() => import('./signUp/Confirm')));
const Form = invited(lazyScreen(() => import('./signUp/Form')));
const ForgetPass = lazyScreen(() => import('./ForgetPass'));
const AccountClosed = lazyScreen(() => import('./AccountClosed'));

const backOnly = {
  headerShown: true,
  headerTransparent: true,
  headerTitle: '',
  headerLeft: () => <HeaderBackButton hasText />,
};

/** The parameters of a sign-up screen whose address has no invitation. */
const nobody = { linkData: { token: '' } };

/** The signed-out part of the app. All screens but the first load on demand. */
export const OnboardingNavigator = () => (
  <Stack.Navigator
    screenLayout={screenLayout}
    screenOptions={{ headerShown: false, animation: 'slide_from_bottom' }}
  >
    <Stack.Screen name="Login" component={LoginContainer} />
    <Stack.Screen name="SpoofLogin" component={SpoofLogin} />
    <Stack.Screen name="SignUp" component={Confirm} initialParams={nobody} />
    <Stack.Screen name="SignUpForm" component={Form} initialParams={nobody} />
    <Stack.Screen name="ForgetPass" component={ForgetPass} options={backOnly} />
    <Stack.Screen
      name="AccountClosed"
      component={AccountClosed}
      options={({ navigation }) => ({
        ...backOnly,
        headerLeft: () => <HeaderBackButton hasText onPress={() => navigation.popTo('Login')} />,
      })}
    />
  </Stack.Navigator>
);
