import { ApiError } from '@core/api';
import { type EditOptions, edit } from '@/store/edits/edit';
import { call, inBackground, put } from '@/store/effects';
import { type SentText, textsAction } from './actions';

function* deliver<Answer>(text: SentText, options: EditOptions<Answer>) {
  const hasArrived = yield* call(edit<Answer>, text.change, options);
  yield* put(hasArrived ? textsAction.removeSentText(text.id) : textsAction.returnSentText(text.id));
}

/**
 * Sends a message or comment. It shows at once and is stored on the phone until the server has it. When it didn't arrive,
 * its words go back into the field.
 */
export function* sendText<Answer>(text: SentText, options: EditOptions<Answer>) {
  yield* put(textsAction.keepSentText(text));
  yield* call(deliver<Answer>, text, options);
}

function* askedByEarlierRun(): Generator<never, never> {
  throw new ApiError('The app ended before the answer came');
}

/** For a text that was being sent when the app ended: finds out whether it has arrived. */
export function* followText<Answer>(text: SentText, options: EditOptions<Answer>) {
  yield* inBackground(deliver<Answer>, text, { ...options, ask: askedByEarlierRun, explain: undefined });
}
