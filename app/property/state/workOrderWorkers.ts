import { api } from '@core/api';
import { log } from '@core/services/logger';
import { tracker } from '@core/services/tracker';
import { appMessages } from '@/vocabulary/appMessages';
import { trackingEvents } from '@/vocabulary/trackingEvents';
import { authSelector } from '@/store/authorization/selectors';
import { carryOut } from '@/store/carryOut';
import { type ActionOf, call, put, select, takeEvery, takeLatest, type WorkerGroup } from '@/store/effects';
import { messageAction } from '@/store/message/actions';
import { modalAction } from '@/store/modal/actions';
import { setupSelector } from '@/store/setup/selectors';
import { type Submission, workOrderAction } from './actions';
import { workOrderSelector } from './selectors';
import { sendOnce } from './sendOnce';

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

type Home = Readonly<Parameters<typeof api.getWorkOrderHistory>>;

/** With photos to follow, only those whose id the service tells: the photos need it. */
async function findAlike(home: Home, message: string, hasPhotos: boolean) {
  const { data } = await api.getWorkOrderHistory(...home);
  const alike = data.filter((one) => one.message === message && (one.id || !hasPhotos));
  return alike.map(({ id, reported_date = '' }) => ({ id, key: reported_date }));
}

/** The work order first, then its photos one after another: the service can't take two at a time. */
function* submitWorkOrder({ formId, draft }: ActionOf<'SUBMIT_WORK_ORDER'>) {
  const submission = yield* select(workOrderSelector.getSubmission(formId));
  if (submission.isSubmitting) return;
  const follow = (change: Partial<Submission>) => put(workOrderAction.changeSubmission(formId, change));
  const home = yield* getWorkOrderService();
  const userId = yield* select(authSelector.getUserId);
  const { message, options, photos } = draft;
  const hasPhotos = photos.length > 0;

  yield* follow({ isSubmitting: true });
  try {
    let { workOrderId, sentPhotos } = submission;
    if (workOrderId === undefined) {
      ({ id: workOrderId } = yield* sendOnce(
        { formId, message, options, hasPhotos },
        () => findAlike(home, message, hasPhotos),
        () => api.submitWorkOrder(...home, { userId, message, options }),
      ));
      yield* follow({ workOrderId });
    }
    for (const photo of photos.filter((one) => !sentPhotos.includes(one))) {
      yield* call(api.addFileToWorkOrder, ...home, workOrderId, photo);
      sentPhotos = [...sentPhotos, photo];
      yield* follow({ sentPhotos });
    }
    yield* follow({ isSubmitting: false, isDone: true, sentPhotos: [] });
    tracker.logEvent(trackingEvents.WORK_ORDER_SUBMIT_SUCCESS_VIEW);
    yield* put(modalAction.showModal({ main: 'Success!', sub: 'Your work order has been created.' }));
  } catch (error) {
    log('work order not submitted', error);
    yield* follow({ isSubmitting: false });
    // Who has left the form would report it again, told that nothing was submitted.
    const { workOrderId } = yield* select(workOrderSelector.getSubmission(formId));
    const explain =
      workOrderId === undefined ? appMessages.failedToSubmitWorkOrder : appMessages.failedToSendPhotos;
    yield* put(messageAction.showMessage(explain(error), { isAnswer: true }));
  }
}

export const workOrderWorkers: WorkerGroup = {
  defaultWatchers: [
    takeLatest('FETCH_WORK_ORDER_INFO', fetchWorkOrderInfo),
    takeLatest('FETCH_WORK_ORDER_HISTORY', fetchHistoryBy('fetchWorkOrderHistory')),
    takeLatest('FETCH_WORK_ORDER_HISTORY_REFRESH', fetchHistoryBy('fetchWorkOrderHistoryRefresh')),
    takeEvery('SUBMIT_WORK_ORDER', submitWorkOrder),
  ],
};
