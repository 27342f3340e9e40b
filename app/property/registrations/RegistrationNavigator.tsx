import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { string } from '@core/utils/string';
import { titledHeader } from '@/navigation/headers/titledHeader';
import { lazyScreen } from '@/navigation/lazyScreen';
import { homeScreenLayout } from '@/navigation/screenLayout';
import type { RegistrationParams } from '../routes';
import { RegistrationContainer } from './home/RegistrationContainer';

const Details = lazyScreen(() => import('./details/RegistrationDetailsContainer'));
const Create = lazyScreen(() => import('./form/CreateRegistration'));

const Stack = createNativeStackNavigator<RegistrationParams>();

export default function RegistrationNavigator() {
  return (
    <Stack.Navigator screenLayout={homeScreenLayout}>
      <Stack.Screen
        name="Registration"
        component={RegistrationContainer}
        options={titledHeader('Registration')}
      />
      <Stack.Screen
        name="RegistrationDetails"
        component={Details}
        options={({ route }) => titledHeader(string.capitalizeFirstLetter(route.params.registrationType))}
      />
      <Stack.Screen
        name="CreateRegistration"
        component={Create}
        options={({ route }) =>
          titledHeader(`Add ${string.capitalizeFirstLetter(route.params.registrationType)}`)
        }
      />
    </Stack.Navigator>
  );
}
