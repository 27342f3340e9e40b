import { call, take, type WorkerGroup } from '../effects';
import type { ModalAction } from '../modal/actions';
import type { MessageAction } from './actions';
import { messageBar } from './messageBar';

/** Removes all messages when a modal appears, and at a sign-out, so that the next resident doesn't see them. */
function* watchMessages() {
  while (true) {
    const action = yield* take<MessageAction | ModalAction | { type: 'DEAUTH' }>([
      'SHOW_MESSAGE',
      'SHOW_MODAL',
      'DEAUTH',
    ]);
    if (action.type === 'SHOW_MESSAGE') yield* call(messageBar.showMessage, action);
    else yield* call(messageBar.hideMessages);
  }
}

export const messageBarWorkers: WorkerGroup = { defaultWatchers: [watchMessages] };
