import { useState } from 'react';
import { ScrollView } from 'react-native';
import type { Booking, Facility } from '@core/api/types';
import { CustomCheckBox } from '@/components/fields/CustomCheckBox';
import { BottomSheetWithButtons } from '@/components/overlays/BottomSheetWithButtons';
import { useAppStore } from '@/store/hooks';
import { useServerAction } from '@/store/hooks/server';
import { appStyles, createThemedStyles } from '@/theme';
import { outlinedButtonTypes } from '@/vocabulary/appConstants';
import { book } from '../../state/reservationWorkers';
import { type Choice, type Draft, getBooking } from './booking';
import { FIELD_WIDTH, GuestsField } from './GuestsField';
import { Heading, HoursFields } from './Hours';
import { ResidentLine } from './ResidentLine';
import { StayDates } from './StayDates';
import { useWaiver } from './WaiverConsent';

type Props = {
  facility: Facility;
  choice: Choice;
  isVisible: boolean;
  onClose: () => void;
  onBooked?: () => void;
};

export function AddReservationModal({ facility, choice, isVisible, onClose, onBooked }: Props) {
  const { run } = useAppStore();
  const start = 'start' in choice ? choice.start : undefined;
  const [draft, setDraft] = useState<Draft>({ start, includeResource: false });
  const change = (part: Partial<Draft>) => setDraft((before) => ({ ...before, ...part }));
  const waiver = useWaiver(facility);
  const [send, isSending] = useServerAction((wanted: Booking) => run(book, wanted, waiver.waiverUuid), {
    onDone(sent) {
      if (!sent) return;
      onClose();
      onBooked?.();
    },
  });
  const booking = getBooking(facility, choice, draft);

  return (
    <BottomSheetWithButtons
      isVisible={isVisible}
      onBack={onClose}
      onSwipeComplete={onClose}
      propagateSwipe
      renderContent={() => (
        <ScrollView contentContainerStyle={styles.content}>
          <Heading choice={choice} draft={draft} />
          {'stay' in choice && <StayDates stay={choice.stay} />}
          <ResidentLine />
          <GuestsField
            facility={facility}
            choice={choice}
            value={draft.groupSize}
            onChange={(groupSize) => change({ groupSize })}
          />
          <HoursFields choice={choice} draft={draft} onChange={change} />
          {'slot' in choice && !!choice.slot.slot.numResourcesAvailable && (
            <CustomCheckBox
              title={`Reserve ${facility.resources?.name ?? ''}`}
              checked={draft.includeResource}
              onPress={() => change({ includeResource: !draft.includeResource })}
              containerStyle={styles.resource}
            />
          )}
          {waiver.question}
        </ScrollView>
      )}
      buttons={[
        // A request that was sent can't be cancelled, but its sheet can be left.
        { text: 'Cancel', type: outlinedButtonTypes.TYPE1, disabled: isSending, onPress: onClose },
        {
          text: 'Book Now',
          disabled: !booking || !waiver.isSettled,
          isLoading: isSending,
          onPress: () => booking && send(booking),
        },
      ]}
    />
  );
}

const { space } = appStyles;
const styles = createThemedStyles({
  content: {
    width: FIELD_WIDTH,
    alignSelf: 'center',
    paddingTop: space.xl,
    paddingBottom: space.l,
    gap: space.m,
  },
  resource: { marginBottom: space.s }, // room for a thumb above the waiver's box
});
