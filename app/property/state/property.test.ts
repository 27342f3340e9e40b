import type { WorkOrder } from '@core/api/types';
import { getInitialState } from '@core/store/wrappers';
import { accessCodeAction, type PropertyAction, workOrderAction } from './actions';
import { propertyReducer } from './reducer';
import { accessCodeSelector, paymentSelector, workOrderSelector } from './selectors';

const empty = getInitialState(propertyReducer);
const reduce = (...actions: PropertyAction[]) => ({
  property: actions.reduce((state, action) => propertyReducer(state, action), empty),
});

const orders: WorkOrder[] = [
  { reported_date: '2021-03-03', message: 'Tap', calculated_status: 'closed' },
  { reported_date: new Date().toISOString(), message: 'Door', reported_by: 'Ada', calculated_status: 'open' },
  { reported_date: '2021-03-04', message: 'Lamp' },
  { reported_date: '2021-03-05', message: 'Window', calculated_status: 'Closed' },
];

test('work orders stand under their status, each on its own calendar day', () => {
  const sections = workOrderSelector.getWorkOrderHistoryData(
    reduce(workOrderAction.fetchWorkOrderHistorySuccess({ data: orders })),
  );
  expect(sections).toEqual([
    {
      title: 'closed',
      data: [
        { circleText: '3/3', title: 'Submitted 3/3/21 ', message: 'Tap', isDisabled: true },
        { circleText: '3/5', title: 'Submitted 3/5/21 ', message: 'Window', isDisabled: true },
      ],
    },
    {
      title: 'open',
      data: [
        { circleText: 'Today', title: 'Submitted Today - by Ada', message: 'Door', isDisabled: false },
        { circleText: '3/4', title: 'Submitted 3/4/21 ', message: 'Lamp', isDisabled: false },
      ],
    },
  ]);
});

test("today's work order is yesterday's when the app is looked at again tomorrow", () => {
  jest.useFakeTimers({ now: new Date(2021, 2, 3, 23) });
  const state = reduce(workOrderAction.fetchWorkOrderHistorySuccess({ data: orders.slice(0, 1) }));
  const getDay = () => workOrderSelector.getWorkOrderHistoryData({ ...state })?.[0]?.data[0]?.circleText;
  expect(getDay()).toBe('Today');
  jest.setSystemTime(new Date(2021, 2, 4, 7));
  expect(getDay()).toBe('Yesterday');
  jest.useRealTimers();
});

test('a failed refresh comes to rest and keeps the list', () => {
  const state = reduce(
    workOrderAction.fetchWorkOrderHistorySuccess({ data: orders }),
    workOrderAction.fetchWorkOrderHistoryRefreshStart(),
    workOrderAction.fetchWorkOrderHistoryError(),
  );
  expect(state.property.workOrder.history).toEqual({ isFetching: false, isRefreshing: false, data: orders });
});

test('what is not known yet has a text, and nothing is left of a code that was withdrawn', () => {
  const { fetchAccessCodeSuccess } = accessCodeAction;
  expect(paymentSelector.getPaymentBalance(reduce())).toBe('Unknown');
  const state = reduce(
    fetchAccessCodeSuccess({ access_code: '12', access_code_message: 'North gate' }),
    fetchAccessCodeSuccess({ access_code_message: 'Your fob opens the gate' }),
  );
  expect(accessCodeSelector.getAccessCode(state)).toBe('');
  expect(accessCodeSelector.getAccessCodeMessage(state)).toBe('Your fob opens the gate');
});
