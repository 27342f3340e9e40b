import { tracker } from '@core/services/tracker';
import type { WithConfirmDialogProps } from '@/components/overlays/withConfirmDialog';
import type { TrackingEvent } from '@/vocabulary/trackingEvents';

type Events = Record<'attend' | 'unattend' | 'confirm', TrackingEvent>;

type Attendance = WithConfirmDialogProps & {
  isAttending: boolean;
  attend: () => void;
  unattend: () => void;
};

/** The answer to a press on "attend" or "unattend": only who leaves is asked again. */
export const toggleAttendance =
  ({ isAttending, attend, unattend, showDialog }: Attendance, events: Events) =>
  () => {
    tracker.logEvent(isAttending ? events.unattend : events.attend);
    if (!isAttending) return attend();
    showDialog({
      text: 'Are you sure you wish to remove your name from the RSVP list?',
      callback() {
        tracker.logEvent(events.confirm);
        unattend();
      },
    });
  };
