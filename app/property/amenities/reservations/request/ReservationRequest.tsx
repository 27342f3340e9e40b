import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { api } from '@core/api';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { useAppSelector } from '@/store/hooks';
import { unitSelector } from '@/store/unit/selectors';
import { appMessages } from '@/vocabulary/appMessages';
import type { AmenitiesNewParams } from '../../routes';
import { useReservationData } from '../parts/useReservationData';
import { readDay } from '../schedule/facilityDay';
import { RequestForm } from './RequestForm';

type Props = NativeStackScreenProps<AmenitiesNewParams, 'ReservationRequest'>;

/** For amenities whose reservations have to be confirmed by the property manager. */
export default function ReservationRequest({ navigation, route }: Props) {
  const { amenityId, selectedDate, start } = route.params;
  const propertyId = useAppSelector(unitSelector.getPropertyId);
  const day = useReservationData(async () => {
    const [facility, availability] = await Promise.all([
      api.getSingleAmenityNew(propertyId, amenityId),
      api.getAmenityAvailability(propertyId, amenityId, selectedDate),
    ]);
    return readDay(facility, availability, selectedDate);
  }, appMessages.failedToFetchAmenityDetails);
  return (
    <WhenLoaded answer={day} failure="The amenity could not be loaded.">
      {(data) => <RequestForm day={data} tapped={start} onDone={navigation.goBack} />}
    </WhenLoaded>
  );
}
