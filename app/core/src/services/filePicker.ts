import { pickDocument } from '../platform/documentPicker';
import { log } from './logger';
import { showToast } from './showToast';

export const filePicker = {
  /** Gives nothing when the resident cancels or the pick fails. */
  open: () =>
    pickDocument().catch((error: unknown) => {
      log('no document', error);
      showToast('The file could not be loaded. Please try again.');
    }),
};
