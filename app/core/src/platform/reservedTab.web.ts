import type { reserveTab as phone } from './reservedTab';

/**
 * Browsers open tabs only during a press, so this one is opened before its address is known. Its page has no access to
 * the app.
 */
export const reserveTab: typeof phone = () => {
  const tab = window.open('', '_blank');
  if (!tab) return undefined;
  tab.opener = null;
  return { go: (address) => tab.location.replace(address), close: () => tab.close() };
};
