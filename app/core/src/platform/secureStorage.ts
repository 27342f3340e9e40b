import * as SecureStore from 'expo-secure-store';
import type { KeyValueStorage } from './keyValueStorage';

export { followOtherTabs } from './keyValueStorage';

// The phone's protected storage refuses values over 2 kB, so a value is stored in parts. Its own key says which parts
// are valid: "<number of the writing>:<number of parts>". If writing is interrupted, the old value stays complete.
const PART_LENGTH = 2000;

// Readable while the phone is locked, since a push message may start the app then; never part of a backup.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

type Entry = { writing: number; count: number };

async function readEntry(key: string): Promise<Entry | undefined> {
  const text = await SecureStore.getItemAsync(key, options);
  const [writing, count] = (text ?? '').split(':').map(Number);
  return writing && count !== undefined ? { writing, count } : undefined;
}

const partKeys = (key: string, { writing, count }: Entry) =>
  Array.from({ length: count }, (_, part) => `${key}.${writing}.${part}`);

async function removeParts(key: string, entry: Entry | undefined): Promise<void> {
  if (entry)
    await Promise.all(partKeys(key, entry).map((part) => SecureStore.deleteItemAsync(part, options)));
}

async function read(key: string): Promise<string | null> {
  const entry = await readEntry(key);
  if (!entry) return null;
  const parts = await Promise.all(
    partKeys(key, entry).map((part) => SecureStore.getItemAsync(part, options)),
  );
  return parts.includes(null) ? null : decodeURIComponent(parts.join(''));
}

async function write(key: string, value: string): Promise<void> {
  const former = await readEntry(key);
  const text = encodeURIComponent(value); // all characters now have one byte, so that it can be cut anywhere
  const entry = { writing: (former?.writing ?? 0) + 1, count: Math.ceil(text.length / PART_LENGTH) };
  await Promise.all(
    partKeys(key, entry).map((part, n) =>
      SecureStore.setItemAsync(part, text.slice(n * PART_LENGTH, (n + 1) * PART_LENGTH), options),
    ),
  );
  await SecureStore.setItemAsync(key, `${entry.writing}:${entry.count}`, options);
  await removeParts(key, former);
}

async function remove(key: string): Promise<void> {
  const former = await readEntry(key);
  await SecureStore.deleteItemAsync(key, options);
  await removeParts(key, former);
}

let last: Promise<unknown> = Promise.resolve();
/** Runs one operation at a time, so that two writings never mix. */
function inTurn<T>(operation: () => Promise<T>): Promise<T> {
  const next = last.then(operation, operation);
  last = next.catch(() => undefined);
  return next;
}

/** For tokens and other credentials. Keys consist of letters, digits, ".", "-" and "_". */
export const secureStorage: KeyValueStorage = {
  getItem: (key) => inTurn(() => read(key)),
  setItem: (key, value) => inTurn(() => write(key, value)),
  removeItem: (key) => inTurn(() => remove(key)),
};
