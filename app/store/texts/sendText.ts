import { ApiError, isUncertain, timeAtWork } from '@core/api';
import { log } from '@core/services/logger';
import { showWhile } from '../edits/edit';
import { call, put, type Routine, select, storeNow } from '../effects';
import { inTurn } from '../inTurn';
import { answer } from '../message/answer';
import { requireConnection } from '../network/requireConnection';
import { retry } from '../retry';
import { type SentText, textsAction } from './actions';
import { textsSelector } from './selectors';

// What somebody wrote waits on the phone until the server has answered, however long that takes: without a connection,
// when an answer got lost, and when the app ends. What is written in one field arrives in order, and each text once.

export type Delivery = {
  /** Sends the text. When this fails with an `ApiError` it may have left the phone, with another error it never did. */
  ask: Routine<unknown>;
  /** Reads the conversation or the post again, and returns whether the text is in it. */
  verify: Routine<boolean>;
  /** Returns a message about a refusal. Without it, the text only goes back into its field. */
  explain?: (error: unknown) => string;
};

/** Returns whether the server has accepted the text. Fails while that isn't known. */
function* tryToSend(id: string, { ask, verify, explain }: Delivery) {
  yield* call(requireConnection);
  const { leftAt } = (yield* select(textsSelector.getSentText, id)) ?? {};
  if (leftAt !== undefined) {
    const isAtWork = timeAtWork(leftAt) > 0; // checked before `verify`, which may take a while
    if (yield* call(verify)) return true;
    if (isAtWork) throw new Error('The last request may still be at work');
  }
  yield* put(textsAction.markSentText(id, { leftAt: Date.now() }));
  yield* call(storeNow); // if the app ends now, its next run has to know
  try {
    yield* call(ask);
    return true;
  } catch (error) {
    if (!(error instanceof ApiError)) {
      yield* put(textsAction.markSentText(id, { leftAt: undefined }));
      throw error;
    }
    if (isUncertain(error) && (yield* call(verify))) return true;
    if (!error.statusCode) throw error; // the server hasn't answered
    if (explain) yield* answer(explain(error));
    return false;
  }
}

function* deliver(id: string, delivery: Delivery) {
  const attempt = () => tryToSend(id, delivery);
  let isTaken: boolean;
  try {
    isTaken = yield* call(attempt);
  } catch (error) {
    log('a text has to wait', error);
    yield* put(textsAction.markSentText(id, { isHeldUp: true }));
    isTaken = yield* call(retry<boolean>, attempt);
  }
  yield* put(isTaken ? textsAction.removeSentText(id) : textsAction.returnSentText(id));
}

/** Continues with a text that has been waiting since an earlier run of the app, or since before a sign-out. */
export function* goOnSending({ id, field, change }: SentText, delivery: Delivery) {
  const isUnderWay = yield* select(({ edits }) => edits.some((edit) => edit.change === change));
  if (isUnderWay) return;
  const deliverInTurn = inTurn(field, () => deliver(id, delivery));
  yield* call(showWhile<void>, change, deliverInTurn);
}

/** Sends a message or comment, which the resident sees at once. What the server refuses goes back into its field. */
export function* sendText(text: SentText, delivery: Delivery) {
  yield* put(textsAction.keepSentText(text));
  yield* call(goOnSending, text, delivery);
}
