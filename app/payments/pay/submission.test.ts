import * as fc from 'fast-check';
import type { CreateOneTimePaymentRequestInput, PaymentMethod, PaymentTransaction } from '@core/api/types';
import { localServices } from '@core/localServices';
import { authAction } from '@/store/authorization/actions';
import { createTestPhone } from '@/store/root/testPhone';
import { demoPassword } from '../../../services/demoAccounts';
import { createServices } from '../../../services/server';

const resident = 102;
const bank: PaymentMethod = { __typename: 'BankAccount', id: `${resident}1` };
const usd = (amount: number) => ({ currency: 'USD', amount });

/** Each carries a note of its own, by which it is found again. */
const paymentOf = (notes: string, amount: number): CreateOneTimePaymentRequestInput => ({
  post: {
    paymentFields: [{ key: 'rent', money: usd(amount) }],
    feeAmount: usd(95),
    unitAmount: usd(amount),
    totalAmount: usd(amount + 95),
    paymentType: 'ACH',
    paymentMethodId: Number(bank.id),
    isExpressPay: false,
    notes,
  },
});

let close = () => Promise.resolve();
afterEach(() => close());

/** The app with the local services behind it, and a resident who opens one wizard after the other. */
async function openApp() {
  const services = await createServices({ port: 0, webRoot: 'public' });
  close = services.close;
  const app = await (await createTestPhone(() => undefined)).startApp();
  const [{ default: axios }, { api }, { createOperations }, { createSubmission }] = await Promise.all([
    import('axios'),
    import('@core/api'),
    import('../state/operations'),
    import('../wizard/submission'),
  ]);
  const urls = localServices(services.url);
  api.configure({
    ...{
      appVersion: '1',
      appType: 'test',
      nextAutoPayUrl: '',
      autoPayFlowUrl: '',
      mimoUrl: '',
      amenitiesUrl: '',
    },
    apiUrl: urls.API_URL ?? '',
    paymentUrl: urls.PAYMENT_URL ?? '',
    paymentStatusUrl: urls.PAYMENT_STATUS_URL ?? '',
  });
  const account = { user_or_email: 'payments@example.test', password: demoPassword };
  const { data: signIn } = await axios.post(`${urls.API_URL}/login`, account);
  app.dispatch(authAction.saveAuth({}, signIn));

  const { makePayment } = createOperations(app.run);
  return {
    openWizard: () => createSubmission(makePayment, () => undefined),
    order: (rule: object) => axios.post(`${services.url}/__dev/rules`, rule),
    async getPayments(): Promise<PaymentTransaction[]> {
      const { data } = await axios.get(`${services.url}/__dev/state`);
      return data.payment_accounts[resident].transactions;
    },
  };
}

const operation = 'createOneTimePayment';
const refusal = { data: null, errors: [{ message: 'No', extensions: {} }] };
const faults = {
  none: [],
  slow: [{ operation, delay: 5 }],
  refused: [{ operation, body: refusal }],
  expired: [{ operation, status: 401 }],
  failed: [{ operation, status: 500 }],
  'cut before': [{ operation, drop: 'before' }],
  'cut after': [{ operation, drop: true }],
  'cut twice': [
    { operation, drop: true },
    { operation: 'getTransactions', drop: true },
  ],
  'no history': [{ operation: 'getTransactions', status: 500 }],
};
type Fault = keyof typeof faults;

const press = fc.record({
  fault: fc.constantFrom<Fault[]>('none', ...(Object.keys(faults) as Fault[])),
  taps: fc.integer({ min: 1, max: 3 }),
});
const wizard = fc.record({
  amount: fc.integer({ min: 1, max: 300_000 }),
  presses: fc.array(press, { minLength: 1, maxLength: 5 }),
});

test('whatever happens on the way, a wizard makes one payment at most, and a receipt stands for it', async () => {
  const { openWizard, order, getPayments } = await openApp();
  const before = (await getPayments()).length;
  const asked = new Map<string, number>();
  const receipts = new Map<string, string>();

  const life = fc.asyncProperty(fc.array(wizard, { minLength: 1, maxLength: 5 }), async (wizards) => {
    for (const { amount, presses } of wizards) {
      const notes = `wizard ${asked.size}`;
      asked.set(notes, amount);
      const submit = openWizard();
      for (const { fault, taps } of presses) {
        for (const rule of faults[fault]) await order(rule);
        const results = await Promise.all(
          Array.from({ length: taps }, () => submit(paymentOf(notes, amount), bank)),
        );
        for (const result of results) {
          if (result?.outcome !== 'paid') continue;
          expect(receipts.has(notes)).toBe(false);
          expect(result.receipt).toMatchObject({ unitAmount: amount, totalFee: 95 });
          receipts.set(notes, String(result.receipt.transId));
        }
      }
    }
    const payments = await getPayments();
    const made = payments.slice(0, payments.length - before);
    const notes = made.map((payment) => payment.notes ?? '');
    expect(new Set(notes).size).toBe(notes.length);
    expect(made.map(({ unitAmount }) => unitAmount?.amount)).toEqual(notes.map((note) => asked.get(note)));
    const byNote = new Map(made.map(({ notes: note, transId }) => [note, String(transId)]));
    for (const [note, transId] of receipts) expect(byNote.get(note)).toBe(transId);
  });
  await fc.assert(life, { numRuns: 25, endOnFailure: true });
  expect(receipts.size).toBeGreaterThan(0); // it isn't faults all the way
}, 120_000);
