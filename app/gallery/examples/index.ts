import type { Examples } from '../example';
import { buttons } from './buttons';
import { fields } from './fields';
import { overlays } from './overlays';

/** One entry for each file of this folder, in the order in which the gallery shows them. */
export const sections: Record<string, Examples> = {
  Buttons: buttons,
  Fields: fields,
  'Sheets and dialogs': overlays,
};
