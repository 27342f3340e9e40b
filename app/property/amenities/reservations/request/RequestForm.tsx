import { useState } from 'react';
import { Text, View } from 'react-native';
import type { BookingRequest } from '@core/api/types';
import { SolidButton } from '@/components/buttons/SolidButton';
import { DatePicker } from '@/components/dates/DatePicker';
import { DropDown } from '@/components/fields/DropDown';
import { TextInputWithLabel } from '@/components/fields/TextInputWithLabel';
import { ScreenWithStickyButton } from '@/components/screens/ScreenWithStickyButton';
import { useAppStore } from '@/store/hooks';
import { useServerAction } from '@/store/hooks/server';
import { appStyles, createThemedStyles } from '@/theme';
import { requestBooking } from '../../state/reservationWorkers';
import { useWaiver } from '../booking/WaiverConsent';
import { type Minutes, toInstant, writeDay } from '../parts/clock';
import { type FacilityDay } from '../schedule/facilityDay';
import { getEndTimes, getStartTimes } from './times';

type Props = {
  day: FacilityDay;
  /** The start time that was tapped in the day's schedule. */
  tapped?: Minutes;
  onDone: () => void;
};

export function RequestForm({ day, tapped, onDone }: Props) {
  const { facility } = day;
  const { run } = useAppStore();
  const [startId, setStart] = useState(tapped);
  const [endId, setEnd] = useState<Minutes>();
  const [notes, setNotes] = useState('');
  const waiver = useWaiver(facility);

  const starts = getStartTimes(day);
  const start = starts.find(({ id }) => id === startId);
  const ends = getEndTimes(day, start?.id);
  const end = ends.find(({ id, disabled }) => id === endId && !disabled);

  const [send, isSending] = useServerAction(
    (request: BookingRequest) => run(requestBooking, facility, request, waiver.waiverUuid),
    { onDone: (sent) => void (sent && onDone()) },
  );
  function submit() {
    const startDateTime = start ? toInstant(facility, day.day, start.id) : null;
    const endDateTime = end ? toInstant(facility, day.day, end.id) : null;
    const { facilityUuid } = facility;
    send({ facilityUuid, startDateTime, endDateTime, includeResource: false, groupSize: 1, notes });
  }

  return (
    <ScreenWithStickyButton
      isLoading={isSending}
      renderButtons={() => (
        <SolidButton
          small
          text="Submit"
          disabled={starts.length === 0 || !waiver.isSettled}
          isLoading={isSending}
          onPress={submit}
        />
      )}
    >
      <View style={styles.fields}>
        <DatePicker disabled defaultText="Date" value={writeDay(day.day)} />
        {starts.length === 0 && <Text style={styles.note}>No times can be requested on this day.</Text>}
        <DropDown
          title="Start Time*"
          defaultText="select"
          value={start?.name}
          options={starts}
          onSelect={({ id }) => setStart(id)}
        />
        <DropDown
          title="End Time*"
          defaultText="select"
          value={end?.name}
          options={ends}
          onSelect={({ id }) => setEnd(id)}
        />
        <TextInputWithLabel label="Notes" multiline value={notes} onChangeText={setNotes} />
        <View style={styles.waiver}>{waiver.question}</View>
      </View>
    </ScreenWithStickyButton>
  );
}

const { space, text } = appStyles;
const styles = createThemedStyles({
  fields: { alignItems: 'center', gap: space.l, paddingVertical: space.xl },
  waiver: { width: 0.8 * appStyles.dimension.fullWidth },
  note: { ...text.label, textAlign: 'center' },
});
