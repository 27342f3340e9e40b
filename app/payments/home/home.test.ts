import type { PaymentMethod } from '@core/api/types';
import { formatTransactionTime } from '../rules/dates';
import { getAccountName } from './actions/MethodsSheet';
import { transformData } from './actions/OptInDetails';
import { getLatestUpdatedDate } from './summary/HasBalance';
import { getLastPaymentData } from './summary/LastPayment';

const bank = (bankName: string): PaymentMethod => ({
  __typename: 'BankAccount',
  id: '1',
  bankName,
  lastFour: '4821',
});

test.each([
  [bank('Twenty-five letters long!'), 'Twenty-five letters long! 4821'],
  [bank('Twenty-six letters long it is'), 'Twenty-six letters long i... 4821'],
  [{ __typename: 'DebitCard', id: '2', network: 'Visa', lastFour: '1111' } as const, 'Visa 1111'],
])('a method is known by its name', (method, name) => expect(getAccountName(method)).toBe(name));

test('the balance has the date of its newest charge, or today’s when none has a date', () => {
  const charge = (updatedDate?: string) => ({ key: 'rent', updatedDate });
  expect(getLatestUpdatedDate([charge('2024-02-28'), charge(), charge('2024-03-01')])).toBe('03/01/2024');
  jest.useFakeTimers({ now: new Date(2024, 4, 6, 23, 59) });
  expect(getLatestUpdatedDate([charge()])).toBe('05/06/2024');
  jest.useRealTimers();
});

test('the newest payment may have fields missing', () => {
  const payment = {
    transId: '1',
    totalAmount: { currency: 'USD', amount: 995 },
    transactionDate: '2024-03-05',
    isAutopay: true,
  };
  expect(getLastPaymentData(payment)).toMatchObject({
    amount: '$9.95',
    date: '03/05/24',
    paymentType: 'Auto Pay',
  });
  expect(getLastPaymentData({ transId: '1' })).toMatchObject({ amount: '', date: undefined });
});

test.each([
  ['2024-01-10T21:05:00Z', '01/10/24 13:05 PM PST'],
  ['2024-07-04T16:00:00Z', '07/4/24 9:00 AM PDT'],
  [undefined, ''],
])('a payment of %s was booked at %s', (date, shown) => expect(formatTransactionTime(date)).toBe(shown));

test.each([
  [{ leaseMonthToMonth: true, leaseEndDate: '2024-06-30' }, 'Month to Month'],
  [{ leaseEndDate: '2024-06-30' }, '6/30/24'],
  [{}, undefined],
])('the lease of credit reporting ends', (details, value) =>
  expect(transformData(details).at(-1)).toEqual({ name: 'Lease End', value }),
);
