import { pickDocument } from '../platform/documentPicker';
import { log } from './logger';
import { showToast } from './showToast';

export const filePicker = {
  /** Returns nothing if the resident cancels or the file can't be loaded. */
  open: () =>
    pickDocument().catch((error: unknown) => {
      log('no document', error);
      showToast('The file could not be loaded. Please try again.');
    }),
};
