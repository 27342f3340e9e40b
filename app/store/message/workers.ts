import { buffers } from 'redux-saga';
import { actionChannel, call, delay, race, take, type WorkerGroup } from '../effects';
import type { MessageAction } from './actions';
import { messageBar } from './messageBar';

/**
 * One message at a time, in order. A text that comes again while it stands isn't shown a second time but stands longer:
 * it may be the answer to another press.
 */
function* showInTurn() {
  const queue = yield* actionChannel<MessageAction>('SHOW_MESSAGE', buffers.expanding());
  let next: MessageAction | undefined;
  while (true) {
    const { message: text, config }: MessageAction = next ?? (yield* take(queue));
    yield* delay(config.initialDelay);
    do {
      yield* call(messageBar.showMessage, { text, type: config.type }, { duration: config.duration });
      next = (yield* race({ next: take(queue), hidden: call(messageBar.whenHidden) })).next;
    } while (next?.message === text);
    if (next) yield* call(messageBar.whenHidden);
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
