import type { SagaIterator } from 'redux-saga';
import { isUncertain, timeAtWork } from '@core/api';
import { log } from '@core/services/logger';
import { call, delay, put, race, type Routine } from '../effects';
import { messageAction } from '../message/actions';
import { retry } from '../retry';
import type { Note, Snapshot } from './actions';

// Finds out what has come to the server since a request was sent or a form was opened.

/** Something that the server has. */
export type ServerItem = {
  /** Missing while the server is still processing it. Then it always counts as new, so that no second one is sent. */
  id?: string;
  date?: string;
  /** It was made automatically, for example by autopay. */
  isAutomatic?: boolean;
  /** What became of a payment. Missing while it is pending. */
  outcome?: 'paid' | 'failed';
  /** In cents, with and without the fee. */
  amounts?: readonly number[];
};

/** Returns everything on the server that could be what was sent. Throws when that can't be read. */
export type Read = Routine<readonly ServerItem[]>;

const DAY_MS = 24 * 60 * 60 * 1000;
const LOOK_AGAIN_MS = 5000;
/** How long the resident waits for the server's list at most. Before a payment it is worth waiting longer. */
const PATIENCE_MS = 5000;
const PATIENCE_TO_PAY_MS = 20_000;

/** `items` is what the server has at this moment, undefined if nobody knows. */
export const takeSnapshot = (items?: readonly ServerItem[]): Snapshot => ({
  ids: items?.flatMap(({ id }) => id ?? []),
  writtenAt: Date.now(),
});

/**
 * What the resident could have seen on the server when the form was opened. If the last request is in doubt, that is
 * what the server had before it. Undefined if an item has no id yet, because it couldn't be told apart from a new one
 * later.
 */
export const takeFormSnapshot = (items?: readonly ServerItem[], inDoubt?: Note): Snapshot | undefined =>
  inDoubt ?? (items?.some(({ id }) => !id) ? undefined : takeSnapshot(items));

const dayOf = ({ date = '' }: ServerItem) => date.slice(0, 10);

/**
 * Whether the item is surely from before the snapshot. Because of time zones, a date without a time may be more than a
 * day too early.
 */
const isOlder = ({ date = '' }: ServerItem, { writtenAt }: Snapshot) =>
  Date.parse(date) < writtenAt - 2 * DAY_MS;

/** The items that the server didn't have yet when the snapshot was taken. */
export function newSince(snapshot: Snapshot, items: readonly ServerItem[] = []) {
  const { ids } = snapshot;
  if (!ids) return items.filter((item) => !isOlder(item, snapshot)); // then only the dates tell
  const isKnown = ({ id }: ServerItem) => !!id && ids.includes(id);
  const [oldest = ''] = items.filter(isKnown).map(dayOf).sort();
  // An older one may have moved up in the list, because a newer one was deleted.
  return items.filter((item) => !isKnown(item) && !(dayOf(item) && dayOf(item) < oldest));
}

/**
 * What has been added since the form was opened and may make sending it a mistake. A failed payment doesn't, nor does
 * one that was paid long before: the phone's list may have been weeks old when the form was opened.
 */
export const othersSince = (opened: Snapshot, items?: readonly ServerItem[]) =>
  newSince(opened, items).filter(
    (item) => !item.outcome || (item.outcome === 'paid' && !isOlder(item, opened)),
  );

/** Whether the item can't be what was sent: it was made automatically, or has another amount. */
function isAnother({ amounts: sent = [] }: Note, { isAutomatic, amounts: listed = [] }: ServerItem): boolean {
  const areKnown = sent.length > 0 && listed.length > 0;
  return !!isAutomatic || (areKnown && !listed.some((amount) => sent.includes(amount)));
}

/** The new items that may be what was sent. */
export const arrivedSince = (note: Note, items?: readonly ServerItem[]) =>
  newSince(note, items).filter((item) => !isAnother(note, item));

/**
 * Whether the note no longer matters: the app has shown the result or, if it knows no items, a day has passed. A note
 * about money always matters.
 */
export const isSettled = (note: Note, known?: readonly ServerItem[]) =>
  !note.isAboutMoney && (known ? arrivedSince(note, known).length > 0 : Date.now() > note.writtenAt + DAY_MS);

/**
 * Reads the server's list, again and again if the connection is poor. Returns `undefined` if that fails or takes too
 * long.
 */
export function* readInTime(read: Read | undefined, isPaying = false) {
  if (!read) return undefined;
  const late = delay(isPaying ? PATIENCE_TO_PAY_MS : PATIENCE_MS);
  return (yield* race({ items: call(readPatiently, read), late })).items;
}

function* readPatiently(read: Read): SagaIterator<readonly ServerItem[] | undefined> {
  try {
    return yield* call(read);
  } catch (error) {
    log('not known what is there', error);
    return isUncertain(error) ? yield* call(retry<readonly ServerItem[]>, read) : undefined; // a refusal would come again
  }
}

/**
 * Returns what has arrived since the note was written. For money, "nothing" is certain only when the request can no
 * longer be running. `waiting` tells the resident why that takes a while.
 */
export function* findArrived(note: Note, read: Read, waiting?: string): SagaIterator<readonly ServerItem[]> {
  while (true) {
    const timeLeft = note.isAboutMoney ? timeAtWork(note.writtenAt) : 0; // the request may arrive during the reading
    const found = arrivedSince(note, yield* call(read));
    if (found.length > 0 || timeLeft === 0) return found;
    const config = { type: 'warning', duration: timeLeft, isAnswer: true, givesWay: true } as const;
    if (waiting) yield* put(messageAction.showMessage(waiting, config));
    yield* delay(Math.min(LOOK_AGAIN_MS, timeLeft));
  }
}
