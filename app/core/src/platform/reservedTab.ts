export type ReservedTab = { go: (address: string) => void; close: () => void };

/** Only a browser needs one: a phone opens pages at any time. */
export const reserveTab = (): ReservedTab | undefined => undefined;
