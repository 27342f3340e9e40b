import { useState } from 'react';
import { View } from 'react-native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { DateTime } from 'luxon';
import type { AmenityRequest } from '@core/api/types';
import { useNow } from '@core/hooks/useNow';
import { tracker } from '@core/services/tracker';
import { DatePicker } from '@/components/dates/DatePicker';
import { TextInputWithLabel } from '@/components/fields/TextInputWithLabel';
import { ScreenWithStickyButton } from '@/components/screens/ScreenWithStickyButton';
import { useAppStore } from '@/store/hooks';
import { useServerAction } from '@/store/hooks/server';
import { appStyles } from '@/theme';
import type { AmenitiesParams } from '../routes';
import { requestReservation } from '../state/reservationWorkers';
import { createRequest, writeMoment } from './request';

type Props = NativeStackScreenProps<AmenitiesParams, 'AmenityReserveForm'>;

/** All fields are optional: the property manager decides. */
export default function AmenityReserveForm({ navigation, route }: Props) {
  const { amenityId, amenityName = 'Amenity' } = route.params;
  const { run } = useAppStore();
  const now = new Date(useNow());
  const [start, setStart] = useState<Date>();
  const [end, setEnd] = useState<Date>();
  const [notes, setNotes] = useState('');

  const [submit, isSubmitting] = useServerAction(
    (request: AmenityRequest) => run(requestReservation, { id: amenityId, name: amenityName }, request),
    {
      onDone(sent) {
        if (!sent) return;
        tracker.logEvent('AMENITY_SUBMIT_SUCCESS_VIEW');
        navigation.goBack();
      },
    },
  );
  function send() {
    tracker.logEvent('AMENITY_SUBMIT');
    submit(createRequest({ start, end, notes }));
  }

  const dateField = (label: string, value: Date | undefined, onComplete: (date: Date) => void) => (
    <DatePicker
      label={label}
      mode="datetime"
      value={value && writeMoment(DateTime.fromJSDate(value))}
      date={value ?? start} // the end's picker opens at the start
      minimumDate={now}
      onDatePicked={onComplete}
    />
  );
  return (
    <ScreenWithStickyButton buttonText="Submit" isLoading={isSubmitting} onPress={send}>
      <View style={styles.fields}>
        {dateField('Start Date and Time', start, setStart)}
        {dateField('End Date and Time', end, setEnd)}
        <TextInputWithLabel label="Notes" multiline value={notes} onChangeText={setNotes} />
      </View>
    </ScreenWithStickyButton>
  );
}

const { space } = appStyles;
const styles = { fields: { alignItems: 'center', gap: space.l, paddingVertical: space.xl } } as const;
