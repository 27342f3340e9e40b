import { pickDocument } from '../platform/documentPicker';
import { log } from './logger';

export const filePicker = {
  /** Gives nothing when the resident cancels or the pick fails. */
  open: () => pickDocument().catch((error: unknown) => log('no document', error)),
};
