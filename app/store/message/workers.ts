import { buffers } from 'redux-saga';
import { actionChannel, call, delay, race, take, type WorkerGroup } from '../effects';
import type { MessageAction } from './actions';
import { messageBar } from './messageBar';

const show = ({ message: text, config: { type, duration } }: MessageAction) =>
  call(messageBar.showMessage, { text, type }, { duration });

/** Answers come first. */
const enqueue = (waiting: MessageAction[], message: MessageAction) =>
  [...waiting, message].sort((one, other) => Number(other.config.isAnswer) - Number(one.config.isAnswer));

/**
 * One message at a time, in order. A text that comes again while it stands isn't shown a second time but stands longer:
 * it may be the answer to another press. News makes room for an answer, and comes again after it.
 */
function* showInTurn() {
  const arrivals = yield* actionChannel<MessageAction>('SHOW_MESSAGE', buffers.expanding());
  let waiting: MessageAction[] = [];
  while (true) {
    const shown: MessageAction = waiting.shift() ?? (yield* take(arrivals));
    yield* delay(shown.config.initialDelay);
    yield* show(shown);
    while (waiting[0]?.message === shown.message) waiting.shift();
    while (true) {
      const { next } = yield* race({ next: take(arrivals), hidden: call(messageBar.whenHidden) });
      if (!next) break;
      if (next.message === shown.message && waiting.length === 0) {
        yield* show(next);
        continue;
      }
      waiting = enqueue(waiting, next);
      if (shown.config.isAnswer || !next.config.isAnswer) continue;
      waiting.splice(1, 0, shown);
      break;
    }
  }
}

/** What a resident was told, or would have been, is not for whoever signs in after him. */
function* watchMessages() {
  while (true) {
    yield* race([call(showInTurn), take('DEAUTH')]);
    yield* call(messageBar.hideMessage);
  }
}

export const messageBarWorkers: WorkerGroup = { defaultWatchers: [watchMessages] };
