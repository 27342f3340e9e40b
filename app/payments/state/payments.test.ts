import { getInitialState } from '@core/store/wrappers';
import { type PaymentsAction, paymentsAction } from './actions';
import { paymentsReducer } from './reducer';

const empty = getInitialState(paymentsReducer);
const reduce = (...actions: PaymentsAction[]) =>
  actions.reduce((state, action) => paymentsReducer(state, action), empty);

const autopays = {
  fixedAutopays: [
    { id: 1, skipped: false },
    { id: 2, skipped: false },
  ],
  variableAutopays: [{ id: 1, skipped: false }],
};

test.each([
  [
    'skipped',
    paymentsAction.skipAutopay('1', 'Fixed'),
    [{ id: 1, skipped: true }, autopays.fixedAutopays[1]],
  ],
  ['cancelled', paymentsAction.cancelAutopay(1, 'Fixed'), [autopays.fixedAutopays[1]]],
  ['left alone when unknown', paymentsAction.cancelAutopay(9, 'Fixed'), autopays.fixedAutopays],
])('an autopay is %s, and one of another type with its id is not', (_, action, fixedAutopays) => {
  const { data } = reduce(paymentsAction.saveAutopays(autopays), action).autopays;
  expect(data).toEqual({ ...autopays, fixedAutopays });
});

test('lists grow by what is added, and flags stay what they are', () => {
  const edge = (transId: number) => ({ cursor: String(transId), node: { transId } });
  const state = reduce(
    paymentsAction.setIsRefreshingHistory(true),
    paymentsAction.savePaymentHistory({ data: [edge(1)], hasNextPage: true }),
    paymentsAction.saveNextPaymentHistory({ data: [edge(2)], hasNextPage: false }),
    paymentsAction.savePaymentMethods([{ __typename: 'BankAccount', id: 1 }]),
    paymentsAction.updatePaymentMethods({ __typename: 'CreditCard', id: 2 }),
  );
  expect(state.paymentHistory).toMatchObject({
    data: [edge(1), edge(2)],
    hasNextPage: false,
    isRefreshing: true,
  });
  expect(state.paymentMethods.data.map(({ id }) => id)).toEqual([1, 2]);
});
