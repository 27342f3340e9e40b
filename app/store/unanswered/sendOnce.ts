import type { SagaIterator } from 'redux-saga';
import { isUncertain, PaymentsError, timeAtWork } from '@core/api';
import { log } from '@core/services/logger';
import { errorMessage } from '@core/utils/messages';
import { appMessages } from '@/vocabulary/appMessages';
import { call, delay, inBackground, put, race, type Routine, select, storeNow } from '../effects';
import { messageAction } from '../message/actions';
import { requireConnection } from '../network/requireConnection';
import { retry } from '../retry';
import { type Note, type Snapshot, unansweredAction } from './actions';
import { getNotes } from './reducer';

// Sends what must arrive only once, whatever becomes of the answer. A note of what the server has already is written
// before the request leaves, also to the phone's storage: as long as it stands, whatever the server has in addition is
// what was sent. For what costs money the app goes on looking until it knows, also after a restart.

const DAY_MS = 24 * 60 * 60 * 1000;
/** So long a slow reading may keep the resident waiting when nothing is in doubt. */
const PATIENCE_MS = 5000;
const PATIENCE_FOR_MONEY_MS = 20_000;
const LOOK_AGAIN_MS = 5000;

/** Something that the server has. */
export type Kept = {
  /** Absent while it is still being made: then it counts as new each time, so that none is sent beside it. */
  id?: string;
  date?: string;
  /** It came by itself, as an autopay's payment does: it can't be what somebody has sent. */
  isAutomatic?: boolean;
};
type Read = Routine<readonly Kept[]>;

type Options<Result> = {
  /** Gives what may be the one that is sent, and fails when nobody can tell. Left out where the service lists none. */
  read?: Read;
  send: Routine<Result>;
  /** What the app has read of it before. */
  known?: readonly Kept[];
  /** For what costs money. */
  money?: {
    /** What was there when the form had loaded. Whatever came since, from wherever, is told in place of sending. */
    opened?: Snapshot;
    /** Says why somebody has to wait: it is being found out what became of the last one. */
    waiting: string;
    /** Calls `follow`. */
    follow: Routine<void>;
  };
};

type Arrived<Result> =
  | { state: 'done'; result: Result }
  /**
   * Nothing more was sent: an earlier request has arrived, or this one whose answer got lost. `whileOpen`: it came while
   * the form was open, perhaps from another device.
   */
  | { state: 'found'; found: readonly Kept[]; whileOpen?: boolean };

type NotSent =
  /** When it may have arrived all the same, the error says so. */
  | { state: 'failed'; error: unknown }
  /** The same is being sent right now. */
  | { state: 'busy' };

export type Sent<Result> = Arrived<Result> | NotSent;

/** `explain` has the text for a failure. */
export const explainUnsent = (sent: NotSent, explain: (error: unknown) => string): string =>
  sent.state === 'busy' ? appMessages.stillBeingSent : explain(sent.error);

/** Nobody can tell whether it has arrived. The note stands. */
class Doubt extends Error {
  constructor(error: unknown) {
    super(`${errorMessage(error)}\n\nIt may have arrived all the same.`);
  }
}

const idsOf = (kept: readonly Kept[] = []) => kept.flatMap(({ id }) => id ?? []);

/**
 * Older ones come into a list with its next pages: they are not new. A date without a time may lie more than a day before
 * its moment, in another time zone.
 */
const newSince = ({ ids, writtenAt }: Snapshot, kept: readonly Kept[]) =>
  kept.filter(
    ({ id, date }) => !(id && ids.includes(id)) && !(date && Date.parse(date) < writtenAt - 2 * DAY_MS),
  );

const arrivedSince = (note: Note, kept: readonly Kept[]) =>
  newSince(note, kept).filter(({ isAutomatic }) => !isAutomatic);

/** Whether the resident has seen what became of it, or can't remember. */
const isForgotten = (note: Note, known?: readonly Kept[]) =>
  !note.isAboutMoney && (known ? arrivedSince(note, known).length > 0 : Date.now() > note.writtenAt + DAY_MS);

/** How long somebody has to wait for the end of the request. */
const getTimeAtWork = ({ writtenAt, isAboutMoney }: Note) => (isAboutMoney ? timeAtWork(writtenAt) : 0);

/** Gives what has arrived. "Nothing" counts only once the request can't be at work any more. */
function* findOut(note: Note, read: Read, waiting?: string): SagaIterator<readonly Kept[]> {
  while (true) {
    const isAtWork = getTimeAtWork(note) > 0;
    const found = arrivedSince(note, yield* call(read));
    if (found.length > 0 || !isAtWork) return found;
    const duration = getTimeAtWork(note);
    const config = { type: 'warning', duration, isAnswer: true, givesWay: true } as const;
    if (waiting) yield* put(messageAction.showMessage(waiting, config));
    yield* delay(Math.min(LOOK_AGAIN_MS, duration));
  }
}

/** Gives `undefined` when nobody can tell. */
function* look(read: Read | undefined, patience: number) {
  if (!read) return undefined;
  try {
    return (yield* race({ kept: call(read), late: delay(patience) })).kept;
  } catch (error) {
    log('not known what is there', error);
    return undefined;
  }
}

/**
 * What there is when a form has loaded, but for what comes of an earlier request without an answer. Undefined when it can't
 * be read, or while something is being made that has no id yet: later it couldn't be told from what is new.
 */
export function* takeSnapshot(
  name: string,
  read: Read,
  known?: readonly Kept[],
): SagaIterator<Snapshot | undefined> {
  const doubt = (yield* select(getNotes))[name];
  if (doubt) return doubt;
  const kept = (yield* call(look, read, PATIENCE_FOR_MONEY_MS)) ?? known;
  return kept?.every(({ id }) => id) ? { ids: idsOf(kept), writtenAt: Date.now() } : undefined;
}

/** Fails with a `Doubt`, or with the reason why it wasn't sent. */
function* send<Result>(name: string, options: Options<Result>): SagaIterator<Arrived<Result>> {
  const { read, known, money } = options;
  const earlier = (yield* select(getNotes))[name];
  const doubt = earlier && !isForgotten(earlier, known) ? earlier : undefined;
  try {
    yield* requireConnection();
    const found = doubt && read ? yield* call(findOut, doubt, read, money?.waiting) : [];
    if (found.length > 0) return { state: 'found', found };
  } catch (error) {
    throw doubt ? new Doubt(error) : error;
  }

  const patience = money ? PATIENCE_FOR_MONEY_MS : PATIENCE_MS;
  const kept = yield* call(look, read, patience);
  const others = money?.opened ? newSince(money.opened, kept ?? known ?? []) : [];
  if (others.length > 0) return { state: 'found', found: others, whileOpen: true };

  const ids = [...(doubt?.ids ?? []), ...(money?.opened?.ids ?? []), ...idsOf(known), ...idsOf(kept)];
  const note: Note = { ids: [...new Set(ids)], writtenAt: Date.now(), isAboutMoney: !!money };
  yield* put(unansweredAction.writeNote(name, note));
  yield* call(storeNow);
  try {
    return { state: 'done', result: yield* call(options.send) };
  } catch (error) {
    if (!isUncertain(error)) throw error;
    const there = yield* call(look, read, patience);
    const found = arrivedSince(note, there ?? []);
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

/**
 * `name` says what the note is about. Where it holds what somebody typed ("visitor Cher "), blanks around it and capitals
 * make no difference.
 */
export function* sendOnce<Result>(name: string, options: Options<Result>): SagaIterator<Sent<Result>> {
  const key = name.trim().toLowerCase();
  if (running.has(key)) return { state: 'busy' };
  running.add(key);
  try {
    const sent = yield* call(send<Result>, key, options);
    yield* call(removeNote, key);
    return sent;
  } catch (error) {
    if (!(error instanceof Doubt)) yield* call(removeNote, key);
    else if (options.money) yield* inBackground(options.money.follow);
    return { state: 'failed', error };
  } finally {
    running.delete(key);
  }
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
  if (running.has(name) || (yield* select(getNotes))[name] !== note) return;
  yield* call(removeNote, name);
  yield* call(tell, found);
}
