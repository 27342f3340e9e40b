import AsyncStorage from 'expo-sqlite/kv-store';

export type KeyValueStorage = {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
};

/** A database file, because the usual storage can't read back more than about 2 MB on Android. */
export const keyValueStorage: KeyValueStorage = AsyncStorage;
