import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { titledHeader } from '@/navigation/headers/titledHeader';
import { lazyScreen } from '@/navigation/lazyScreen';
import { homeScreenLayout } from '@/navigation/screenLayout';
import type { AmenitiesNewParams } from '../routes';
import { Amenities } from './home/Amenities';

const Reservations = lazyScreen(() => import('./list/Reservations'));
const AmenityDetail = lazyScreen(() => import('./detail/AmenityDetailContainer'));
const ReservationRequest = lazyScreen(() => import('./request/ReservationRequest'));

const Stack = createNativeStackNavigator<AmenitiesNewParams>();

/** For properties where residents book amenities themselves. */
export default function AmenitiesNewNavigator() {
  return (
    <Stack.Navigator screenLayout={homeScreenLayout} screenOptions={{ animation: 'slide_from_bottom' }}>
      <Stack.Screen name="AmenitiesNew" component={Amenities} options={titledHeader('My Property')} />
      <Stack.Screen
        name="Reservations"
        component={Reservations}
        options={titledHeader('Amenity Reservations')}
      />
      <Stack.Screen name="AmenitiesNewDetail" component={AmenityDetail} options={titledHeader('Amenities')} />
      <Stack.Screen
        name="ReservationRequest"
        component={ReservationRequest}
        options={titledHeader('Request Reservation')}
      />
    </Stack.Navigator>
  );
}
