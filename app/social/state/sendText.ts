import { ApiError } from '@core/api';
import { type EditOptions, edit } from '@/store/edits/edit';
import { call, inBackground, put } from '@/store/effects';
import { type SentText, textsAction } from './actions';

function* deliver<Answer>(text: SentText, options: EditOptions<Answer>) {
  const hasArrived = yield* call(edit<Answer>, text.change, options);
  yield* put(hasArrived ? textsAction.removeSentText(text.id) : textsAction.returnSentText(text.id));
}

/**
 * Sends what somebody wrote to others. It shows at once, and is kept on the phone until it is known what became of it: what
 * didn't arrive stands in its field again.
 */
export function* sendText<Answer>(text: SentText, options: EditOptions<Answer>) {
  yield* put(textsAction.keepSentText(text));
  yield* call(deliver<Answer>, text, options);
}

function* askedByEarlierRun(): Generator<never, never> {
  throw new ApiError('The app ended before the answer came');
}

/** Finds out what became of a text after the app was ended. */
export function* followText<Answer>(text: SentText, options: EditOptions<Answer>) {
  yield* inBackground(deliver<Answer>, text, { ...options, ask: askedByEarlierRun, explain: undefined });
}
