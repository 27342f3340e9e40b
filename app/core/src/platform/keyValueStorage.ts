import AsyncStorage from 'expo-sqlite/kv-store';

export type KeyValueStorage = {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
};

/** Calls back when another browser tab has changed what is stored under the key. On phones there are no other tabs. */
export const followOtherTabs = (_key: string, _onChange: () => void): void => undefined;

/** A database file, because the usual storage can't read back more than about 2 MB on Android. */
export const keyValueStorage: KeyValueStorage = AsyncStorage;
