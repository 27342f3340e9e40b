import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { HeaderBackButton } from '@/components/screens/HeaderBackButton';
import { getTabScreenNavigationOptions } from '@/navigation/headers/getTabScreenNavigationOptions';
import { titledHeader } from '@/navigation/headers/titledHeader';
import { lazyScreen } from '@/navigation/lazyScreen';
import { screenLayout } from '@/navigation/screenLayout';
import { appStyles } from '@/theme';
import type { SmartParams } from './routes';

const HomeContainer = lazyScreen(() => import('./home/HomeContainer'));

const Stack = createNativeStackNavigator<SmartParams>();

/** The home's devices, and what is done with them. */
export default function SmartNavigator() {
  return (
    <Stack.Navigator screenLayout={screenLayout}>
      <Stack.Screen name="Home" component={HomeContainer} options={getTabScreenNavigationOptions} />
    </Stack.Navigator>
  );
}
