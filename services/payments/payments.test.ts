import { setRefreshTokenLogic } from '@core/api/authRefresh';
import { configure } from '@core/api/configuration';
import { payments } from '@core/api/payments';
import { config } from '@core/config';
import type { PaymentField } from '@core/api/types';
import { startServices } from '../testing';

jest.mock('@core/services/sentry', () => ({ sentry: { captureException: jest.fn() } }));
jest.mock('@core/config', () => ({ config: { BEST_EGG_INTERNAL_API_KEY: 'key' } }));

const { call, control, signIn, url } = startServices();

/** Uses the app's own client, so that both sides have to agree on every operation. */
async function open(email = 'resident@example.test') {
  const { payment_token_info, id_token } = await signIn(email);
  const at = `${url()}/payments-service`;
  Object.assign(config, { BEST_EGG_HOST: `${url()}/flex-rent` });
  configure({
    appVersion: '1',
    appType: 'test',
    apiUrl: `${url()}/api`,
    paymentUrl: `${at}/graphql`,
    paymentStatusUrl: `${at}/status`,
    nextAutoPayUrl: `${at}/next-autopay`,
    autoPayFlowUrl: `${at}/autopay-flow`,
    mimoUrl: '',
    amenitiesUrl: '',
  });
  setRefreshTokenLogic({
    getToken: (isPayment) => (isPayment ? payment_token_info?.access_token : id_token),
    isOwn: () => true,
    getRefreshCall: () => undefined,
    refresh: async () => undefined,
  });
}
beforeEach(() => open());

const usd = (amount: number) => ({ currency: 'USD', amount });
const sum = (fields: PaymentField[] = []) =>
  fields.reduce((cents, { money }) => cents + (money?.amount ?? 0), 0);

const pay = (key: string, amount: number) =>
  payments.createOneTimePayment({
    post: {
      paymentFields: [{ key, money: usd(amount) }],
      feeAmount: usd(95),
      unitAmount: usd(amount),
      totalAmount: usd(amount + 95),
      paymentType: 'ACH',
      paymentMethodId: 1011,
      isExpressPay: false,
      notes: 'For July',
    },
  });

test('every resident has an account with two years behind it', async () => {
  for (const email of [
    'resident@example.test',
    'payments@example.test',
    'linked@example.test',
    'branded@example.test',
  ]) {
    await open(email);
    const [status, balance, methods, autopays, statements] = await Promise.all([
      payments.getPaymentStatus(),
      payments.getBalanceDetail(),
      payments.getPaymentMethods(),
      payments.getAutopays(),
      payments.getStatements(),
    ]);
    expect(status).toEqual({ state: 'HAS_BALANCE' });
    expect(sum(balance.paymentFields)).toBe(sum(balance.lineItems as PaymentField[]));
    expect(methods.map(({ __typename }) => __typename)).toEqual(['BankAccount', 'CreditCard']);
    expect(autopays.fixedAutopays).toHaveLength(1);
    expect(statements.length).toBeGreaterThanOrEqual(12);
    const statement = await call(statements[0]?.statementUrl?.slice(url().length) ?? '');
    expect(statement.body).toMatch(/^%PDF/);
  }
});

test('the history comes in pages that join without a gap', async () => {
  const ids: unknown[] = [];
  let after: string | undefined;
  do {
    const { edges = [], pageInfo } = await payments.getPaymentHistory(20, after);
    ids.push(...edges.map(({ node }) => node.transId));
    after = pageInfo?.hasNextPage ? edges.at(-1)?.cursor : undefined;
  } while (after);
  expect(ids.length).toBeGreaterThan(42);
  expect(new Set(ids).size).toBe(ids.length);
});

test('a payment is on its way until it is cancelled', async () => {
  const { transId = '', totalAmount } = await pay('rent', 10_000);
  expect(totalAmount).toEqual(usd(10_095));
  expect(await payments.getPaymentStatus()).toEqual({ state: 'PROCESSING' });
  const latest = async () => (await payments.getPaymentHistory(1)).edges?.[0]?.node;
  expect(await latest()).toMatchObject({
    transId,
    status: 'Processing',
    voidable: true,
    paymentMethodName: 'Harbor Bank 4821',
    paymentFields: [{ label: 'Rent', money: usd(10_000) }],
  });
  await payments.voidPayment({ id: 101, post: { transId } });
  expect(await latest()).toMatchObject({ status: 'Cancelled', voidable: false });
  expect(await payments.getPaymentStatus()).toEqual({ state: 'HAS_BALANCE' });
  await expect(payments.voidPayment({ id: 101, post: { transId } })).rejects.toThrow(
    'can no longer be cancelled',
  );
});

test('fees follow the amount', async () => {
  const fees = async (amount: number) =>
    (await payments.getFees([{ key: 'rent', money: usd(amount) }])).creditCardFee;
  expect((await fees(10_000))?.regular).toEqual(usd(250));
  expect((await fees(20_000))?.regular).toEqual(usd(500));
  expect(await payments.getVariableAutopayFees()).not.toHaveProperty('payPalFee');
});

test('methods are made, used and deleted, but not from under an autopay', async () => {
  const card = await payments.createPaymentCard({
    firstName: 'Jo',
    lastName: 'Ann Smith',
    address: '1 Main St',
    city: 'Austin',
    state: 'Texas',
    postalCode: '78701',
    country: 'US',
    expirationMonth: '4',
    expirationYear: '2031',
    cardNumber: '5555555555554444',
    verificationCode: '123',
    isDebitCard: true,
  });
  expect(card).toMatchObject({ __typename: 'DebitCard', cardHolderName: 'Jo Ann Smith', lastFour: '4444' });
  const post = { paymentType: 'DB', paymentMethodId: Number(card.id) } as const;
  const schedule = { frequency: 'MONTHLY', startDate: '2031-03-05T00:00:00.000-08:00', endDate: null };
  const { autopayId } = await payments.createVariableAutopay({
    ...post,
    feeAmount: usd(0),
    schedule,
    isExpressPay: false,
    maxLimit: usd(200_000),
  });
  await expect(payments.deletePaymentMethod({ post })).rejects.toThrow('used by an auto payment');
  expect((await payments.getAutopays()).variableAutopays).toMatchObject([
    { id: autopayId, debitDay: 5, nextDebitDate: '2031-03-05', maxLimit: usd(200_000) },
  ]);
  await payments.cancelAutopay({ id: Number(autopayId), type: 'Variable' });
  await payments.deletePaymentMethod({ post });
  expect(await payments.getPaymentMethods()).toHaveLength(2);
});

test('another account of the same bank login takes over the link and the autopays', async () => {
  const { token } = await payments.createPlaidLinkToken({ itemId: 'item-101' });
  expect(token).not.toBe((await payments.createPlaidLinkToken({ itemId: '' })).token);
  const account = await payments.updateAndCreatePlaidBankAccount({
    itemId: 'item-101',
    bankName: 'Harbor Bank',
    accountHolderName: 'Jordan Rivera',
    accountId: 'ins_3-7730',
    linkSessionId: 's',
    accountMask: '7730',
    accountName: 'Rainy Day Savings',
    institutionId: 'ins_3',
  });
  expect(account).toMatchObject({ lastFour: '7730', routingNumber: '021000021', bankName: 'Harbor Bank' });
  const [[item], { fixedAutopays }, methods] = await Promise.all([
    payments.getPlaidItems(),
    payments.getAutopays(),
    payments.getPaymentMethods(),
  ]);
  expect(item).toMatchObject({ itemId: 'item-101', tolvaAccountId: account.id });
  expect(fixedAutopays).toMatchObject([
    { paymentMethodId: Number(account.id), paymentMethod: 'Harbor Bank 7730' },
  ]);
  expect(methods.map(({ id }) => id)).toEqual([account.id, '1012']);
});

test('an autopay is skipped, resumed and cancelled', async () => {
  const autopay = { id: 1017, type: 'Fixed' } as const;
  await payments.skipAutopay(autopay);
  expect(await payments.getNextAutoPay()).toMatchObject({ nextAutopay: { skipped: true } });
  await payments.cancelSkipAutopay(autopay);
  expect(await payments.getNextAutoPay()).toMatchObject({ nextAutopay: { skipped: false } });
  await payments.cancelAutopay(autopay);
  expect(await payments.getNextAutoPay()).toEqual({});
});

test('credit reporting is joined and left, and past payments are bought', async () => {
  const person = { firstName: 'Jo', lastName: 'Smith', ssn: '123456789', birthDate: '1990-01-01' };
  const address = { address: '1 Main St', city: 'Austin', state: 'TX', postalCode: '78701' };
  const joined = await payments.creditReportingOptIn({ ...person, ...address, leaseMonthToMonth: true });
  expect(joined).toMatchObject({ levelCreditOptInState: 'active', lookBackEligible: true });
  const bought = await payments.purchaseLookBack({
    nameOnCard: 'Jo Smith',
    cardNumber: '4242424242424242',
    expiration: '2031-04-01 00:00:00',
    cvv: '123',
    addressLine1: '1 Main St',
    addressLine2: null,
    zip: '78701',
    city: 'Austin',
    state: 'TX',
  });
  expect(bought).toMatchObject({ lookBackEligible: false, purchaseDetails: { purchaseAmount: usd(4995) } });
  expect(await payments.getLookBackTrans()).toHaveLength(24);
  expect((await payments.creditReportingOptOut()).levelCreditOptInState).toBe('inactive');
  expect((await payments.creditReportingReactivate()).levelCreditOptInState).toBe('active');
  expect(JSON.stringify(await control('state'))).not.toMatch(/123456789|4242424242424242/);
});

test('PayPal approves an order on a page of its own', async () => {
  const order = await payments.initiatePayPalPayment({
    paymentFields: [{ key: 'rent', money: usd(100) }],
    feeAmount: usd(3),
    unitAmount: usd(100),
    totalAmount: usd(103),
    isExpressPay: false,
    returnUrl: 'http://app.test/return',
    cancelUrl: 'http://app.test/cancel',
  });
  const { body } = await call(order.approvalLink?.slice(url().length) ?? '');
  expect(body).toMatch(/\$1\.03.*href="http:\/\/app\.test\/return".*href="http:\/\/app\.test\/cancel"/s);
  const detail = await payments.getPayPalPaymentMethod({ orderId: order.payPalOrderId ?? '' });
  expect(detail).toMatchObject({ payPalEmail: 'resident@example.test' });
});

test('Flexible Rent knows whom it was opened for', async () => {
  const token = await payments.createBestEggToken('resident@example.test', 101);
  expect(token).not.toBe(await payments.createBestEggToken('resident@example.test', 102));
  await call('/flex-rent/enrollment', { body: { token } });
  expect(await payments.getBestEggStatus(101)).toEqual({ status: 'Enrolled' });
  expect(await payments.getBestEggStatus(102)).toEqual({ status: 'Not Enrolled' });
});

test('what a rule refuses has not happened', async () => {
  const extensions = { langKey: 'LITLE_FRAUD_TOOLKIT', details: { activeAutopaysCancelled: true } };
  const body = { data: null, errors: [{ message: 'No', path: ['createOneTimePayment'], extensions }] };
  await control('rules', { operation: 'createOneTimePayment', body });
  await expect(pay('rent', 100)).rejects.toMatchObject({ message: 'No', extensions });
  expect(await payments.getPaymentStatus()).toEqual({ state: 'HAS_BALANCE' });
});

test('every other operation is answered', async () => {
  const link = {
    accountHolderName: 'Jo',
    linkSessionId: 's',
    accountName: 'Checking',
    institutionId: 'ins_902',
  };
  const account = {
    ...link,
    bankName: 'Summit National',
    accountId: 'a',
    accountMask: '3359',
    token: 'public',
  };
  const check = await payments.captureCheck('picture');
  const answers = await Promise.all([
    payments.getPaymentOptions(true),
    payments.getAutopayConfig(),
    payments.getAutopayFlow(),
    payments.getFixedAutopayFees([{ key: 'rent', money: usd(100) }]),
    payments.getCreditReportingConfig(),
    payments.getReportedLevelCreditTrans(),
    payments.getCompanyMemos('uuid'),
    payments.getPmSettings(),
    payments.getCashPayConfig(),
    payments.createPlaidBankAccount(account),
    payments.createBankAccount(101, {
      accountHolderName: 'Jo',
      bankName: 'Cedar Credit Union',
      type: 'CHECKING',
      routingNumber: check.routingNumber ?? '',
      accountNumber: check.accountNumber ?? '',
      currencyCode: 'USD',
      isCheckCapture: true,
      checkImage: 'picture',
    }),
    payments.updatePlaidItem('item-101', true),
    payments.createFixedAutopay({
      paymentFields: [{ key: 'rent', money: usd(100) }],
      feeAmount: usd(95),
      unitAmount: usd(100),
      totalAmount: usd(195),
      paymentMethodId: 1011,
      paymentType: 'ACH',
      schedule: { frequency: 'MONTHLY', startDate: '2031-03-05T00:00:00.000-08:00', endDate: null },
      isExpressPay: false,
    }),
  ]);
  expect(answers.filter((answer) => !answer)).toEqual([]);
});
