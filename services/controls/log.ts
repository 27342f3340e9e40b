import type { Part } from '../http/body';

/** A request as it arrived, or a message of the device socket: its topic is the path, its event the operation. */
export type Entry = {
  n: number;
  at: number;
  service: string;
  method: string;
  /** As the app sent it, still encoded. */
  path: string;
  query: Record<string, string>;
  headers: Record<string, unknown>;
  body?: unknown;
  parts?: Part[];
  /** The root field of a payments query. */
  operation?: string;
  variables?: unknown;
  /** The status of the reply, once there is one. */
  status?: number;
};

/** Everything that the services were sent since the last reset, for the checks to read. */
export function createLog() {
  let entries: Entry[] = [];
  return {
    add(given: Omit<Entry, 'n' | 'at'>): Entry {
      const entry = { n: entries.length + 1, at: Date.now(), ...given };
      entries.push(entry);
      return entry;
    },
    all: () => entries,
    clear() {
      entries = [];
    },
  };
}
export type Log = ReturnType<typeof createLog>;
