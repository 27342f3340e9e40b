import type { reserveTab as phone } from './reservedTab';

/** A browser opens tabs only while it answers a press. What comes into this one gets no hold on the app. */
export const reserveTab: typeof phone = () => {
  const tab = window.open('', '_blank');
  if (!tab) return undefined;
  tab.opener = null;
  return { go: (address) => tab.location.replace(address), close: () => tab.close() };
};
