import type { PhoneOS } from './os';

/** Several screens need an answer, so a browser pretends: `?os=ios` in the address, Android unless given. */
function pretended(): PhoneOS {
  const asked = new URLSearchParams(globalThis.location?.search).get('os');
  return asked === 'ios' ? 'ios' : 'android';
}

export const os: PhoneOS = pretended();
