import type { CreditReportingConfig, PaymentField, PaymentTransaction } from '@core/api/types';
import { constructAllAutopays, getActiveFlow, getShowScheduledPayments } from './autopays';
import { getEditable, getPaymentStatus, getRegularAndOptionalPaymentFields } from './balance';
import { countMonths, getCreditReportingAdType, getReportedLevelCreditMonths } from './creditReporting';
import { formatDay } from './dates';
import { getShowFlexPayAd } from './flexRent';
import { groupByYear, transformPaymentHistoryData, transformStatementsData } from './history';
import { usd } from './money';

const charge = (key: string, amount?: number): PaymentField => ({
  key,
  money: amount === undefined ? undefined : usd(amount),
});
const keys = (fields: PaymentField[]) => fields.map(({ key }) => key).join();

test.each([
  ['what is owed', [charge('rent', 900), charge('parking', 0)], [], 'rent', 'parking'],
  ['a single charge without an amount', [charge('deposit')], [], 'deposit', ''],
  ['a single optional charge', [], [charge('storage', 0)], 'storage', ''],
  ['nothing yet', [charge('a', 0), charge('b', 0)], [], '', 'a,b'],
  ['optional charges first', [charge('a', 0), charge('b', 1)], [charge('c', 2)], 'b', 'c,a'],
])('the charges of a payment: %s', (_case, paymentFields, optionalPaymentFields, regular, optional) => {
  const fields = getRegularAndOptionalPaymentFields({ data: { paymentFields, optionalPaymentFields } });
  expect([keys(fields.paymentFields), keys(fields.optionalPaymentFields)]).toEqual([regular, optional]);
});

test('amounts can be edited unless all are locked, and a missing amount isn’t zero', () => {
  const locked = { key: 'a', locked: true };
  expect([[], [locked, locked], [locked, { key: 'b' }]].map(getEditable)).toEqual([false, false, true]);
});

test('with an unknown state of the account the resident can still pay', () => {
  const unknown = JSON.parse('{"state":"OVERDUE"}');
  expect([{}, unknown, { state: 'BLOCKED' } as const].map(getPaymentStatus)).toEqual([
    'UNLOCKED_ZERO',
    'UNLOCKED_ZERO',
    'BLOCKED',
  ]);
});

test('days of the month are ordinal numbers', () => {
  expect([1, 2, 3, 4, 11, 12, 13, 21, 22, 23, 30, 31].map(formatDay).join(' ')).toBe(
    '1st 2nd 3rd 4th 11th 12th 13th 21st 22nd 23rd 30th 31st',
  );
});

test('lists show fixed autopays first', () => {
  const autopay = {
    paymentMethod: 'Harbor Bank 4821',
    frequency: 'MONTHLY',
    debitDay: 1,
    nextDebitDate: '2024-03-01',
  };
  const rows = constructAllAutopays({
    data: {
      variableAutopays: [
        { id: 2, ...autopay, maxLimit: usd(900), endDate: '2024-12-31' },
        { id: 3, ...autopay, maxLimit: usd(0) },
      ],
      fixedAutopays: [{ id: 1, ...autopay, skipped: true, unitAmount: usd(700) }],
    },
  });
  expect(rows).toMatchObject([
    {
      id: 1,
      autopayType: 'Fixed',
      skipped: true,
      total: '$7.00',
      nextPayment: '03/01/2024',
      frequency: 'MONTHLY on the 1st',
      endDate: 'Auto Pay runs Indefinitely',
    },
    {
      id: 2,
      autopayType: 'Variable',
      skipped: false,
      total: '$9.00 Max',
      endDate: 'Auto Pay runs until 12/31/2024',
    },
    { id: 3, total: 'My Full Balance' },
  ]);
});

test.each([
  ['VAP_AND_FAP', 'VAP'],
  ['VAP', 'VAP'],
  ['FAP', 'FAP'],
  ['', 'NO_AUTOPAY'],
] as const)('the flow "%s" begins with %s', (flow, active) => expect(getActiveFlow(flow)).toBe(active));

test.each([
  ['', true, true, false],
  ['Declined', true, true, false],
  ['Enrolled', true, false, true],
  ['Paused', true, false, true],
  ['Ineligible', true, false, false],
  ['', false, false, false],
  ['Enrolled', false, false, false],
])('Flexible Rent, "%s" where it is offered (%s)', (status, flexPay, showsAd, showsSchedule) => {
  const payments = {
    flexPay: { status },
    paymentOptions: { data: { flexPay } },
    autopays: { data: {}, config: {}, nextAutoPay: {}, autoFlow: '' as const },
  };
  expect([getShowFlexPayAd(payments), getShowScheduledPayments(payments)]).toEqual([showsAd, showsSchedule]);
});

const historyOf = (...nodes: Partial<PaymentTransaction>[]) =>
  transformPaymentHistoryData({
    data: nodes.map((node, index) => ({ cursor: `c${index}`, node: { transId: index, ...node } })),
    hasNextPage: true,
  });

test('pending payments come first in the history', () => {
  const statuses = ['Completed', 'Processing', 'Completed', 'Processing', 'processing'];
  const { paymentHistoryData, breakpointId } = historyOf(...statuses.map((status) => ({ status })));
  expect(paymentHistoryData.map(({ transId }) => transId)).toEqual([1, 3, 0, 2, 4]);
  expect(paymentHistoryData[4]?.status).toBe('processing');
  expect(breakpointId).toBe('c0');
  expect(historyOf({ status: 'Processing' }).breakpointId).toBe('');
});

test('existing rows stay identical when more payments arrive', () => {
  const data = [1, 2].map((transId) => ({ cursor: '', node: { transId } }));
  const rowsOfFirst = (count: number) =>
    transformPaymentHistoryData({ data: data.slice(0, count), hasNextPage: true }).paymentHistoryData;
  expect(rowsOfFirst(2)[0]).toBe(rowsOfFirst(1)[0]);
});

test('a returned payment has its reason, and a missing amount is left out', () => {
  const { paymentHistoryData } = historyOf(
    { adjustmentDetails: [{ reason: 'NSF', reasonSummary: 'No funds' }], totalAmount: usd(995) },
    { adjustmentDetails: [{ reasonSummary: 'No funds' }] },
  );
  expect(paymentHistoryData).toMatchObject([
    { returnReason: 'NSF - No funds', amount: '$9.95' },
    { returnReason: '', amount: '' },
  ]);
  expect(transformStatementsData([{}])).toMatchObject([{ amount: '$0.00' }]);
});

test('the history is grouped by year, newest first', () => {
  const dates = ['2022-12-31', '2024-01-01', '2022-01-01', '2023-06-01'];
  const rows = transformStatementsData(dates.map((dueDate) => ({ dueDate })));
  expect(groupByYear(rows)).toEqual([
    { title: '2024', data: [rows[1]] },
    { title: '2023', data: [rows[3]] },
    { title: '2022', data: [rows[0], rows[2]] },
  ]);
});

test('the reported months, from the first year on', () => {
  const year = new Date().getFullYear();
  const dates = [`${year - 2}-03-05`, `${year - 2}-05-05T10:00:00Z`, `${year}-01-05`, `${year + 1}-01-05`];
  const grid = getReportedLevelCreditMonths(dates.map((updated_at) => ({ updated_at })));
  expect(Object.keys(grid)).toEqual([`${year - 2}`, `${year - 1}`, `${year}`]);
  expect(grid[year - 2]?.map(Number).join('')).toBe('001010000000');
  expect(countMonths(grid)).toBe(3);
  expect(countMonths(getReportedLevelCreditMonths([]))).toBe(0);
});

test.each<[string, CreditReportingConfig]>([
  ['compactLookback', { lookBackEligible: true }],
  ['compactOptedOut', { levelCreditEligible: true }],
  ['compactOptedIn', { levelCreditEligible: true, levelCreditOptInState: 'active' }],
  ['noContent', { levelCreditEligible: true, levelCreditOptInState: 'inactive' }],
  ['noContent', { levelCreditEligible: true, optedIn: true }],
  ['noContent', {}],
])('the advert %s for %j', (type, config) => expect(getCreditReportingAdType(config)).toBe(type));
