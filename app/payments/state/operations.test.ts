import { DateTime } from 'luxon';
import type { Answer, Received } from '@core/api/testServer';
import type { CreateOneTimePaymentRequestInput, PaymentCardInput, PaymentMethod } from '@core/api/types';
import { authAction } from '@/store/authorization/actions';
import { createTestPhone, hurry, signInOf, until } from '@/root/testPhone';
import { unitAction } from '@/store/unit/actions';
import { type ServerItem, takeFormSnapshot } from '@/store/unanswered/arrived';
import { appMessages } from '@/vocabulary/appMessages';
import { getKnownAutopays, getKnownMethods, getKnownPayments } from './known';
import type { PaymentsState } from './reducer';

type Phone = Awaited<ReturnType<typeof createTestPhone>>;

/** Answers requests for one root field or address. If it returns `undefined`, the connection is cut. */
type Respond = (variables: { input?: unknown }) => Answer | Promise<Answer>;

const usd = (amount: number) => ({ currency: 'USD', amount });
const edge = (transId: string, fields = {}) => ({ cursor: transId, node: { transId, ...fields } });
const pageOf = (edges: object[], hasNextPage = false) => ({ edges, pageInfo: { hasNextPage } });
const says = (name: string, value: unknown): Answer => ({ body: { data: { [name]: value } } });
const refuses = (message: string, extensions = {}): Answer => ({
  body: { data: null, errors: [{ message, extensions }] },
});

/** The reason of a refusal. Without a reason the change may have been made all the same. */
const refusal = { langKey: 'NO' };

const bank: PaymentMethod = {
  __typename: 'BankAccount',
  id: '1',
  bankName: 'Harbor Bank',
  lastFour: '4821',
  isTan: true,
};
const card: PaymentMethod = { __typename: 'CreditCard', id: '2', network: 'VISA', lastFour: '4242' };
const autopay = (id: number) => ({ id, skipped: false });

let phone: Phone;
let responses: Record<string, Respond>;
let asked: string[];

const nameOf = ({ url, body }: Received) =>
  (body && /{\s*(\w+)/.exec(JSON.parse(body).query)?.[1]) || url.slice(1);

beforeEach(async () => {
  asked = [];
  responses = {
    'payment-status': () => ({ body: { state: 'HAS_BALANCE' } }),
    getBalanceDetail: () => says('getBalanceDetail', { paymentFields: [{ key: 'rent', money: usd(900) }] }),
    getTransactions: () => says('getTransactions', pageOf([edge('t2'), edge('t1')], true)),
    getPaymentMethods: () => says('getPaymentMethods', [bank, card]),
    getAutopays: () => says('getAutopays', { fixedAutopays: [1, 2, 3].map(autopay) }),
  };
  phone = await createTestPhone((request) => {
    const name = nameOf(request);
    asked.push(name);
    const respond = responses[name];
    return respond ? respond(request.body ? JSON.parse(request.body).variables : {}) : { body: { data: {} } };
  });
});

async function open(name = 'Ada') {
  const app = await phone.startApp();
  if (!app.getState().authorization.isAuth) app.dispatch(authAction.saveAuth(...signInOf(name)));
  const { createOperations } = await import('./operations');
  const { getPayments } = await import('./selectors');
  const shown = () => getPayments(app.getState());
  return {
    ...app,
    ...createOperations(app.run),
    shown,
    /** The snapshot that a form takes when it opens. */
    open: (getKnown: (payments: PaymentsState) => readonly ServerItem[] | undefined) =>
      takeFormSnapshot(getKnown(shown())),
  };
}

/** Delays an answer until the returned function is called. */
function held(name: string) {
  const respond = responses[name];
  let letGo = () => {};
  const released = new Promise<void>((release) => (letGo = release));
  responses[name] = async (variables) => {
    const answer = await respond?.(variables); // the answer at the time of the request
    await released;
    return answer;
  };
  return () => {
    if (respond) responses[name] = respond;
    letGo();
  };
}
/** After a minute no earlier request can still be running. */
function passAMinute() {
  const { now } = Date;
  jest.spyOn(Date, 'now').mockImplementation(() => now() + 60_000);
}
afterEach(() => jest.restoreAllMocks());

const count = (name: string) => asked.filter((other) => other === name).length;

test('loaded data are shown while others are still loading, and stay when a later load fails', async () => {
  const letGo = held('getCashPayConfig');
  const app = await open();
  const loading = app.init();
  expect(app.shown()).toMatchObject({ balanceDetail: {}, failed: {} });
  await until(() => app.shown().paymentStatus?.state === 'HAS_BALANCE' && !!app.shown().balanceDetail.data);
  letGo();
  await loading;

  responses = { 'payment-status': () => undefined, getTransactions: () => undefined };
  await app.init();
  expect(app.messages).toContain('Unable to retrieve payment information. Error: Network error');
  expect(app.shown()).toMatchObject({ failed: { paymentStatus: true } });
  expect(app.shown().paymentHistory.data).toHaveLength(2);
  await app.close();
  expect((await open()).shown()).toMatchObject({ paymentStatus: { state: 'HAS_BALANCE' }, failed: {} });
});

test('a failed first load can be retried', async () => {
  const { getBalanceDetail } = responses;
  responses.getBalanceDetail = () => ({ status: 500 });
  const app = await open();
  await app.init();
  expect(app.shown()).toMatchObject({ balanceDetail: {}, failed: { balanceDetail: true } });
  Object.assign(responses, { getBalanceDetail });
  await app.init();
  expect(app.shown()).toMatchObject({ balanceDetail: { data: {} }, failed: { balanceDetail: false } });
});

test('a late answer doesn’t replace a newer one', async () => {
  const app = await open();
  const letGo = held('getPaymentMethods');
  const earlier = app.fetchPaymentMethods();
  await until(() => count('getPaymentMethods') === 1);
  responses.getPaymentMethods = () => says('getPaymentMethods', [card]);
  await app.fetchPaymentMethods();
  letGo();
  responses.getPaymentMethods = () => says('getPaymentMethods', [card]);
  await earlier;
  expect(app.shown().paymentMethods.data).toEqual([card]);
});

test('an answer from before an edit doesn’t revert it', async () => {
  const app = await open();
  await app.fetchPaymentMethods();
  const letGo = held('getPaymentMethods');
  const reading = app.fetchPaymentMethods();
  await until(() => count('getPaymentMethods') === 2);
  await app.deletePaymentMethod(bank);
  letGo();
  responses.getPaymentMethods = () => says('getPaymentMethods', [card]);
  await reading;
  expect(count('getPaymentMethods')).toBe(3);
  expect(app.shown().paymentMethods.data).toEqual([card]);
});

test('a refusal reverts only its own edit, in its old place', async () => {
  const app = await open();
  await app.fetchAutoPays();
  responses.cancelAutopay = ({ input }) =>
    JSON.stringify(input).includes('"id":3') ? says('cancelAutopay', {}) : refuses('Too late', refusal);
  const letGo = held('cancelAutopay');
  const edits = [1, 2, 3].map((id) => app.cancelAutopay(id, 'Fixed'));
  const skipping = app.skipAutopay(2, 'Fixed');
  expect(app.shown().autopays.data?.fixedAutopays).toEqual([]);
  letGo();
  await Promise.all([...edits, skipping]);
  expect(app.shown().autopays.data?.fixedAutopays).toEqual([autopay(1), { id: 2, skipped: true }]);
  expect(app.messages).toEqual(Array(2).fill('Unable to cancel the current auto payment. Error: Too late'));
});

test('of several edits only the refused ones are reverted', async () => {
  const app = await open();
  await app.fetchAutoPays();
  responses.cancelAutopay = () => refuses('No', refusal);
  await app.cancelOrSkipAutopay([
    { autoPayId: 1, autopayType: 'Fixed', action: 'cancel' },
    { autoPayId: 2, autopayType: 'Fixed', action: 'skip' },
  ]);
  expect(app.shown().autopays.data?.fixedAutopays).toEqual([
    autopay(1),
    { id: 2, skipped: true },
    autopay(3),
  ]);
  expect([count('getAutopays'), count('next-autopay')]).toEqual([1, 1]);
});

test('after a cancellation whose reply got lost, the payment, the balance and the status are read again', async () => {
  const app = await open();
  await app.refreshPaymentHistory();
  responses.voidPayment = () => undefined;
  responses['payment-status'] = () => ({ body: { state: 'UNLOCKED_ZERO' } });
  responses.getTransactions = () => says('getTransactions', pageOf([edge('t2', { status: 'Cancelled' })]));
  await app.voidPayment('t2');
  expect(app.shown().paymentHistory.data?.[0]?.node.status).toBe('cancelled');
  expect(app.messages).toEqual([]);
  expect(app.shown().paymentStatus?.state).toBe('UNLOCKED_ZERO');
});

test('after a refused cancellation the history says why, and stays as far as it was read', async () => {
  const app = await open();
  await app.refreshPaymentHistory();
  responses.getTransactions = () => says('getTransactions', pageOf([edge('t0')]));
  await app.getNextPaymentHistory();
  responses.voidPayment = () => refuses('Not any more', refusal);
  const paidOut = edge('t2', { status: 'Paid Out' });
  responses.getTransactions = () => says('getTransactions', pageOf([paidOut, edge('t1')], true));
  await app.voidPayment('t2');
  expect(app.messages).toHaveLength(1);
  expect(app.shown().paymentHistory.data).toEqual([paidOut, edge('t1'), edge('t0')]);
});

test('a charge whose amount can’t be read doesn’t count as nothing', async () => {
  const app = await open();
  const answerWith = (money: unknown) => {
    responses.getBalanceDetail = () => says('getBalanceDetail', { paymentFields: [{ key: 'rent', money }] });
    return app.fetchBalanceDetail();
  };
  expect(await answerWith(usd(100))).toBe(true);
  for (const odd of [{ currency: 'USD', amount: '1,390.00' }, { amount: 139000 }, '1390'])
    expect(await answerWith(odd)).toBe(false);
  expect(app.shown().balanceDetail.data?.paymentFields?.[0]?.money).toEqual(usd(100));
  for (const none of [null, { currency: 'USD', amount: null }]) expect(await answerWith(none)).toBe(true);
});

test('the next page of the history is read once, and a failure removes nothing', async () => {
  const app = await open();
  await app.refreshPaymentHistory();
  responses.getTransactions = () => ({ status: 500 });
  await app.getNextPaymentHistory();
  expect(app.shown().paymentHistory).toMatchObject({ data: [{}, {}], hasNextPage: true });
  responses.getTransactions = () => says('getTransactions', pageOf([edge('t0')]));
  await Promise.all([app.getNextPaymentHistory(), app.getNextPaymentHistory()]);
  expect(app.shown().paymentHistory.data?.map(({ cursor }) => cursor)).toEqual(['t2', 't1', 't0']);
  expect(phone.server.received.at(-1)?.body).toContain('after: \\"t1\\"');
});

test('after a restart the history has its first page, and the next one follows it', async () => {
  const app = await open();
  const edges = Array.from({ length: 25 }, (_, index) => edge(`t${index}`));
  responses.getTransactions = () => says('getTransactions', pageOf(edges.slice(0, 20), true));
  await app.refreshPaymentHistory();
  responses.getTransactions = () => says('getTransactions', pageOf(edges.slice(20)));
  await app.getNextPaymentHistory();
  expect(app.shown().paymentHistory).toMatchObject({ data: edges, hasNextPage: false });
  await app.close();

  const next = await open();
  expect(next.shown().paymentHistory).toMatchObject({ data: edges.slice(0, 20), hasNextPage: true });
  await next.getNextPaymentHistory();
  expect(next.shown().paymentHistory).toMatchObject({ data: edges, hasNextPage: false });
});

test('the company’s memos are read once the company is known', async () => {
  responses.getCompanyMemos = () => says('getCompanyMemos', [{ type: 'home_disclaimer', message: 'Hello' }]);
  const app = await open();
  await app.init();
  expect(count('getCompanyMemos')).toBe(0);
  app.dispatch(unitAction.fetchUnitSuccess({ id: 1, property: { company_uuid: 'c' } }));
  await until(() => app.shown().companyMemos.data?.[0]?.message === 'Hello');
});

test('nothing of a resident is stored after the sign-out', async () => {
  const app = await open();
  const letGo = held('getPaymentMethods');
  const reading = app.fetchPaymentMethods();
  await until(() => count('getPaymentMethods') === 1);
  app.dispatch(authAction.deauth());
  letGo();
  expect(await reading).toBeUndefined();
  await new Promise((later) => setTimeout(later, 50));
  expect(app.shown().paymentMethods.data).toBeUndefined();
});

test('screens get identical objects as long as the content is the same', async () => {
  const app = await open();
  await app.init();
  const getContent = () => Object.entries(app.shown()).filter(([name]) => name !== 'balanceReadAt');
  const before = getContent();
  await app.init();
  for (const [index, [, content]] of getContent().entries()) expect(content).toBe(before[index]?.[1]);
});

const input: CreateOneTimePaymentRequestInput = {
  post: {
    paymentFields: [{ key: 'rent', money: usd(900) }],
    feeAmount: usd(95),
    unitAmount: usd(900),
    totalAmount: usd(995),
    paymentType: 'ACH',
    paymentMethodId: 1,
    isExpressPay: false,
    notes: '',
  },
};
const paid = says('createOneTimePayment', { transId: 't3', unitAmount: usd(900), feeAmount: usd(96) });

test('two presses make one payment, which the home and the history show at once', async () => {
  const rent = { key: 'rent', label: 'Rent', money: usd(1000) };
  responses.getBalanceDetail = () => says('getBalanceDetail', { paymentFields: [rent] });
  responses.createOneTimePayment = () => paid;
  const app = await open();
  await app.fetchBalanceDetail();
  const outcomes = await Promise.all([app.makePayment(input, bank), app.makePayment(input, bank)]);
  expect(outcomes).toEqual([
    {
      outcome: 'paid',
      receipt: { transId: 't3', transactionDate: undefined, unitAmount: 900, totalFee: 96 },
    },
    { outcome: 'busy' },
  ]);
  expect(count('createOneTimePayment')).toBe(1);
  expect(app.shown().paymentStatus?.state).toBe('PROCESSING');
  const made = { transId: 't3', paymentFields: [{ ...rent, money: usd(900) }] };
  expect(app.shown().paymentHistory.data?.[0]?.node).toMatchObject(made);
});

const autopayOnItsWay = edge('t3', { isAutopay: true, status: 'Processing' });
/** The service lists one amount only, here that with the fee. */
const found = edge('t3', { totalAmount: usd(995), transactionDate: new Date().toISOString() });
const declined = edge('t3', { totalAmount: usd(995), status: 'Declined' });
const today = DateTime.now().toFormat('MM/dd/yyyy');

test.each([
  [
    'was made',
    [found, edge('t2')],
    'PROCESSING',
    `Your payment of $9.95 was submitted on ${today}. Please check it before you make another.`,
  ],
  [
    'is being made',
    [edge('t2'), edge('t1')],
    'PROCESSING',
    'Your last payment is still being processed. Please check it before you make another.',
  ],
  [
    'was declined',
    [declined, edge('t2')],
    'HAS_BALANCE',
    'Your payment of $9.95 was declined. You can try again.',
  ],
  ['was not made', [edge('t2'), edge('t1')], 'HAS_BALANCE', undefined],
  ['was not made, while an autopay was', [autopayOnItsWay, edge('t2')], 'PROCESSING', undefined],
])('a payment whose reply got lost and that %s', async (_case, history, state, told) => {
  hurry();
  const app = await open();
  await app.init();
  const opened = app.open(getKnownPayments);
  const lost =
    'Unable to submit the payment. Network error\n\nIt may have gone through anyway. Please check before you try again.';
  responses.createOneTimePayment = () => {
    responses['payment-status'] = responses.getTransactions = () => undefined;
    return undefined;
  };
  expect(await app.makePayment(input, bank, opened)).toEqual({ outcome: 'failed' });
  expect(await app.makePayment(input, bank, opened)).toEqual({ outcome: 'failed' });
  expect(app.messages).toEqual([lost, lost]);
  expect(count('createOneTimePayment')).toBe(1);
  await app.close();

  passAMinute();
  const later = await open();
  responses.getTransactions = () => says('getTransactions', pageOf(history));
  responses['payment-status'] = () => ({ body: { state } });
  responses.createOneTimePayment = () => paid;
  const outcome = told ? 'found' : 'paid';
  expect(await later.makePayment(input, bank)).toMatchObject({ outcome });
  expect(later.messages).toEqual(told ? [told] : []);
  expect(count('createOneTimePayment')).toBe(told ? 1 : 2);
});

test('a payment whose reply got lost is looked up at once; the next press makes a new one', async () => {
  const app = await open();
  await app.init();
  responses.createOneTimePayment = () => {
    responses.getTransactions = () => says('getTransactions', pageOf([found, edge('t2'), edge('t1')]));
    return undefined;
  };
  const press = async () => {
    const opened = app.open(getKnownPayments);
    return (await app.makePayment(input, bank, opened))?.outcome;
  };
  expect(await press()).toBe('found');
  responses.createOneTimePayment = () => paid;
  expect(await press()).toBe('paid');
});

test('earlier payments, which come with the next page of the history, aren’t taken for new ones', async () => {
  const edges = Array.from({ length: 21 }, (_, index) => edge(`t${index}`));
  responses.getTransactions = () => says('getTransactions', pageOf(edges.slice(0, 20), true));
  responses.createOneTimePayment = () => paid;
  const app = await open();
  await app.init();
  const opened = app.open(getKnownPayments);
  const first = responses.getTransactions;
  responses.getTransactions = () => says('getTransactions', pageOf(edges.slice(20)));
  await app.getNextPaymentHistory();
  responses.getTransactions = first;
  expect(await app.makePayment(input, bank, opened)).toMatchObject({ outcome: 'paid' });
});

const cancelled = { activeAutopaysCancelled: true };
test.each([
  ['', {}, 'failed', 'Unable to submit the payment. No.'],
  ['LITLE_PRIOR_CHARGEBACK', {}, 'fraud', 'Your payment was unsuccessful (Harbor Bank #4821). No.'],
  [
    'LITLE_FRAUD_TOOLKIT',
    cancelled,
    'fraud',
    'Your payment was unsuccessful (Harbor Bank #4821). No. The AutoPay associated with this card has been cancelled and needs to be re-established with a new card.',
  ],
  [
    'PLAID_SERVICE_API_ERROR',
    {},
    'failed',
    'We have experienced an error while processing your payment. Please try again or use a different payment method.',
  ],
  ['PLAID_INSUFFICIENT_FUNDS', {}, 'insufficientFunds', undefined],
  ['PLAID_LOGIN_REQUIRED', {}, 'failed', 'Unable to submit the payment. No.'],
])('a payment refused by "%s"', async (langKey, details, outcome, message) => {
  responses.createOneTimePayment = () => refuses('No.', { langKey, details });
  const app = await open();
  expect(await app.makePayment(input, bank)).toEqual({ outcome });
  expect(app.messages).toEqual(message ? [message] : []);
  await until(() => outcome !== 'fraud' || count('getPaymentMethods') === 1);
  expect(count('getAutopays')).toBe(details === cancelled ? 1 : 0);
});

test.each([
  [422, 2],
  [502, 1],
])(
  'while the history can’t be read, two presses with the status %d send %d payments',
  async (status, sent) => {
    hurry();
    const app = await open();
    responses.createOneTimePayment = () => ({ status });
    responses.getTransactions = () => undefined;
    const press = () => app.makePayment(input, bank);
    expect([await press(), await press()]).toEqual([{ outcome: 'failed' }, { outcome: 'failed' }]);
    expect(count('createOneTimePayment')).toBe(sent);
  },
);

test('PayPal methods, which have no number, are named in the refusal', async () => {
  responses.createOneTimePayment = () => refuses('No.', { langKey: 'LITLE_FRAUD_TOOLKIT' });
  const app = await open();
  await app.makePayment(input, { __typename: 'PayPal', id: '3' });
  expect(app.messages).toEqual(['Your payment was unsuccessful (PayPal). No.']);
});

test('an account whose bank requires a new login is reported with its link', async () => {
  responses.createOneTimePayment = () => refuses('No.', { langKey: 'PLAID_LOGIN_REQUIRED' });
  responses.getPaymentOptions = () => says('getPaymentOptions', { plaid: true });
  responses.getPlaidItems = () =>
    says('getPlaidItems', [{ itemId: 'i', tolvaAccountId: '1', reauthRequired: true }]);
  const app = await open();
  await app.init();
  expect(await app.makePayment(input, bank)).toEqual({ outcome: 'loginRequired' });
  expect(app.messages).toEqual([]);
});

test('the look-back is bought once, even when the reply got lost', async () => {
  responses.purchaseLookBack = () => undefined;
  const app = await open();
  const order = {
    nameOnCard: 'Ada',
    cardNumber: '4242424242424242',
    expiration: '2031-04-01 00:00:00',
    cvv: '123',
    addressLine1: '1 Main St',
    addressLine2: null,
    zip: '78701',
    city: 'Austin',
    state: 'TX',
  };
  const buy = () => app.purchaseLookBack(order, () => true);
  expect(await Promise.all([buy(), buy()])).toEqual([false, false]);
  responses.getCreditReportingConfig = () =>
    says('getCreditReportingConfig', { purchaseDetails: { purchaseDate: '2026-01-01' } });
  expect(await buy()).toBe(true);
  expect(count('purchaseLookBack')).toBe(1);
  await app.close();
  expect(phone.stored()).not.toContain(order.cardNumber);
});

test('an autopay whose reply got lost isn’t scheduled again, nor a second one of the full balance', async () => {
  hurry();
  responses.createVariableAutopay = () => undefined;
  const app = await open();
  await app.init();
  const opened = app.open(getKnownAutopays);
  const order = { feeAmount: usd(95), paymentType: 'ACH', paymentMethodId: 1, isExpressPay: false } as const;
  const schedule = { frequency: 'MONTHLY', startDate: '2027-01-15T00:00:00.000-08:00', endDate: null };
  const press = () => app.scheduleVAP({ ...order, schedule }, opened);
  expect(await Promise.all([press(), press()])).toEqual([{ outcome: 'failed' }, { outcome: 'busy' }]);
  expect(app.messages).toEqual([
    expect.stringMatching(/^Your last auto payment is still being scheduled/),
    'Unable to schedule auto payment. Error: Network error\n\nIt may have gone through anyway. Please check before you try again.',
  ]);
  const fixedAutopays = [1, 2, 3].map(autopay);
  responses.getAutopays = () => says('getAutopays', { fixedAutopays, variableAutopays: [autopay(1)] });
  expect(await press()).toEqual({ outcome: 'found' });
  expect(await app.scheduleVAP({ ...order, schedule }, app.open(getKnownAutopays))).toEqual({
    outcome: 'failed',
  });
  expect(app.messages.at(-1)).toMatch(/An autopay to pay your Full Balance already exists\.$/);
  expect(count('createVariableAutopay')).toBe(1);

  const amounts = { unitAmount: usd(900), totalAmount: usd(995), paymentFields: [] };
  responses.createFixedAutopay = () => says('createFixedAutopay', { autopayId: 4 });
  responses.getAutopays = () => undefined;
  expect(await app.scheduleFAP({ ...order, ...amounts, schedule }, app.open(getKnownAutopays))).toEqual({
    outcome: 'scheduled',
  });
  expect(app.shown().autopays.data?.fixedAutopays?.at(-1)).toMatchObject({
    id: 4,
    paymentMethod: 'Harbor Bank 4821',
    nextDebitDate: '2027-01-15',
  });
});

test('a card whose reply got lost is found, and the same one isn’t saved again', async () => {
  const app = await open();
  await app.init();
  const opened = app.open(getKnownMethods);
  const saved = { ...card, id: '3', lastFour: '1111' };
  responses.createPaymentCard = () => {
    responses.getPaymentMethods = () => says('getPaymentMethods', [saved, bank, card]);
    return undefined;
  };
  const entry = { cardNumber: '4111111111111111' } as PaymentCardInput;
  expect(await app.createPaymentMethod(entry, opened)).toEqual(saved);
  expect(await app.createPaymentMethod(entry, opened)).toEqual(saved); // the form was still open
  expect(count('createPaymentCard')).toBe(1);
  expect(app.messages).toEqual([]);
  await app.close();
  expect(phone.stored()).not.toContain(entry.cardNumber);
});

test('credit reporting is read again when the reply to a change got lost', async () => {
  const isIn = { levelCreditEligible: true, levelCreditOptInState: 'active' };
  const app = await open();
  responses.creditReportingReactivate = () => undefined;
  responses.getCreditReportingConfig = () => says('getCreditReportingConfig', isIn);
  expect(await app.creditReportingReactivate()).toBe(true);
  expect(app.shown().creditReportingConfig).toEqual(isIn);
  responses.creditReportingOptout = () => undefined;
  expect(await app.levelCreditOptOut()).toBe(false);
  expect(app.messages.at(-1)).toMatch(/^Unable to opt out/);
});

test('what became of a change to the property’s own reporting is seen in its own flag and details', async () => {
  const app = await open();
  const held = { firstName: 'Sam', lastName: 'Rivera', leaseMonthToMonth: true };
  const config = { optedIn: true, levelCreditEligible: true, creditReportingDetails: held };
  responses.getCreditReportingConfig = () => says('getCreditReportingConfig', config);
  responses.creditReportingOptout = () => undefined;
  expect(await app.creditReportingOptOut()).toBe(false);

  const home = { address: '', city: '', state: '', postalCode: '' };
  const sent = { ...held, ...home, ssn: '123456789', birthDate: '1990-04-05' };
  responses.creditReportingOptin = () => undefined;
  expect(await app.creditReportingOptIn(sent)).toBe(true);
  expect(await app.creditReportingOptIn({ ...sent, lastName: 'Okafor' })).toBe(false);
});

test('skipping a payment and undoing it are sent in order', async () => {
  const app = await open();
  await app.fetchAutoPays();
  responses.skipAutopay = () => says('skipAutopay', {});
  responses.cancelSkipAutopay = () => says('cancelSkipAutopay', {});
  const letGo = held('skipAutopay');
  const edits = [app.skipAutopay(1, 'Fixed'), app.cancelSkipAutopay(1, 'Fixed')];
  expect(app.shown().autopays.data?.fixedAutopays?.[0]).toEqual(autopay(1));
  await until(() => count('skipAutopay') === 1);
  expect(count('cancelSkipAutopay')).toBe(0);
  letGo();
  await Promise.all(edits);
  expect(count('cancelSkipAutopay')).toBe(1);
});

test('the autopay rules are read again when the first load has missed them', async () => {
  responses['autopay-flow'] = () => ({ status: 500 });
  const app = await open();
  expect(await app.fetchInitialAP([])).toBeUndefined();
  responses['autopay-flow'] = () => ({ body: { state: 'NO_AUTOPAY' } });
  expect(await app.fetchInitialAP([])).toEqual({});
  expect([count('autopay-flow'), count('getVariableAutopayFees')]).toEqual([2, 0]);
  responses['autopay-flow'] = () => ({ body: { state: 'VAP' } });
  await app.init();
  responses.getVariableAutopayFees = () => says('getVariableAutopayFees', { achFee: { regular: usd(95) } });
  expect(await app.fetchInitialAP([])).toMatchObject({
    allowedMethods: [bank, card],
    variableFees: { achFee: { regular: usd(95) } },
  });
});

test('a wizard starts with what could be fetched', async () => {
  responses.getFees = () => refuses('No fees');
  responses.getPaymentOptions = () => says('getPaymentOptions', { ach: true });
  const app = await open();
  const charges = [{ key: 'rent', money: usd(900) }];
  expect(await app.fetchInitOTP(charges)).toMatchObject({
    allowedMethods: [bank, card],
    paymentOptions: { ach: true },
    fees: undefined,
  });
  expect(app.messages).toEqual([]); // the page that needs them requests them again
  await app.fetchInitOTP(charges, appMessages.failedToInitOTP);
  expect(app.messages).toEqual(['Unable to retrieve one time payment information. Error: No fees']);
  expect(await app.fetchInitOTP([])).toMatchObject({ fees: {} });
  expect(count('getFees')).toBe(2);
});

test.each([
  [{ routingNumber: '021000021', accountNumber: '123' }, []],
  [
    { routingNumber: '0', accountNumber: '123' },
    ['Unable to retrieve info on captured check. Please Retake Photo.'],
  ],
  [{ routingNumber: '021000021' }, ['Unable to retrieve info on captured check. Please Retake Photo.']],
])('the picture of a check with %j', async (numbers, messages) => {
  responses.captureCheck = () => says('captureCheck', numbers);
  const app = await open();
  expect(await app.captureCheck('picture')).toEqual(messages.length ? undefined : numbers);
  expect(app.messages).toEqual(messages);
});
