import type { SagaIterator } from 'redux-saga';
import { isUncertain } from '@core/api';
import { log } from '@core/services/logger';
import { appMessages } from '@/vocabulary/appMessages';
import { call, delay, put, race, type Routine, select, storeNow } from '../effects';
import { type Note, unansweredAction } from './actions';
import { getNotes } from './reducer';

// Sends what must arrive only once, whatever becomes of the answer. A note of what the server has already is written
// before the request leaves, also to the phone's storage: as long as it stands, whatever the server has in addition is
// what was sent.

const DAY_MS = 24 * 60 * 60 * 1000;
/** Without a doubt from before, a slow reading doesn't keep the resident waiting any longer. */
const PATIENCE_MS = 5000;

/** Something that the server has. */
export type Kept = { id: string; date?: string };

type Options<Result> = {
  /** Gives what may be the one that is sent, and fails when nobody can tell. Left out where the service lists none. */
  read?: Routine<readonly Kept[]>;
  send: Routine<Result>;
  /** What the resident could see when the form was opened, taken before the form loads anything. */
  known?: readonly Kept[];
};

export type Sent<Result> =
  | { state: 'done'; result: Result }
  /** An earlier request, or this one whose answer got lost, has arrived. Nothing more was sent. */
  | { state: 'found'; found: readonly Kept[] }
  | {
      state: 'failed';
      error: unknown;
      /** The answer got lost, and nobody could look. */
      mayHaveArrived: boolean;
    }
  /** The same is being sent right now. */
  | { state: 'busy' };

/** What the resident is told when nothing was sent, or when nobody knows. `explain` has the text for a failure. */
export function explainUnsent(
  sent: Extract<Sent<unknown>, { state: 'busy' | 'failed' }>,
  explain: (error: unknown) => string,
): string {
  if (sent.state === 'busy') return appMessages.stillBeingSent;
  return explain(sent.error) + (sent.mayHaveArrived ? '\n\nIt may have arrived all the same.' : '');
}

/**
 * Older ones come into a list with its next pages: they are not new. A date without a time may lie more than a day before
 * its moment, in another time zone.
 */
const newSince = ({ ids, writtenAt }: Note, kept: readonly Kept[]) =>
  kept.filter(({ id, date }) => !ids.includes(id) && !(date && Date.parse(date) < writtenAt - 2 * DAY_MS));

/** Whether the resident has seen what became of it, or can't remember. */
const isOver = (note: Note, known: readonly Kept[] | undefined) =>
  known ? newSince(note, known).length > 0 : Date.now() > note.writtenAt + DAY_MS;

function* readBriefly(read: Options<unknown>['read']) {
  if (!read) return undefined;
  try {
    return (yield* race({ kept: call(read), late: delay(PATIENCE_MS) })).kept;
  } catch (error) {
    log('not known what is there', error);
    return undefined;
  }
}

function* removeNote(name: string) {
  yield* put(unansweredAction.removeNote(name));
  yield* call(storeNow);
}

function* send<Result>(name: string, options: Options<Result>): SagaIterator<Sent<Result>> {
  const { read, known } = options;
  const earlier = (yield* select(getNotes))[name];
  const doubt = earlier && !isOver(earlier, known) ? earlier : undefined;

  let kept: readonly Kept[] | undefined;
  if (doubt && read) {
    try {
      kept = yield* call(read);
    } catch (error) {
      return { state: 'failed', error, mayHaveArrived: true };
    }
    const found = newSince(doubt, kept);
    if (found.length > 0) {
      yield* call(removeNote, name);
      return { state: 'found', found };
    }
  } else kept = (yield* call(readBriefly, read)) ?? [];

  const ids = [...(doubt?.ids ?? []), ...[...kept, ...(known ?? [])].map(({ id }) => id)];
  const note: Note = { ids: [...new Set(ids)], writtenAt: Date.now() };
  yield* put(unansweredAction.writeNote(name, note));
  yield* call(storeNow);
  try {
    const result = yield* call(options.send);
    yield* call(removeNote, name);
    return { state: 'done', result };
  } catch (error) {
    if (!isUncertain(error)) {
      yield* call(removeNote, name);
      return { state: 'failed', error, mayHaveArrived: false };
    }
    const there = yield* call(readBriefly, read);
    const found = newSince(note, there ?? []);
    if (found.length === 0) return { state: 'failed', error, mayHaveArrived: !there };
    yield* call(removeNote, name);
    return { state: 'found', found };
  }
}

const running = new Set<string>();

/**
 * `name` says what the note is about. Where it holds what somebody typed ("visitor Cher "), blanks around it and capitals
 * make no difference.
 */
export function* sendOnce<Result>(name: string, options: Options<Result>): SagaIterator<Sent<Result>> {
  const key = name.trim().toLowerCase();
  if (running.has(key)) return { state: 'busy' };
  running.add(key);
  try {
    return yield* call(send<Result>, key, options);
  } finally {
    running.delete(key);
  }
}
