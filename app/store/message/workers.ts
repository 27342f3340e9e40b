import { buffers } from 'redux-saga';
import { createLoggerWithTag } from '@core/services/logger';
import { actionChannel, call, delay, race, take, type WorkerGroup } from '../effects';
import type { MessageAction, MessageConfig } from './actions';
import { messageBar } from './messageBar';

const log = createLoggerWithTag('MessageBar');

/** So long without any message, and the last text may be shown again. */
const QUIET_MS = 4000;

function* showMessage(text: string, { type, duration, initialDelay }: MessageConfig) {
  try {
    yield* delay(initialDelay);
    yield* call(messageBar.showMessage, { text, type }, { duration });
    yield* delay(duration);
  } catch (error) {
    log('Failed to show message.', error); // the next one has its turn all the same
  }
}

/** One message at a time, in order. A text that keeps coming is shown once. */
function* watchShowMessages() {
  const queue = yield* actionChannel<MessageAction>('SHOW_MESSAGE', buffers.expanding());
  while (true) {
    let next: MessageAction | undefined = yield* take(queue);
    let last: string | undefined;
    while (next) {
      if (next.message !== last) yield* call(showMessage, next.message, next.config);
      last = next.message;
      next = (yield* race({ next: take(queue), quiet: delay(QUIET_MS) })).next;
    }
  }
}

export const messageBarWorkers: WorkerGroup = {
  defaultWatchers: [watchShowMessages],
  workers: { showMessage },
};
