import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { SignUpParams } from '../../navigation/params';
import { Confirm } from './Confirm';
import { Form } from './Form';

const Stack = createNativeStackNavigator<SignUpParams>();

/** From a sign-up link to an account: whose it is, then its password. */
const SignUpNavigator = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }}>
    <Stack.Screen name="SignUp" component={Confirm} />
    <Stack.Screen name="SignUpForm" component={Form} />
  </Stack.Navigator>
);
export default SignUpNavigator;
