import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { titledHeader } from '@/navigation/headers/titledHeader';
import { lazyScreen } from '@/navigation/lazyScreen';
import { homeScreenLayout } from '@/navigation/screenLayout';
import type { AmenitiesParams } from '../routes';
import { Amenities } from './Amenities';

const AmenityDetails = lazyScreen(() => import('./AmenityDetails'));
const AmenityReserveForm = lazyScreen(() => import('./AmenityReserveForm'));

const Stack = createNativeStackNavigator<AmenitiesParams>();

/** For properties where residents send a request to the property manager instead of booking. */
export default function AmenitiesNavigator() {
  return (
    <Stack.Navigator screenLayout={homeScreenLayout}>
      <Stack.Screen name="AmenitiesReserve" component={Amenities} options={titledHeader('Amenity Reserve')} />
      <Stack.Screen
        name="AmenityDetails"
        component={AmenityDetails}
        options={({ route }) => titledHeader(route.params.amenityName ?? 'Amenity')}
      />
      <Stack.Screen
        name="AmenityReserveForm"
        component={AmenityReserveForm}
        options={({ route }) => titledHeader(`${route.params.amenityName ?? 'Amenity'} Reserve`)}
      />
    </Stack.Navigator>
  );
}
