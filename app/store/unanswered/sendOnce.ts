import type { SagaIterator } from 'redux-saga';
import { isUncertain, PaymentsError } from '@core/api';
import { errorMessage } from '@core/utils/messages';
import { appMessages } from '@/vocabulary/appMessages';
import { call, inBackground, put, type Routine, select, storeNow } from '../effects';
import { answer } from '../message/answer';
import { requireConnection } from '../network/requireConnection';
import { retry } from '../retry';
import { type Note, type Snapshot, unansweredAction } from './actions';
import {
  arrivedSince,
  findOut,
  isForgotten,
  type Kept,
  look,
  newSince,
  type Read,
  takeSnapshot,
} from './look';
import { getNotes } from './reducer';

// Sends what must arrive only once, whatever becomes of the answer. A note of what the server has already is written
// before the request leaves, also to the phone's storage: as long as it stands, whatever the server has in addition is
// what was sent. For what costs money the app goes on looking until it knows, also after a restart.

type Options<Result> = {
  /** Left out where the service lists none. */
  read?: Read;
  send: Routine<Result>;
  /** What the app has read before, for when nobody can look. Who has seen the last one there wants another one. */
  known?: readonly Kept[];
  /** What the resident could know when the form opened. Whatever came since, from wherever, is told in place of sending. */
  opened?: Snapshot;
  /** For what costs money. */
  money?: {
    /** In cents. */
    amount?: number;
    /** Says why somebody has to wait: it is being found out what became of the last one. */
    waiting: string;
    /** Calls `follow`. */
    follow: Routine<void>;
  };
};

type Arrived<Result> =
  | { state: 'done'; result: Result }
  /**
   * Nothing more was sent: an earlier request has arrived, or this one whose answer got lost. `isOther`: it wasn't sent by
   * this app, as far as it knows.
   */
  | { state: 'found'; found: readonly Kept[]; isOther?: boolean };

type NotSent =
  /** When it may have arrived all the same, the error says so. */
  | { state: 'failed'; error: unknown }
  /** The same is being sent right now. */
  | { state: 'busy' };

export type Sent<Result> = Arrived<Result> | NotSent;

/** Nobody can tell whether it has arrived. The note stands. */
class Doubt extends Error {
  constructor(error: unknown) {
    super(`${errorMessage(error)}\n\nIt may have arrived all the same.`);
  }
}

/** Fails with a `Doubt`, or with the reason why it wasn't sent. */
function* send<Result>(name: string, options: Options<Result>): SagaIterator<Arrived<Result>> {
  const { read, known, opened, money } = options;
  const earlier = (yield* select(getNotes))[name];
  const doubt = earlier && !isForgotten(earlier, known) ? earlier : undefined;
  try {
    yield* requireConnection();
    const found = doubt && read ? yield* call(findOut, doubt, read, money?.waiting) : [];
    if (found.length > 0) return { state: 'found', found };
  } catch (error) {
    throw doubt ? new Doubt(error) : error;
  }

  const before = (yield* call(look, read, !!money)) ?? known;
  const others = opened ? newSince(opened, before) : [];
  if (others.length > 0) return { state: 'found', found: others, isOther: true };

  const note: Note = { ...takeSnapshot(before), isAboutMoney: !!money, amount: money?.amount };
  yield* put(unansweredAction.writeNote(name, note));
  yield* call(storeNow);
  try {
    return { state: 'done', result: yield* call(options.send) };
  } catch (error) {
    if (!isUncertain(error)) throw error;
    const there = yield* call(look, read, !!money);
    const found = arrivedSince(note, there);
    if (found.length > 0) return { state: 'found', found };
    // Once the service has answered, whatever it says, the request isn't at work any more.
    const isSure = there && (!money || error instanceof PaymentsError);
    throw isSure ? error : new Doubt(error);
  }
}

function* removeNote(name: string) {
  yield* put(unansweredAction.removeNote(name));
  yield* call(storeNow);
}

const running = new Set<string>();

/** `name` says what is sent: while one of this name is in doubt, no other is. */
export function* sendOnce<Result>(name: string, options: Options<Result>): SagaIterator<Sent<Result>> {
  if (running.has(name)) return { state: 'busy' };
  running.add(name);
  try {
    const sent = yield* call(send<Result>, name, options);
    yield* call(removeNote, name);
    return sent;
  } catch (error) {
    if (!(error instanceof Doubt)) yield* call(removeNote, name);
    else if (options.money) yield* inBackground(options.money.follow);
    return { state: 'failed', error };
  } finally {
    running.delete(name);
  }
}

/**
 * For a press: when it can't be sent, the resident is told why, also if the form was left meanwhile, and there is no result.
 * `explain` has the text for a failure.
 */
export function* sendOrExplain<Result>(
  name: string,
  { explain, ...options }: Options<Result> & { explain: (error: unknown) => string },
): SagaIterator<Arrived<Result> | undefined> {
  const sent = yield* call(sendOnce<Result>, name, options);
  if (sent.state === 'done' || sent.state === 'found') return sent;
  yield* answer(sent.state === 'busy' ? appMessages.stillBeingSent : explain(sent.error));
  return undefined;
}

/**
 * Finds out what became of something that costs money and got no answer, in this run of the app or an earlier one. `tell`
 * gets what has arrived, which may be nothing. The next press takes over.
 */
export function* follow(
  name: string,
  read: Read,
  tell: (found: readonly Kept[]) => SagaIterator,
): SagaIterator {
  const note = (yield* select(getNotes))[name];
  if (!note) return;
  const found = yield* call(retry<readonly Kept[]>, () => findOut(note, read));
  if (running.has(name) || (yield* select(getNotes))[name]?.writtenAt !== note.writtenAt) return;
  yield* call(removeNote, name);
  yield* call(tell, found);
}
