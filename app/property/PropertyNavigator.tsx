import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { getTabScreenNavigationOptions } from '@/navigation/headers/getTabScreenNavigationOptions';
import { titledHeader } from '@/navigation/headers/titledHeader';
import { lazyScreen } from '@/navigation/lazyScreen';
import { screenLayout } from '@/navigation/screenLayout';
import { PortalContainer } from './portal/PortalContainer';
import type { PropertyParams } from './routes';

const AccessCode = lazyScreen(() => import('./accessCode/AccessCodeContainer'));
const Packages = lazyScreen(() => import('./packages/PackagesNavigator'));
const Registration = lazyScreen(() => import('./registrations/RegistrationNavigator'));
const WorkOrders = lazyScreen(() => import('./workOrders/WorkOrderNavigator'));

const Stack = createNativeStackNavigator<PropertyParams>();

export default function PropertyNavigator() {
  return (
    <Stack.Navigator screenLayout={screenLayout} screenOptions={{ headerShown: false }}>
      <Stack.Screen name="Property" component={PortalContainer} options={getTabScreenNavigationOptions} />
      <Stack.Screen name="AccessCode" component={AccessCode} options={titledHeader('')} />
      <Stack.Screen name="WorkOrder" component={WorkOrders} />
      <Stack.Screen name="Packages" component={Packages} />
      <Stack.Screen name="Registration" component={Registration} />
    </Stack.Navigator>
  );
}
