import { AppState } from 'react-native';
import type { Action, Reducer } from 'redux';
import { createTransform, persistReducer } from 'redux-persist';
import type { KeyValueStorage } from '../platform/keyValueStorage';
import { createLoggerWithTag } from '../services/logger';
import { notStored } from '../services/signals';
import { object } from '../utils/object';

const log = createLoggerWithTag('Persistence');

const AGAIN_MS = 5000;
const READ_AGAIN_MS = 500;
const MOST_FAILURES = 20;

/**
 * Repeats a failed write until it succeeds or a newer one follows. `setItem` resolves after the first attempt. The
 * resident is warned only if the second one fails too, because the phone may just have been busy.
 */
function withRetry(storage: KeyValueStorage): KeyValueStorage {
  let latest = 0;
  return {
    /**
     * Until an iPhone is unlocked for the first time after a restart, nothing can be read, but a push message may start
     * the app. An empty state would then replace what is stored. Only failures in the resident's sight count: a broken
     * file must not keep them waiting for ever.
     */
    async getItem(key) {
      let failures = 0;
      while (true) {
        try {
          return await storage.getItem(key);
        } catch (error) {
          log('failed to read', key, error);
          if (AppState.currentState === 'active' && ++failures === MOST_FAILURES) throw error;
          await new Promise((goOn) => setTimeout(goOn, READ_AGAIN_MS));
        }
      }
    },
    removeItem: (key) => storage.removeItem(key),
    async setItem(key, value) {
      const writing = ++latest;
      async function write(isAgain: boolean): Promise<void> {
        try {
          await storage.setItem(key, value);
        } catch (error) {
          log('failed to store', key, error);
          if (isAgain) notStored.tell();
          setTimeout(() => writing === latest && write(true), AGAIN_MS);
        }
      }
      await write(false);
    },
  };
}

export type PersistConfig<S> = {
  /** The record's key in the storage. */
  key: string;
  storage: KeyValueStorage;
  /** The entries that come back after a restart. Everything else starts afresh. */
  keep: readonly (keyof S & string)[];
  /** Fields of an entry that are not stored, at any depth. */
  leaveOut?: { readonly [K in keyof S]?: readonly string[] };
  /** Returns the part of an entry that is stored if the whole may become long. */
  shorten?: { readonly [K in keyof S]?: (value: S[K]) => S[K] };
  version?: number;
  /** Migrates what was read. A record without a version has version -1. */
  restore?: (stored: Partial<S>, version: number) => Promise<Partial<S>>;
  /** Milliseconds between two writings. */
  throttle?: number;
};

const without = (fields: readonly string[] | undefined, value: unknown): unknown =>
  fields && value !== undefined
    ? JSON.parse(JSON.stringify(value, (name, field) => (fields.includes(name) ? undefined : field)))
    : value;

/**
 * Fields that the stored record lacks keep their initial value. So do fields whose stored value is of another kind (a
 * record in place of a list): it would make every start of the app fail.
 */
export function merge<T>(current: T, stored: unknown): T {
  if (Array.isArray(current)) return Array.isArray(stored) ? (stored as T) : current;
  if (!object.isRecord(current)) return stored as T;
  if (!object.isRecord(stored)) return current;
  const merged: Record<string, unknown> = { ...current };
  for (const [name, value] of Object.entries(stored)) merged[name] = merge(current[name], value);
  return merged as T;
}

/**
 * Writes the chosen entries of a reducer's state after every change and reads them back at the next start.
 * `withReset` has to be applied first: a reset from outside would remove the `_persist` mark, and writing would stop.
 */
export function withPersist<S extends object>(config: PersistConfig<S>) {
  const { key, storage, keep, leaveOut, shorten, version, throttle } = config;
  const { restore = async (stored) => stored } = config;
  const toStored = <K extends keyof S>(value: S[K], entry: K) =>
    without(leaveOut?.[entry], shorten?.[entry]?.(value) ?? value);
  return <A extends Action>(reducer: Reducer<S, A>): Reducer<S, A> => {
    const persisted = persistReducer<S, A>(
      {
        key,
        keyPrefix: '',
        storage: withRetry(storage),
        version,
        throttle,
        whitelist: [...keep],
        timeout: 0, // no time limit, because a slow phone must not lose its sign-in
        transforms: [createTransform(toStored, null)],
        async migrate(read) {
          if (!read) return undefined;
          const stored = read as typeof read & Partial<S>;
          return { ...stored, ...(await restore(stored, stored._persist?.version ?? -1)) };
        },
        stateReconciler(stored: Partial<S>, _before, state) {
          const kept = keep.filter((entry) => entry in stored);
          return {
            ...state,
            ...Object.fromEntries(kept.map((entry) => [entry, merge(state[entry], stored[entry])])),
          };
        },
      },
      reducer,
    );
    return persisted as Reducer<S, A>;
  };
}
