import { openingPage } from './openingPage';
import type { PhoneOS } from './os';

/** Several screens need an answer, so a browser pretends: `?os=ios` in the address, Android unless given. */
export const os: PhoneOS = openingPage.fields.get('os') === 'ios' ? 'ios' : 'android';
