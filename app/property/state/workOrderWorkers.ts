import { api } from '@core/api';
import { appMessages } from '@/vocabulary/appMessages';
import { authSelector } from '@/store/authorization/selectors';
import { carryOut } from '@/store/carryOut';
import { call, select, takeLatest, type WorkerGroup } from '@/store/effects';
import { setupSelector } from '@/store/setup/selectors';
import { workOrderAction } from './actions';

/** The address of the service, and the unit. */
export function* getWorkOrderService() {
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

export const workOrderWorkers: WorkerGroup = {
  defaultWatchers: [
    takeLatest('FETCH_WORK_ORDER_INFO', fetchWorkOrderInfo),
    takeLatest('FETCH_WORK_ORDER_HISTORY', fetchHistoryBy('fetchWorkOrderHistory')),
    takeLatest('FETCH_WORK_ORDER_HISTORY_REFRESH', fetchHistoryBy('fetchWorkOrderHistoryRefresh')),
  ],
};
