import { useRef } from 'react';
import { type ScrollView, View } from 'react-native';
import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { Facility } from '@core/api/types';
import { useNow } from '@core/hooks/useNow';
import { toDay } from '@core/utils/days';
import { SolidButton } from '@/components/buttons/SolidButton';
import { DatePicker } from '@/components/dates/DatePicker';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { appStyles } from '@/theme';
import type { AmenitiesNewParams } from '../../routes';
import { useBookingSheet } from '../booking/useBookingSheet';
import { AmenityScreen } from '../detail/AmenityScreen';
import { getToday, type Minutes, writeDay } from '../parts/clock';
import { getOffers, readDay } from './facilityDay';
import { ScheduleRows } from './ScheduleRows';
import type { Schedule } from './useSchedule';

type Props = { amenity: Facility; schedule: Schedule };

/** A tap on a slot opens the booking sheet, or the request form if the property manager has to confirm reservations. */
export function DaySchedule({ amenity, schedule }: Props) {
  const { facilityUuid, reserveAheadRequired } = amenity;
  const { navigate } = useNavigation<NavigationProp<AmenitiesNewParams>>();
  const { picked, pick, availability } = schedule;
  const screen = useRef<ScrollView>(null);
  const today = getToday(amenity, useNow());
  const shownDay = availability.data && readDay(amenity, availability.data, picked);
  const [sheet, openSheet] = useBookingSheet(amenity, { day: shownDay });

  const selectedDate = picked ?? shownDay?.day;
  function openRequest(start?: Minutes) {
    if (selectedDate) navigate('ReservationRequest', { amenityId: facilityUuid, selectedDate, start });
  }
  const requestButton = (
    <SolidButton
      small
      text="Request Reservation"
      disabled={!shownDay || getOffers(shownDay).length === 0}
      onPress={() => openRequest()}
    />
  );
  return (
    <AmenityScreen ref={screen} amenity={amenity} button={reserveAheadRequired && requestButton}>
      <View style={styles.schedule}>
        <DatePicker
          mode="date"
          defaultText="Date"
          value={selectedDate && writeDay(selectedDate)}
          date={selectedDate}
          minimumDate={today}
          onDatePicked={(date) => pick(toDay(date))}
        />
        <WhenLoaded answer={{ ...availability, data: shownDay }} failure="The schedule could not be loaded.">
          {(day) => (
            <ScheduleRows
              day={day}
              screen={screen}
              onPress={({ slot, start }) =>
                reserveAheadRequired ? openRequest(start) : openSheet({ day, slot, start })
              }
            />
          )}
        </WhenLoaded>
        {sheet}
      </View>
    </AmenityScreen>
  );
}

const { space } = appStyles;
const styles = { schedule: { alignItems: 'center', gap: space.l, paddingVertical: space.l } } as const;
