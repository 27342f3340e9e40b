import { openingPage } from './openingPage';
import type { PhoneOS } from './os';

/** A browser pretends to be an Android phone, or an iPhone with `?os=ios` in the address. */
export const os: PhoneOS = openingPage.fields.get('os') === 'ios' ? 'ios' : 'android';
