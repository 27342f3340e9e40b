import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { api } from '@core/api';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { useAppSelector } from '@/store/hooks';
import { readAgain, useServerData } from '@/store/hooks/server';
import { unitSelector } from '@/store/unit/selectors';
import { appMessages } from '@/vocabulary/appMessages';
import type { AmenitiesNewParams } from '../../routes';
import { DaySchedule } from '../schedule/DaySchedule';
import { StaySchedule } from '../schedule/StaySchedule';
import { useSchedule } from '../schedule/useSchedule';

type Props = NativeStackScreenProps<AmenitiesNewParams, 'AmenitiesNewDetail'>;

/** Offers either one day's time slots, or a calendar for stays of several days. */
export default function AmenityDetailContainer({ route }: Props) {
  const { amenityId } = route.params;
  const propertyId = useAppSelector(unitSelector.getPropertyId);
  const amenity = useServerData(
    () => api.getSingleAmenityNew(propertyId, amenityId),
    appMessages.failedToFetchAmenityDetails,
  );
  const schedule = useSchedule(amenityId, amenity.data);
  function refetch() {
    void amenity.refetch();
    readAgain(schedule.availability); // without a connection the schedule has failed too
  }
  return (
    <WhenLoaded answer={{ ...amenity, refetch }} failure="This amenity could not be loaded.">
      {(data) =>
        data.reservationType === 'multiDay' ? (
          <StaySchedule amenity={data} />
        ) : (
          <DaySchedule amenity={data} schedule={schedule} />
        )
      }
    </WhenLoaded>
  );
}
