export type ReservedTab = { go: (address: string) => void; close: () => void };

/** Only browsers need one. Phones can open a page at any time. */
export const reserveTab = (): ReservedTab | undefined => undefined;
