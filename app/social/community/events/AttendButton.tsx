import { View } from 'react-native';
import { tracker } from '@core/services/tracker';
import { TapGuard } from '@core/views/overlays/TapGuard';
import { OutlinedButton } from '@/components/buttons/OutlinedButton';
import { withConfirmDialog, type WithConfirmDialogProps } from '@/components/overlays/withConfirmDialog';
import { appStyles } from '@/theme';
import type { TrackingEvent } from '@/vocabulary/trackingEvents';

export type Attendance = { isAttending: boolean; attend: () => void; unattend: () => void };

type Props = Attendance & {
  /** One of `outlinedButtonTypes`. */
  type: string;
  events: Record<'attend' | 'unattend' | 'confirm', TrackingEvent>;
};

/** Attends an event, or stops attending after a confirmation. */
export const AttendButton = withConfirmDialog(function AttendButton({
  type,
  events,
  isAttending,
  attend,
  unattend,
  showDialog,
}: Props & WithConfirmDialogProps) {
  function toggle() {
    tracker.logEvent(isAttending ? events.unattend : events.attend);
    if (!isAttending) return attend();
    showDialog({
      text: 'Are you sure you wish to remove your name from the RSVP list?',
      callback() {
        tracker.logEvent(events.confirm);
        unattend();
      },
    });
  }
  return (
    <View>
      <OutlinedButton
        small
        type={type}
        text={isAttending ? 'unattend' : 'attend'}
        width={ATTEND_WIDTH}
        onPress={toggle}
      />
      <TapGuard key={String(isAttending)} />
    </View>
  );
});

export const ATTEND_WIDTH = 0.3 * appStyles.dimension.fullWidth;
