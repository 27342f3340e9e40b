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

test('new items are added to the lists', () => {
  const edge = (transId: number) => ({ cursor: String(transId), node: { transId } });
  const state = reduce(
    paymentsAction.savePaymentHistory({ data: [edge(1)], hasNextPage: true }),
    paymentsAction.saveNextPaymentHistory({ data: [edge(2)], hasNextPage: false }),
    paymentsAction.savePaymentMethods([{ __typename: 'BankAccount', id: 1 }]),
    paymentsAction.updatePaymentMethods({ __typename: 'CreditCard', id: 2 }),
  );
  expect(state.paymentHistory).toMatchObject({
    data: [edge(1), edge(2)],
    hasNextPage: false,
  });
  expect(state.paymentMethods.data?.map(({ id }) => id)).toEqual([1, 2]);
});

test('a new payment stays first until the history contains it, and is never listed twice', () => {
  const edge = (transId: number) => ({ cursor: String(transId), node: { transId } });
  const page = (...ids: number[]) => ({ data: ids.map(edge), hasNextPage: true });
  const made = [paymentsAction.savePaymentHistory(page(2, 1)), paymentsAction.addPayment({ transId: '3' })];
  const idsOf = (...more: PaymentsAction[]) =>
    reduce(...made, ...more).paymentHistory.data?.map(({ node }) => node.transId);
  expect(idsOf(paymentsAction.savePaymentHistory(page(2, 1)))).toEqual(['3', 2, 1]);
  expect(idsOf(paymentsAction.savePaymentHistory(page(3, 2)))).toEqual([3, 2, 1]);

  const unread = reduce(paymentsAction.addPayment({ transId: '3' }));
  expect(unread.paymentHistory.hasNextPage).toBe(true); // the earlier payments were never read
});

test('a first page of the history, read again, leaves the later ones in their place', () => {
  const edge = (transId: number, status = 'Processing') => ({
    cursor: `${transId}`,
    node: { transId, status },
  });
  const state = reduce(
    paymentsAction.savePaymentHistory({ data: [edge(3), edge(2)], hasNextPage: true }),
    paymentsAction.saveNextPaymentHistory({ data: [edge(1)], hasNextPage: false }),
    paymentsAction.savePaymentHistory({ data: [edge(4), edge(3, 'Returned')], hasNextPage: true }),
  );
  const data = [edge(4), edge(3, 'Returned'), edge(2), edge(1)];
  expect(state.paymentHistory).toEqual({ data, hasNextPage: false });
});

test('what an answer no longer names is gone: a property may give up a fee', () => {
  const residentNsfFee = { amount: 3500, currency: 'USD' };
  const { pmSettings } = reduce(
    paymentsAction.savePmSettings({ paymentNotesEnabled: true, residentNsfFee }),
    paymentsAction.savePmSettings({ paymentNotesEnabled: true }),
  );
  expect(pmSettings).toEqual({ paymentNotesEnabled: true });
});

test('joining on the Flexible Rent partner’s page counts even while its service lags behind', () => {
  const state = reduce(
    paymentsAction.joinFlexibleRent(),
    paymentsAction.saveBestEggStatus({ status: 'Ineligible' }),
  );
  expect(state.flexPay?.status).toBe('Enrolled');
});
