import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { ComingSoon } from '@/navigation/ComingSoon';
import { getTabScreenNavigationOptions } from '@/navigation/headers/getTabScreenNavigationOptions';
import { titledHeader } from '@/navigation/headers/titledHeader';
import { screenLayout } from '@/navigation/screenLayout';
import { PortalContainer } from './portal/PortalContainer';
import type { PropertyParams } from './routes';

const Stack = createNativeStackNavigator<PropertyParams>();

/** The portal, and above it what the property offers by itself. */
export default function PropertyNavigator() {
  return (
    <Stack.Navigator screenLayout={screenLayout} screenOptions={{ headerShown: false }}>
      <Stack.Screen name="Property" component={PortalContainer} options={getTabScreenNavigationOptions} />
      <Stack.Screen name="AccessCode" component={ComingSoon} options={titledHeader('Building Access Code')} />
      <Stack.Screen name="WorkOrder" component={ComingSoon} options={titledHeader('Work Order')} />
      <Stack.Screen name="Packages" component={ComingSoon} options={titledHeader('Packages')} />
      <Stack.Screen name="Registration" component={ComingSoon} options={titledHeader('Registration')} />
    </Stack.Navigator>
  );
}
