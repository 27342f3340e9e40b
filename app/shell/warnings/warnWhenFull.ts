import { notStored } from '@core/services/signals';
import { alert } from '@core/views/overlays/dialogs';

/** Warns once if the phone can't store anything. The app goes on in memory, so nobody would notice before it ends. */
export function warnWhenFull(): void {
  let hasWarned = false;
  notStored.listen(() => {
    if (hasWarned) return;
    hasWarned = true;
    alert(
      'Your phone may be full',
      'Unfinished work, such as a checklist, may be lost when you close the app. Please free up some space first.',
    );
  });
}
