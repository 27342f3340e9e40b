import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { useNow } from '@core/hooks/useNow';
import { addDays, type DayRange } from '@core/utils/days';
import { SolidButton } from '@/components/buttons/SolidButton';
import { CalendarV2 } from '@/components/dates/CalendarV2';
import { appStyles, createThemedStyles } from '@/theme';
import { useBookingSheet } from '../booking/useBookingSheet';
import { getToday } from '../parts/clock';
import type { ScheduleProps } from './DaySchedule';
import { describeLengths, getStay } from './stay';

export function StaySchedule({ amenity, setBottomComponent }: ScheduleProps) {
  const { maxReservationDays, minMultiDayReservation, maxMultiDayReservation } = amenity;
  const [range, setRange] = useState<DayRange>({});
  const [sheet, openSheet] = useBookingSheet(amenity, { onBooked: () => setRange({}) });
  const today = getToday(amenity, useNow());

  useEffect(() => {
    const stay = getStay(amenity, range);
    const next = () => stay && openSheet({ stay });
    setBottomComponent(<SolidButton small text="Next" disabled={!stay} onPress={next} />);
  }, [amenity, range, openSheet, setBottomComponent]);

  return (
    <View style={styles.calendar}>
      <CalendarV2
        range={range}
        onRangePicked={setRange}
        minDate={today}
        maxDate={maxReservationDays === undefined ? undefined : addDays(today, maxReservationDays)}
        minRangeDuration={minMultiDayReservation}
        maxRangeDuration={maxMultiDayReservation}
      />
      <Text style={styles.note}>{describeLengths(amenity)}</Text>
      {sheet}
    </View>
  );
}

const { space, text } = appStyles;
const styles = createThemedStyles({
  calendar: { padding: space.m },
  note: { ...text.small, marginTop: space.m, textAlign: 'center' },
});
