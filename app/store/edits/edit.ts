import { ApiError, isUncertain } from '@core/api';
import { log } from '@core/services/logger';
import { id as ids } from '@core/utils/id';
import { appMessages } from '@/vocabulary/appMessages';
import { call, inBackground, put, type Routine } from '../effects';
import { inTurn } from '../inTurn';
import { answer } from '../message/answer';
import { requireConnection, waitForConnection } from '../network/requireConnection';
import { retry } from '../retry';
import type { AppAction } from '../state';
import { editsAction } from './actions';

export type EditOptions<Answer = unknown> = {
  /** What the request changes. Edits of the same thing are sent one by one, those of different things in parallel. */
  thing: string;
  ask: Routine<Answer>;
  /** Returns the action that stores the server's answer. It is dispatched in place of `change`. */
  save?: (answer: Answer) => AppAction;
  /**
   * Called when the answer got lost: reads the data again and returns whether the change is there. It has to look at
   * the server's answer, since the state on the screen has the change already. Throws if that can't be read.
   */
  verify: Routine<boolean>;
  /**
   * The message for a refusal. Leave it out for a change that the resident didn't ask for: it then fails silently, and
   * waits for a connection.
   */
  explain?: (error: unknown) => string;
};

/**
 * Returns whether the change was made although its answer got lost, or `undefined` if that isn't known yet: the app
 * then keeps asking in the background and shows the result. For a silent change it waits until that is known.
 */
function* isChangeThere({ verify, explain }: Pick<EditOptions, 'verify' | 'explain'>) {
  try {
    return yield* call(verify);
  } catch {
    if (!explain) return yield* call(retry<boolean>, verify);
    yield* inBackground(retry<boolean>, verify);
    return undefined;
  }
}

function* send<Answer>(change: AppAction | undefined, { ask, save, verify, explain }: EditOptions<Answer>) {
  let confirmed = change;
  try {
    yield* call(explain ? requireConnection : waitForConnection);
    const received = yield* call(ask);
    if (save) confirmed = save(received);
  } catch (error) {
    log('edit not confirmed', change?.type, error);
    const isThere = isUncertain(error) && (yield* call(isChangeThere, { verify, explain }));
    if (!isThere) {
      if (explain) yield* answer(isThere === undefined ? appMessages.mayHaveBeenDone : explain(error));
      return false;
    }
  }
  if (confirmed) yield* put(confirmed);
  return true;
}

/** Shows the change to the resident while `work` is running. */
export function* showWhile<Result>(change: AppAction, work: Routine<Result>) {
  const id = ids.generateId();
  yield* put(editsAction.showEdit({ id, change }));
  try {
    return yield* call(work);
  } finally {
    yield* put(editsAction.dropEdit(id));
  }
}

/**
 * Changes something on the server and returns whether that worked. The resident sees `change` at once (see
 * `createShown`). Without it, they see the result once the server has confirmed it. `change` states the result ("Ana
 * likes it") and not a difference ("one more like"), so that it does no harm to data that have it already.
 */
export function* edit<Answer>(change: AppAction | undefined, options: EditOptions<Answer>) {
  const sendInTurn = inTurn(options.thing, () => send(change, options));
  return yield* change ? call(showWhile<boolean>, change, sendInTurn) : call(sendInTurn);
}

/** For deletes: a 404 counts as success, because an earlier request whose answer got lost may have deleted it. */
export const unlessGone = (ask: Routine<unknown>): Routine<void> =>
  function* () {
    try {
      yield* call(ask);
    } catch (error) {
      if (!(error instanceof ApiError && error.statusCode === 404)) throw error;
    }
  };
