import type { KeyValueStorage } from './keyValueStorage';

/** A browser can't protect what it stores, so codes that open the resident's door stay in memory. */
export const doorCodeStorage: KeyValueStorage = {
  getItem: async () => null,
  setItem: async () => undefined,
  removeItem: async () => undefined,
};
