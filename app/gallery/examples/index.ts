import type { Examples } from '../example';
import { buttons } from './buttons';
import { dates } from './dates';
import { fields } from './fields';
import { frames, waiting } from './frames';
import { overlays } from './overlays';

/** One entry for each file of this folder, in the order in which the gallery shows them. */
export const sections: Record<string, Examples> = {
  Buttons: buttons,
  Fields: fields,
  Dates: dates,
  'Sheets and dialogs': overlays,
  Screens: frames,
  Waiting: waiting,
};
