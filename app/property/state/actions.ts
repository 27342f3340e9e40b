import type { AccessCode, BalanceInfo, Id, WorkOrder } from '@core/api/types';
import { type ActionsOf, createFetchActions } from '@core/store/actionCreator';
import type { RegistrationType } from '@/vocabulary/appConstants';
import type { mimoAction } from '../checklist/state/info/actions';

export type WorkOrderCount = { count?: number };
type HistoryAnswer = { data: WorkOrder[] };

export const paymentAction = {
  openPaymentSite: () => ({ type: 'OPEN_PAYMENT_SITE' }) as const,
  ...createFetchActions<'PAYMENT_INFO', BalanceInfo>('PAYMENT_INFO'),
};

export const accessCodeAction = createFetchActions<'ACCESS_CODE', AccessCode>('ACCESS_CODE');

export const workOrderAction = {
  ...createFetchActions<'WORK_ORDER_INFO', WorkOrderCount>('WORK_ORDER_INFO'),

  fetchWorkOrderHistory: () => ({ type: 'FETCH_WORK_ORDER_HISTORY' }) as const,
  fetchWorkOrderHistoryStart: () => ({ type: 'FETCH_WORK_ORDER_HISTORY_START' }) as const,
  fetchWorkOrderHistorySuccess: ({ data }: HistoryAnswer) =>
    ({ type: 'FETCH_WORK_ORDER_HISTORY_SUCCESS', data }) as const,
  fetchWorkOrderHistoryRefresh: () => ({ type: 'FETCH_WORK_ORDER_HISTORY_REFRESH' }) as const,
  fetchWorkOrderHistoryRefreshStart: () => ({ type: 'FETCH_WORK_ORDER_HISTORY_REFRESH_START' }) as const,
  fetchWorkOrderHistoryRefreshSuccess: ({ data }: HistoryAnswer) =>
    ({ type: 'FETCH_WORK_ORDER_HISTORY_REFRESH_SUCCESS', data }) as const,

  // A fetch and a refresh share one error action.
  fetchWorkOrderHistoryError: () => ({ type: 'FETCH_WORK_ORDER_HISTORY_ERROR' }) as const,
  fetchWorkOrderHistoryRefreshError: () => ({ type: 'FETCH_WORK_ORDER_HISTORY_ERROR' }) as const,
};

export type RegistrationKey = `${RegistrationType}/${Id}`;

export const registrationAction = {
  /** Makes the lists reload. */
  registrationSaved: (key: RegistrationKey) => ({ type: 'REGISTRATION_SAVED', key }) as const,
  removeRegistration: (key: RegistrationKey) => ({ type: 'REMOVE_REGISTRATION', key }) as const,
};

export type PropertyAction =
  | ActionsOf<typeof registrationAction>
  | ActionsOf<typeof paymentAction>
  | ActionsOf<typeof accessCodeAction>
  | ActionsOf<typeof workOrderAction>
  | ActionsOf<typeof mimoAction>;
