import { followOtherTabs as follow, keyValueStorage, type KeyValueStorage } from './keyValueStorage';

const own = (key: string) => `protected:${key}`;

export const followOtherTabs: typeof follow = (key, onChange) => follow(own(key), onChange);

/** Browsers have no protected storage. The credentials are only kept apart from everything else. */
export const secureStorage: KeyValueStorage = {
  getItem: (key) => keyValueStorage.getItem(own(key)),
  setItem: (key, value) => keyValueStorage.setItem(own(key), value),
  removeItem: (key) => keyValueStorage.removeItem(own(key)),
};
