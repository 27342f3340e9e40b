import type { SagaIterator } from 'redux-saga';
import { timeAtWork } from '@core/api';
import { log } from '@core/services/logger';
import { call, delay, put, race, type Routine } from '../effects';
import { messageAction } from '../message/actions';
import type { Note, Snapshot } from './actions';

// Tells what has come since something was sent, or since a form was opened.

/** Something that the server has. */
export type Kept = {
  /** Absent while it is still being made: then it counts as new each time, so that none is sent beside it. */
  id?: string;
  date?: string;
  /** It came by itself, as an autopay's payment does. */
  isAutomatic?: boolean;
  /** In cents. */
  amount?: number;
};

/** Gives what may be the one that is sent, and fails when nobody can tell. */
export type Read = Routine<readonly Kept[]>;

const DAY_MS = 24 * 60 * 60 * 1000;
const LOOK_AGAIN_MS = 5000;
/** So long a slow reading may keep the resident waiting when nothing is in doubt, and longer when a payment is to leave. */
const PATIENCE_MS = 5000;
const PATIENCE_TO_PAY_MS = 20_000;

const idsOf = (kept: readonly Kept[] = []): string[] => kept.flatMap(({ id }) => id ?? []);

/** `known` is what the server has at this moment. */
export function takeSnapshot(known?: readonly Kept[]): Snapshot {
  const newest = Math.max(0, ...(known ?? []).map(({ date = '' }) => Date.parse(date) || 0));
  const writtenAt = Date.now();
  return { ids: idsOf(known), writtenAt, since: Math.min(newest || writtenAt, writtenAt) };
}

/**
 * Older ones come into a list with its next pages: they are not new. The phone's clock may be days ahead, so the server's own
 * dates are compared where there are any. One without a time may lie more than a day before its moment, in another time zone.
 */
export const newSince = ({ ids, writtenAt, since = writtenAt }: Snapshot, kept: readonly Kept[] = []) =>
  kept.filter(
    ({ id, date }) => !(id && ids.includes(id)) && !(date && Date.parse(date) < since - 2 * DAY_MS),
  );

/**
 * What the resident can know when a form opens. Undefined while something is being made that has no id yet: later it
 * couldn't be told from what is new.
 */
export const toSnapshot = (known: readonly Kept[] = []): Snapshot | undefined =>
  known.every(({ id }) => id) ? takeSnapshot(known) : undefined;

/** It can't be the one that was sent. */
const isAnother = (note: Note, { isAutomatic, amount }: Kept) =>
  !!isAutomatic || (amount !== undefined && note.amount !== undefined && amount !== note.amount);

/** What may be the one that was sent. */
export const arrivedSince = (note: Note, kept?: readonly Kept[]) =>
  newSince(note, kept).filter((one) => !isAnother(note, one));

/** The resident has seen that it arrived, or can't remember it. What costs money is always found out. */
export const isForgotten = (note: Note, known?: readonly Kept[]) =>
  !note.isAboutMoney && (known ? arrivedSince(note, known).length > 0 : Date.now() > note.writtenAt + DAY_MS);

/** Gives `undefined` when nobody can tell in time. */
export function* look(read: Read | undefined, isPaying = false) {
  if (!read) return undefined;
  const late = delay(isPaying ? PATIENCE_TO_PAY_MS : PATIENCE_MS);
  try {
    return (yield* race({ kept: call(read), late })).kept;
  } catch (error) {
    log('not known what is there', error);
    return undefined;
  }
}

/**
 * Gives what has arrived. Where it is about money, "nothing" counts only once the request can't be at work any more.
 * `waiting` says why somebody has to wait for that.
 */
export function* findOut(note: Note, read: Read, waiting?: string): SagaIterator<readonly Kept[]> {
  while (true) {
    const timeLeft = note.isAboutMoney ? timeAtWork(note.writtenAt) : 0; // it may arrive during a slow reading
    const found = arrivedSince(note, yield* call(read));
    if (found.length > 0 || timeLeft === 0) return found;
    const config = { type: 'warning', duration: timeLeft, isAnswer: true, givesWay: true } as const;
    if (waiting) yield* put(messageAction.showMessage(waiting, config));
    yield* delay(Math.min(LOOK_AGAIN_MS, timeLeft));
  }
}
