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
  /** What the request writes. Edits of one thing are sent one after the other, of different things side by side. */
  thing: string;
  ask: Routine<Answer>;
  /** Stores the record that the answer brings, in place of the change itself. */
  save?: (answer: Answer) => AppAction;
  /**
   * Called when the answer got lost: reads the data from the server and tells whether the change is there. It has to
   * look at the server's answer, since the state on the screen has the change already. Throws when nobody can tell.
   */
  verify: Routine<boolean>;
  /**
   * The message for a refusal. Leave it out for a change that the resident didn't ask for: it then fails silently, and
   * waits for a connection.
   */
  explain?: (error: unknown) => string;
};

/**
 * Tells whether the change was made although its answer got lost. `undefined` when that isn't known yet: the app keeps
 * asking in the background and then shows the truth. A silent change can wait until it is known.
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

/** The resident sees the change for as long as the work takes. */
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
 * Changes something on the server and tells whether it did. The resident sees the change at once (see `createShown`), or
 * only after the server's yes when there is no `change`. It says what then holds ("Ana likes it"), never a difference
 * ("one like more"), so that it can be applied to data that have it already.
 */
export function* edit<Answer>(change: AppAction | undefined, options: EditOptions<Answer>) {
  const sendInTurn = inTurn(options.thing, () => send(change, options));
  return yield* change ? call(showWhile<boolean>, change, sendInTurn) : call(sendInTurn);
}

/** For deletes: what the server no longer has was deleted, perhaps by a request whose answer got lost. */
export const unlessGone = (ask: Routine<unknown>): Routine<void> =>
  function* () {
    try {
      yield* call(ask);
    } catch (error) {
      if (!(error instanceof ApiError && error.statusCode === 404)) throw error;
    }
  };
