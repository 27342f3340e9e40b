import type { Examples } from '../example';
import { buttons } from './buttons';
import { cards } from './cards';
import { content } from './content';
import { dates } from './dates';
import { fields } from './fields';
import { frames, waiting } from './frames';
import { overlays } from './overlays';
import { rows } from './rows';
import { texts } from './texts';
import { wizard } from './wizard';

/** One entry for each file of this folder, in the order in which the gallery shows them. */
export const sections: Record<string, Examples> = {
  Texts: texts,
  Buttons: buttons,
  Fields: fields,
  Dates: dates,
  Content: content,
  'Sheets and dialogs': overlays,
  Rows: rows,
  'Steps and menus': wizard,
  'Cards and pictures': cards,
  Screens: frames,
  Waiting: waiting,
};
