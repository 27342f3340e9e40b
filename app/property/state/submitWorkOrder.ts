import type { SagaIterator } from 'redux-saga';
import { api, ApiError } from '@core/api';
import type { Id, PmsOption } from '@core/api/types';
import type { PickedFile } from '@core/platform/pickedFile';
import { log } from '@core/services/logger';
import { tracker } from '@core/services/tracker';
import { authSelector } from '@/store/authorization/selectors';
import { call, put, quietly, type Routine, select } from '@/store/effects';
import { answer } from '@/store/message/answer';
import { modalAction } from '@/store/modal/actions';
import { waitToRetry } from '@/store/retry';
import { fieldOf, textsAction } from '@/store/texts/actions';
import { textsSelector } from '@/store/texts/selectors';
import type { ServerItem } from '@/store/unanswered/arrived';
import { follow, sendOrExplain } from '@/store/unanswered/sendOnce';
import { appMessages } from '@/vocabulary/appMessages';
import { trackingEvents } from '@/vocabulary/trackingEvents';
import { workOrderAction } from './actions';
import { getWorkOrderService } from './workOrderWorkers';

// Sends a work order and its photos. The description waits in the form, and on the phone, until it has arrived.

export type WorkOrderDraft = { message: string; options: PmsOption[]; photos: readonly PickedFile[] };

/** A created work order, and the photos sent so far. After a lost answer the id is unknown: the history has no ids. */
export type ArrivedWorkOrder = { id?: Id; photos: readonly PickedFile[] };

const normalize = (message = '') => message.trim().toLowerCase();

/** A note may outlive the description, which may contain a door code: so it is named by a hash. */
const hashOf = (text: string) =>
  Array.from(text).reduce((hash, letter) => (31 * hash + (letter.codePointAt(0) ?? 0)) | 0, 0);

const nameOf = (message: string) => `work order ${hashOf(normalize(message))}`;

/** The work orders with this description. */
function* findAlike(message: string): SagaIterator<readonly ServerItem[]> {
  const { data } = yield* call(api.getWorkOrderHistory, ...(yield* getWorkOrderService()));
  return data
    .filter((order) => normalize(order.message) === normalize(message))
    .map(({ reported_date = '' }) => ({ id: reported_date, date: reported_date }));
}

function* onArrived(message: string) {
  const { words } = yield* select(textsSelector.getDraft, fieldOf.workOrder);
  const isStillThere = normalize(words) === normalize(message); // otherwise it's the next one
  if (isStillThere) yield* put(textsAction.writeDraft(fieldOf.workOrder, ''));
  // The resident may have left the form and be looking at the history already.
  yield* put(quietly(workOrderAction.fetchWorkOrderHistory()));
  yield* put(quietly(workOrderAction.fetchWorkOrderInfo()));
}

/** The description comes back into the form if the resident has written another one there meanwhile. */
function* onRefused(message: string) {
  const { words } = yield* select(textsSelector.getDraft, fieldOf.workOrder);
  if (normalize(words).includes(normalize(message))) return;
  yield* put(textsAction.writeDraft(fieldOf.workOrder, [message, words].filter(Boolean).join('\n')));
}

/**
 * Finds out whether the description in the form has arrived already. The app may have been closed before the answer
 * came, and photos are sent only after it.
 */
export function* followWorkOrder() {
  const { words } = yield* select(textsSelector.getDraft, fieldOf.workOrder);
  yield* call(
    follow,
    nameOf(words),
    () => call(findAlike, words),
    function* (): SagaIterator {
      yield* call(onArrived, words);
      const sub = 'Your work order has been created. If you had added photos, they were not sent.';
      yield* put(modalAction.showModal({ main: 'Success!', sub }, { autoHide: true, delay: 4000 }));
    },
  );
}

function* createWorkOrder({ message, options }: WorkOrderDraft): SagaIterator<ArrivedWorkOrder | undefined> {
  const home = yield* getWorkOrderService();
  const userId = yield* select(authSelector.getUserId);
  const sent = yield* sendOrExplain(nameOf(message), {
    read: () => call(findAlike, message),
    send: () => call(api.submitWorkOrder, ...home, { userId, message, options }),
    explain: appMessages.failedToSubmitWorkOrder,
  });
  yield* call(sent ? onArrived : onRefused, message);
  return sent && { id: sent.state === 'done' ? sent.result.id : undefined, photos: [] };
}

const PATIENCE_MS = 60_000;
const PAUSE_MS = 5000;

/** Sends a photo again after a connection failure: a resident who has left the form can't press "Submit" again. */
function* sendPhoto(send: Routine<void>, until: number) {
  while (true) {
    try {
      return yield* call(send);
    } catch (error) {
      const hasAnswer = error instanceof ApiError && !!error.statusCode;
      if (hasAnswer || Date.now() > until) throw error;
    }
    yield* call(waitToRetry, PAUSE_MS);
  }
}

/**
 * Creates the work order, then uploads its photos one by one, as the service requires. Returns `undefined` if it
 * couldn't be created. If a photo fails, returns what was sent: pass it to the next call to continue from there.
 */
export function* submitWorkOrder(
  draft: WorkOrderDraft,
  arrived?: ArrivedWorkOrder,
): SagaIterator<'done' | ArrivedWorkOrder | undefined> {
  const order = arrived ?? (yield* call(createWorkOrder, draft));
  if (!order) return undefined;
  const { id } = order;
  let { photos } = order;
  const missing = draft.photos.filter((photo) => !photos.includes(photo));
  if (id !== undefined) {
    const home = yield* getWorkOrderService();
    const until = Date.now() + PATIENCE_MS;
    let failure: unknown;
    for (const photo of missing) {
      try {
        yield* call(sendPhoto, () => call(api.addFileToWorkOrder, ...home, id, photo), until);
        photos = [...photos, photo];
      } catch (error) {
        log('a photo was not sent', error);
        failure = error; // the service may still accept the other photos
      }
    }
    if (failure) {
      yield* answer(appMessages.failedToSendPhotos(failure));
      return { id, photos };
    }
  }
  tracker.logEvent(trackingEvents.WORK_ORDER_SUBMIT_SUCCESS_VIEW);
  const isComplete = id !== undefined || missing.length === 0;
  yield* put(
    isComplete
      ? modalAction.showModal({ main: 'Success!', sub: 'Your work order has been created.' })
      : modalAction.showModal(
          { main: 'Success!', sub: 'Your work order has been created, but its photos could not be added.' },
          { autoHide: true, delay: 4000 },
        ),
  );
  return 'done';
}
