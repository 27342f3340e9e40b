import { pickDocument } from '../platform/documentPicker';

export const filePicker = { open: pickDocument };
