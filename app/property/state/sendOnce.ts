import { ApiError, isUncertain } from '@core/api';
import type { Id } from '@core/api/types';
import { call } from '@/store/effects';

// What a resident sends reaches the office once, whatever becomes of the reply: when that gets lost, one that is there
// now and wasn't before is the one that was sent. He may well want two of the same, so the others are looked up first.

/** One that the service has. It is known by its `key`; not every service tells its id. */
export type Kept = { key: string; id?: Id };

/** What nobody answered, and which there were before it, by the forms that sent it. */
const unanswered = new Map<string, { what: string; before: readonly string[] }>();

const keysOf = (all: readonly Kept[]) => all.map(({ key }) => key);

/** A service that can't tell what it has may still take another. One that isn't reached gets nothing. */
async function lookFirst(look: () => Promise<Kept[]>) {
  try {
    return await look();
  } catch (error) {
    if (error instanceof ApiError && error.statusCode) return undefined;
    throw error;
  }
}

/** `look` gives those that are like the sent one. After a change in its form, that is another one. */
export function* sendOnce(
  formId: string,
  sent: object,
  look: () => Promise<Kept[]>,
  send: () => Promise<{ id?: Id }>,
) {
  const what = JSON.stringify(sent);
  const last = unanswered.get(formId);
  const there = yield* call(lookFirst, look);
  const before = last?.what === what ? last.before : there && keysOf(there);
  const findNew = (all: readonly Kept[] = []) => before && all.find(({ key }) => !before.includes(key));

  const arrived = findNew(there);
  if (arrived) return arrived;
  try {
    return yield* call(send);
  } catch (error) {
    if (!before || !isUncertain(error)) throw error;
    unanswered.set(formId, { what, before });
    const late = findNew(yield* call(() => look().catch(() => undefined)));
    if (late) return late;
    throw error;
  }
}
