import type { AccessCode, BalanceInfo, Id, PmsOption, WorkOrder } from '@core/api/types';
import type { PickedFile } from '@core/platform/pickedFile';
import { type ActionsOf, createFetchActions } from '@core/store/actionCreator';
import type { RegistrationType } from '@/vocabulary/appConstants';
import type { mimoAction } from '../checklist/state/info/actions';

/** How many work orders the unit has. */
export type WorkOrderCount = { count?: number };
type HistoryAnswer = { data: WorkOrder[] };

export type WorkOrderDraft = { message: string; options: PmsOption[]; photos: readonly PickedFile[] };
/** A new work order on its way. */
export type Submission = {
  isSubmitting: boolean;
  /** The service has it, though perhaps not all of its photos. */
  workOrderId?: Id;
  sentPhotos: readonly PickedFile[];
  isDone: boolean;
};

export const paymentAction = {
  /** Opens the property's own payment page. */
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
  /** The form's id tells one work order from the next. Sent again, it goes on where it failed. */
  submitWorkOrder: (formId: string, draft: WorkOrderDraft) =>
    ({ type: 'SUBMIT_WORK_ORDER', formId, draft }) as const,
  changeSubmission: (formId: string, change: Partial<Submission>) =>
    ({ type: 'CHANGE_SUBMISSION', formId, change }) as const,

  // One action ends a fetch and a refresh alike.
  fetchWorkOrderHistoryError: () => ({ type: 'FETCH_WORK_ORDER_HISTORY_ERROR' }) as const,
  fetchWorkOrderHistoryRefreshError: () => ({ type: 'FETCH_WORK_ORDER_HISTORY_ERROR' }) as const,
};

export const unansweredAction = {
  /** The answer to what was sent got lost. `before` are those like it from before; without them it is settled. */
  noteUnanswered: (sent: string, before?: readonly string[]) =>
    ({ type: 'NOTE_UNANSWERED_REQUEST', sent, before }) as const,
};

export type RegistrationKey = `${RegistrationType}/${Id}`;
/** It is gone from every list at once, and comes back when the service refuses. */
export type Removal = 'asked' | 'done';

export const registrationAction = {
  /** The lists read again. */
  registrationAdded: () => ({ type: 'REGISTRATION_ADDED' }) as const,
  deleteRegistration: (registrationType: RegistrationType, id: Id) =>
    ({ type: 'DELETE_REGISTRATION', registrationType, id }) as const,
  /** Without a removal the registration is there again. */
  markRegistration: (key: RegistrationKey, removal?: Removal) =>
    ({ type: 'MARK_REGISTRATION', key, removal }) as const,
};

export type PropertyAction =
  | ActionsOf<typeof registrationAction>
  | ActionsOf<typeof paymentAction>
  | ActionsOf<typeof accessCodeAction>
  | ActionsOf<typeof workOrderAction>
  | ActionsOf<typeof mimoAction>
  | ActionsOf<typeof unansweredAction>;
