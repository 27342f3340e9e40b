import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { titledHeader } from '@/navigation/headers/titledHeader';
import { lazyScreen } from '@/navigation/lazyScreen';
import { screenLayout } from '@/navigation/screenLayout';
import type { PackagesParams } from '../routes';
import { PackagesTabBar } from './PackagesTabBar';

const Package = lazyScreen(() => import('./PackageContainer'));

const Stack = createNativeStackNavigator<PackagesParams>();

export default function PackagesNavigator() {
  return (
    <Stack.Navigator screenLayout={screenLayout}>
      <Stack.Screen name="Packages" component={PackagesTabBar} options={titledHeader('Packages')} />
      <Stack.Screen
        name="Package"
        component={Package}
        getId={({ params }) => String(params.packageId)}
        options={{ headerShown: false }}
      />
    </Stack.Navigator>
  );
}
