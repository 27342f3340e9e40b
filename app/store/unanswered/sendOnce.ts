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
  findArrived,
  othersSince,
  isSettled,
  type ServerItem,
  readInTime,
  type Read,
  takeSnapshot,
} from './arrived';
import { getNotes } from './reducer';

// Sends something exactly once, even if its answer gets lost. Before the request, a note of what the server already has
// is stored on the phone. As long as the note exists, anything new on the server counts as what was sent. If it costs
// money, the app keeps asking until it knows the result, also after a restart.

type Options<Result> = {
  /** Reads the server's list. Left out if the service has none. */
  read?: Read;
  send: Routine<Result>;
  /**
   * What the app read last, in case the server can't be asked. If the result of the last request is in it, the resident
   * has seen that and wants to send another one.
   */
  known?: readonly ServerItem[];
  /**
   * What the server had when the form was opened. If something was added since, on any device, the resident is told and
   * nothing is sent.
   */
  opened?: Snapshot;
  /** Set for payments and purchases. */
  money?: {
    /** In cents, with and without the fee, because the service may list either. */
    amounts?: readonly number[];
    /** Tells the resident to wait while the app finds out what happened to the last one. */
    waiting: string;
    /** Has to call `follow`, which finds out the result if it is still in doubt after the press. */
    follow: Routine<void>;
  };
};

type Arrived<Result> =
  | { state: 'done'; result: Result }
  /**
   * The server has it already, from an earlier request or from this one, whose answer got lost. `isOther`: as far as
   * this app knows, it came from another device.
   */
  | { state: 'found'; found: readonly ServerItem[]; isOther?: boolean };

type NotSent =
  /** If the request may have arrived anyway, the error says so. */
  | { state: 'failed'; error: unknown }
  /** The same is being sent right now. */
  | { state: 'busy' };

export type Sent<Result> = Arrived<Result> | NotSent;

/** Nobody knows whether the request has arrived. The note is kept. */
class Doubt extends Error {
  constructor(error: unknown) {
    super(`${errorMessage(error)}\n\nIt may have gone through anyway. Please check before you try again.`);
  }
}

/** Returns what has arrived if the answer to the last request got lost. */
function* findEarlier<Result>(
  name: string,
  { read, known, money }: Options<Result>,
): SagaIterator<readonly ServerItem[]> {
  const note = (yield* select(getNotes))[name];
  const isInDoubt = note && !isSettled(note, known);
  try {
    yield* requireConnection();
    return isInDoubt && read ? yield* call(findArrived, note, read, money?.waiting) : [];
  } catch (error) {
    throw isInDoubt ? new Doubt(error) : error;
  }
}

/** Returns what has arrived of a request that failed. If nothing has, it fails with the reason, or with a `Doubt`. */
function* findSent(error: unknown, note: Note, read?: Read): SagaIterator<readonly ServerItem[]> {
  if (!isUncertain(error)) throw error;
  const items = yield* call(readInTime, read, note.isAboutMoney);
  const found = arrivedSince(note, items);
  if (found.length > 0) return found;
  // Once the service has answered, whatever it says, the request isn't at work any more.
  const isSure = items && (!note.isAboutMoney || error instanceof PaymentsError);
  throw isSure ? error : new Doubt(error);
}

/** Fails with a `Doubt`, or with the reason why it wasn't sent. */
function* send<Result>(name: string, options: Options<Result>): SagaIterator<Arrived<Result>> {
  const { read, known, opened, money } = options;
  const earlier = yield* call(findEarlier<Result>, name, options);
  if (earlier.length > 0) return { state: 'found', found: earlier };

  const items = (yield* call(readInTime, read, !!money)) ?? known;
  const others = opened ? othersSince(opened, items) : [];
  if (others.length > 0) return { state: 'found', found: others, isOther: true };

  const note: Note = { ...takeSnapshot(items), isAboutMoney: !!money, amounts: money?.amounts };
  yield* put(unansweredAction.writeNote(name, note));
  yield* call(storeNow);
  try {
    return { state: 'done', result: yield* call(options.send) };
  } catch (error) {
    return { state: 'found', found: yield* call(findSent, error, note, read) };
  }
}

function* removeNote(name: string) {
  yield* put(unansweredAction.removeNote(name));
  yield* call(storeNow);
}

const running = new Set<string>();

/** `name` identifies what is sent. While the result of a request is in doubt, no other with the same name is sent. */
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
 * Runs `sendOnce` for a press. If that fails, it shows the reason, even if the resident has left the form, and returns
 * nothing. `explain` returns the text for a failure.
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
 * Finds out what happened to a request without an answer, in this run of the app or an earlier one. `tell` gets what has
 * arrived. For a payment or purchase that may be nothing; about anything else the app then says nothing, since it may
 * still arrive. If the resident presses again first, that press finds it out instead.
 */
export function* follow(
  name: string,
  read: Read,
  tell: (found: readonly ServerItem[]) => SagaIterator,
): SagaIterator {
  const note = (yield* select(getNotes))[name];
  if (!note) return;
  const found = yield* call(retry<readonly ServerItem[]>, () => findArrived(note, read));
  if (running.has(name) || (yield* select(getNotes))[name]?.writtenAt !== note.writtenAt) return;
  if (found.length === 0 && !note.isAboutMoney) return;
  yield* call(removeNote, name);
  yield* call(tell, found);
}
