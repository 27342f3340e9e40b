import { useState } from 'react';
import { Text, View } from 'react-native';
import type { Facility } from '@core/api/types';
import { useNow } from '@core/hooks/useNow';
import { addDays, type DayRange } from '@core/utils/days';
import { SolidButton } from '@/components/buttons/SolidButton';
import { CalendarV2 } from '@/components/dates/CalendarV2';
import { appStyles, createThemedStyles } from '@/theme';
import { useBookingSheet } from '../booking/useBookingSheet';
import { AmenityScreen } from '../detail/AmenityScreen';
import { getToday } from '../parts/clock';
import { describeLengths, getStay } from './stay';

export function StaySchedule({ amenity }: { amenity: Facility }) {
  const { maxReservationDays, minMultiDayReservation, maxMultiDayReservation } = amenity;
  const today = getToday(amenity, useNow());
  const [lastPicked, pick] = useState<DayRange>({});
  const isOver = !!lastPicked.first && lastPicked.first < today; // the screen may stay open overnight
  const range = isOver ? {} : lastPicked;
  const stay = getStay(amenity, range);
  const [sheet, openSheet] = useBookingSheet(amenity, { onBooked: () => pick({}) });

  const nextButton = (
    <SolidButton small text="Next" disabled={!stay} onPress={() => stay && openSheet({ stay })} />
  );
  return (
    <AmenityScreen amenity={amenity} button={nextButton}>
      <View style={styles.calendar}>
        <CalendarV2
          range={range}
          onRangePicked={pick}
          minDate={today}
          maxDate={maxReservationDays === undefined ? undefined : addDays(today, maxReservationDays)}
          minRangeDuration={minMultiDayReservation}
          maxRangeDuration={maxMultiDayReservation}
        />
        <Text style={styles.note}>{describeLengths(amenity)}</Text>
        {sheet}
      </View>
    </AmenityScreen>
  );
}

const { space, text } = appStyles;
const styles = createThemedStyles({
  calendar: { padding: space.m },
  note: { ...text.small, marginTop: space.m, textAlign: 'center' },
});
