import type { SagaIterator } from 'redux-saga';
import { api, ApiError } from '@core/api';
import type { Id, PmsOption } from '@core/api/types';
import type { PickedFile } from '@core/platform/pickedFile';
import { log } from '@core/services/logger';
import { tracker } from '@core/services/tracker';
import { appMessages } from '@/vocabulary/appMessages';
import { trackingEvents } from '@/vocabulary/trackingEvents';
import { authSelector } from '@/store/authorization/selectors';
import { carryOut } from '@/store/carryOut';
import { call, put, quietly, type Routine, select, takeLatest, type WorkerGroup } from '@/store/effects';
import { answer } from '@/store/message/answer';
import { modalAction } from '@/store/modal/actions';
import { waitToRetry } from '@/store/retry';
import { setupSelector } from '@/store/setup/selectors';
import { fieldOf, textsAction } from '@/store/texts/actions';
import { textsSelector } from '@/store/texts/selectors';
import { sendOrExplain } from '@/store/unanswered/sendOnce';
import { workOrderAction } from './actions';

function* getWorkOrderService() {
  const { work_order_api_url } = yield* select(setupSelector.getSettings);
  return [work_order_api_url, yield* select(authSelector.getUnitId)] as const;
}

function* fetchWorkOrderInfo() {
  const home = yield* getWorkOrderService();
  yield* carryOut(workOrderAction, 'fetchWorkOrderInfo', () => call(api.getWorkOrderCount, ...home));
}

const fetchHistoryBy = (operation: 'fetchWorkOrderHistory' | 'fetchWorkOrderHistoryRefresh') =>
  function* fetchHistory() {
    const home = yield* getWorkOrderService();
    const ask = () => call(api.getWorkOrderHistory, ...home);
    yield* carryOut(workOrderAction, operation, ask, appMessages.failedToFetchWorkOrderHistory);
  };

export type WorkOrderDraft = { message: string; options: PmsOption[]; photos: readonly PickedFile[] };

/** A created work order, and the photos sent so far. After a lost answer the id is unknown: the history has no ids. */
export type ArrivedWorkOrder = { id?: Id; photos: readonly PickedFile[] };

const normalize = (message = '') => message.trim().toLowerCase();

/** Notes are stored unencrypted, and a description may contain a door code: so the note is named by a hash. */
const hashOf = (text: string) =>
  Array.from(text).reduce((hash, letter) => (31 * hash + (letter.codePointAt(0) ?? 0)) | 0, 0);

function* createWorkOrder({ message, options }: WorkOrderDraft): SagaIterator<ArrivedWorkOrder | undefined> {
  const home = yield* getWorkOrderService();
  const userId = yield* select(authSelector.getUserId);
  const description = normalize(message);
  const sent = yield* sendOrExplain(`work order ${hashOf(description)}`, {
    *read() {
      const { data } = yield* call(api.getWorkOrderHistory, ...home);
      return data
        .filter((order) => normalize(order.message) === description)
        .map(({ reported_date = '' }) => ({ id: reported_date, date: reported_date }));
    },
    send: () => call(api.submitWorkOrder, ...home, { userId, message, options }),
    explain: appMessages.failedToSubmitWorkOrder,
  });
  if (!sent) return undefined;
  const { words } = yield* select(textsSelector.getDraft, fieldOf.workOrder);
  if (words === message) yield* put(textsAction.writeDraft(fieldOf.workOrder, '')); // otherwise it's the next one
  // The resident may have left the form and be looking at the history already.
  yield* put(quietly(workOrderAction.fetchWorkOrderHistory()));
  yield* put(quietly(workOrderAction.fetchWorkOrderInfo()));
  return { id: sent.state === 'done' ? sent.result.id : undefined, photos: [] };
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

export const workOrderWorkers: WorkerGroup = {
  defaultWatchers: [
    takeLatest('FETCH_WORK_ORDER_INFO', fetchWorkOrderInfo),
    takeLatest('FETCH_WORK_ORDER_HISTORY', fetchHistoryBy('fetchWorkOrderHistory')),
    takeLatest('FETCH_WORK_ORDER_HISTORY_REFRESH', fetchHistoryBy('fetchWorkOrderHistoryRefresh')),
  ],
};
