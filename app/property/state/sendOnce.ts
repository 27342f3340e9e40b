import { ApiError, isUncertain } from '@core/api';
import type { Id } from '@core/api/types';
import { call, put, select } from '@/store/effects';
import { unansweredAction } from './actions';
import { unansweredSelector } from './selectors';

// What a resident sends arrives once, whatever becomes of the reply: when that gets lost, one that is there now and
// wasn't before is the one that was sent. He may well want two of the same, so the others are looked up first.

/** One that the service has. It is known by its `key`; not every service tells its id. */
export type Kept = { key: string; id?: Id };

/** A service that can't tell what it has may still take another. One that isn't reached gets nothing. */
async function lookFirst(look: () => Promise<Kept[]>) {
  try {
    return await look();
  } catch (error) {
    if (error instanceof ApiError && error.statusCode) return undefined;
    throw error;
  }
}

/**
 * Fails when it wasn't taken, or when nobody knows. `sent` tells it from others: the next press with the same is about the
 * same. `look` gives those that are like it.
 */
export function* sendOnce(sent: object, look: () => Promise<Kept[]>, send: () => Promise<{ id?: Id }>) {
  const name = JSON.stringify(sent);
  const known = yield* select(unansweredSelector.getBefore(name));
  const there = yield* call(known ? look : () => lookFirst(look));
  const before = known ?? there?.map(({ key }) => key);
  const findNew = (all: readonly Kept[] = []) => before && all.find(({ key }) => !before.includes(key));

  let made: { id?: Id } | undefined = findNew(there);
  try {
    made ??= yield* call(send);
  } catch (error) {
    if (!before || !isUncertain(error)) throw error;
    yield* put(unansweredAction.noteUnanswered(name, before));
    made = findNew(yield* call(() => look().catch(() => undefined)));
    if (!made) throw error;
  }
  yield* put(unansweredAction.noteUnanswered(name));
  return made;
}
