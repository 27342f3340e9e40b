import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { HeaderBackButton } from '@/components/screens/HeaderBackButton';
import { getTabScreenNavigationOptions } from '@/navigation/headers/getTabScreenNavigationOptions';
import { titledHeader } from '@/navigation/headers/titledHeader';
import { lazyScreen } from '@/navigation/lazyScreen';
import { screenLayout } from '@/navigation/screenLayout';
import { MarketContainer } from './home/MarketContainer';
import type { MarketParams } from './routes';

const Store = lazyScreen(() => import('./lists/Store'));
const Amenities = lazyScreen(() => import('./lists/Amenities'));
const Groupon = lazyScreen(() => import('./lists/Groupon'));
const DeviceStoreWarning = lazyScreen(() => import('./home/DeviceStoreWarning'));

const Stack = createNativeStackNavigator<MarketParams>();

export default function MarketNavigator() {
  return (
    <Stack.Navigator screenLayout={screenLayout}>
      <Stack.Screen name="Market" component={MarketContainer} options={getTabScreenNavigationOptions} />
      <Stack.Screen name="Store" component={Store} options={titledHeader('Device Store')} />
      <Stack.Screen name="Amenities" component={Amenities} options={titledHeader('Resident Discounts')} />
      <Stack.Screen name="Groupon" component={Groupon} options={titledHeader('Local Deals')} />
      <Stack.Screen
        name="DeviceStoreWarning"
        component={DeviceStoreWarning}
        options={{
          animation: 'slide_from_bottom',
          headerTransparent: true,
          headerTitle: '',
          headerLeft: () => <HeaderBackButton hasText color="white" />,
        }}
      />
    </Stack.Navigator>
  );
}
