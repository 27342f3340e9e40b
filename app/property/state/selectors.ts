import { createSelector } from 'reselect';
import type { WorkOrder } from '@core/api/types';
import { createHasFailedSelector, createIsFetchingSelector } from '@core/store/status';
import { time } from '@core/utils/time';
import { workOrderStatusTypes } from '@/vocabulary/appConstants';
import { createShown } from '@/store/edits/createShown';
import type { RootState } from '@/store/state';
import { propertyReducer } from './reducer';

type State = Pick<RootState, 'property'>;

export type WorkOrderRow = { circleText: string; title: string; message: string; isDisabled: boolean };
export type WorkOrderSection = { title: string; data: WorkOrderRow[] };

/** Ignores case: some offices' systems write "Closed". */
const statusOf = (order: WorkOrder) => order.calculated_status?.toLowerCase() || workOrderStatusTypes.OPEN;

function toRow(order: WorkOrder): WorkOrderRow {
  const date = order.reported_date ?? '';
  const reporter = order.reported_by ? `- by ${order.reported_by}` : '';
  return {
    circleText: time.getDateTitleWithoutYear(date),
    title: `Submitted ${time.getDateTitle(date)} ${reporter}`,
    message: order.message ?? '',
    isDisabled: statusOf(order) === workOrderStatusTypes.CLOSED,
  };
}

/** Sections keep the order in which their statuses first occur. */
function toSections(orders: readonly WorkOrder[]): WorkOrderSection[] {
  const sections = new Map<string, WorkOrderRow[]>();
  for (const order of orders) {
    const rows = sections.get(statusOf(order)) ?? [];
    sections.set(statusOf(order), [...rows, toRow(order)]);
  }
  return Array.from(sections, ([title, data]) => ({ title, data }));
}

const getWorkOrderHistory = ({ property }: State) => property.workOrder.history.data;

export const paymentSelector = {
  getPaymentBalance: ({ property }: State) => property.payment.balance ?? 'Unknown',
  getDaysUntilDue: ({ property }: State) => property.payment.days_until_due ?? undefined,
};

export const accessCodeSelector = {
  /** The code with its message. */
  getAccess: ({ property }: State) => property.accessCode,
  getAccessCode: ({ property }: State) => property.accessCode?.access_code ?? '',
  getAccessCodeMessage: ({ property }: State) => property.accessCode?.access_code_message ?? '',
  isFetchingAccessCode: createIsFetchingSelector('ACCESS_CODE'),
  hasFailedToFetch: createHasFailedSelector('ACCESS_CODE'),
};

export const workOrderSelector = {
  getWorkOrderIsFetching: ({ property }: State) => property.workOrder.history.isFetching,
  getWorkOrderIsRefreshing: ({ property }: State) => property.workOrder.history.isRefreshing,
  hasFailedToFetchHistory: createHasFailedSelector('WORK_ORDER_HISTORY'),
  getWorkOrderHistoryData: createSelector(
    [getWorkOrderHistory, () => time.getToday()], // rows say "Today" and "Yesterday"
    (orders) => orders && toSections(orders),
  ),
  getWorkOrderCount: ({ property }: State) => property.workOrder.info.count ?? 'Unknown',
};

const getShown = createShown(
  ({ property }: Pick<RootState, 'property' | 'edits'>) => property,
  propertyReducer,
);

export const registrationSelector = {
  getRemoved: ({ property }: State) => property.removedRegistrations,
  /** Includes those whose deletion isn't confirmed yet. */
  getHidden: (state: Pick<RootState, 'property' | 'edits'>) => getShown(state).removedRegistrations,
  countSaved: ({ property }: State) => property.savedRegistrations,
};
