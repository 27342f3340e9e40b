import * as fc from 'fast-check';
import type { CreateOneTimePaymentRequestInput, PaymentMethod, PaymentTransaction } from '@core/api/types';
import { localServices } from '@core/localServices';
import { authAction } from '@/store/authorization/actions';
import { createTestPhone, hurry } from '@/root/testPhone';
import { takeFormSnapshot } from '@/store/unanswered/arrived';
import { getNotes } from '@/store/unanswered/reducer';
import { demoPassword } from '../../../services/demoAccounts';
import { createServices } from '../../../services/server';
import { getKnownPayments } from '../state/known';

const resident = 102;
const bank: PaymentMethod = { __typename: 'BankAccount', id: `${resident}1` };
const usd = (amount: number) => ({ currency: 'USD', amount });

/** Each payment has its own note, which identifies it in the service's records. */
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

let endings: (() => unknown)[] = [];
async function end() {
  for (const close of endings) await close();
  endings = [];
}
afterEach(end);
afterEach(() => jest.restoreAllMocks());

/** A phone with the local services behind it. */
async function createResident() {
  const services = await createServices({ port: 0, webRoot: 'public' });
  endings.push(services.close);
  const phone = await createTestPhone(() => undefined);
  const { default: axios } = jest.requireActual<typeof import('axios')>('axios/dist/node/axios.cjs');
  const urls = localServices(services.url);
  const account = { user_or_email: 'payments@example.test', password: demoPassword };

  async function startApp() {
    const app = await phone.startApp();
    const [{ api }, { createOperations }, { getPayments }] = await Promise.all([
      import('@core/api'),
      import('../state/operations'),
      import('../state/selectors'),
    ]);
    api.configure({
      appVersion: '1',
      appType: 'test',
      apiUrl: urls.API_URL ?? '',
      paymentUrl: urls.PAYMENT_URL ?? '',
      paymentStatusUrl: urls.PAYMENT_STATUS_URL ?? '',
      nextAutoPayUrl: urls.NEXT_AUTO_PAY_URL ?? '',
      autoPayFlowUrl: urls.AUTOPAY_FLOW_URL ?? '',
      mimoUrl: '',
      amenitiesUrl: '',
    });
    const { fetchInitOTP, makePayment, refreshPaymentHistory } = createOperations(app.run);
    const getHistory = () => getPayments(app.getState()).paymentHistory.data ?? [];
    return {
      kill: app.kill,
      async goHome() {
        if (!app.getState().authorization.isAuth)
          app.dispatch(authAction.saveAuth({}, (await axios.post(`${urls.API_URL}/login`, account)).data));
        await refreshPaymentHistory();
      },
      isShown: (notes: string) => getHistory().some(({ node }) => node.notes === notes),
      /** Returns the function that the button of the review calls. */
      async openWizard() {
        const state = app.getState();
        const opened = takeFormSnapshot(getKnownPayments(getPayments(state)), getNotes(state).payment);
        await fetchInitOTP([]);
        return (notes: string, amount: number) => makePayment(paymentOf(notes, amount), bank, opened);
      },
    };
  }
  return {
    startApp,
    order: (rule: object) => axios.post(`${services.url}/__dev/rules`, rule),
    async getPayments(): Promise<PaymentTransaction[]> {
      const { data } = await axios.get(`${services.url}/__dev/state`);
      return data.payment_accounts[resident].transactions;
    },
  };
}

const operation = 'createOneTimePayment';
const refuse = (extensions: object) => ({ body: { data: null, errors: [{ message: 'No', extensions }] } });
/** Faults of the payment itself. */
const faults = {
  none: undefined,
  slow: { delay: 5 },
  refused: refuse({ langKey: 'DECLINED' }),
  'refused without a reason': refuse({}),
  expired: { status: 401 },
  failed: { status: 500 },
  'cut before': { drop: 'before' },
  'cut after': { drop: true },
  'nothing said': { body: { data: { [operation]: null } } },
};
/** Faults of the look-up afterwards. */
const lookUpFaults = {
  'no status': { path: '*/status', status: 500 },
  'no history': { operation: 'getTransactions', drop: true },
};
const namesOf = <Name extends string>(record: Record<Name, unknown>) => Object.keys(record) as Name[];

const press = fc.record({
  fault: fc.constantFrom(...namesOf(faults)),
  blind: fc.subarray(namesOf(lookUpFaults)),
  isDouble: fc.boolean(),
  /** The phone ends the app this many milliseconds after the press. */
  end: fc.option(fc.integer({ min: 0, max: 40 }), { freq: 4 }),
  /** After the press the resident goes back to the home and opens the wizard again. */
  isLeaving: fc.boolean(),
});
const wish = fc.record({
  amount: fc.integer({ min: 1, max: 300_000 }),
  presses: fc.array(press, { maxLength: 4 }),
  daysBefore: fc.constantFrom(0, 0, 29),
});
type Press = typeof press extends fc.Arbitrary<infer Value> ? Value : never;
/** More presses than there can be unused faults. */
const flawlessPresses = Array<Press>(12).fill({
  fault: 'none',
  blind: [],
  isDouble: false,
  end: null,
  isLeaving: true,
});

test('a payment that is retried until the resident sees it is made exactly once, whatever fails on the way', async () => {
  hurry();
  let shift = 0;
  const { now } = Date;
  jest.spyOn(Date, 'now').mockImplementation(() => now() + shift);

  const life = fc.asyncProperty(fc.array(wish, { minLength: 1, maxLength: 3 }), async (wishes) => {
    const { startApp, order, getPayments } = await createResident();
    let app = await startApp();
    for (const [number, { amount, presses, daysBefore }] of wishes.entries()) {
      shift += daysBefore * 24 * 60 * 60_000;
      await app.goHome();
      const notes = `wish ${number}`;
      const getMade = async () => (await getPayments()).filter((payment) => payment.notes === notes);
      let pay = await app.openWizard();
      for (const { fault, blind, isDouble, end: endsAfter, isLeaving } of [...presses, ...flawlessPresses]) {
        if (app.isShown(notes)) break;
        shift += 60_000; // by now no earlier request is still running
        if (faults[fault]) await order({ operation, ...faults[fault] });
        for (const name of blind) await order(lookUpFaults[name]);
        const pressed = [pay(notes, amount), ...(isDouble ? [pay(notes, amount)] : [])];
        if (endsAfter !== null) {
          await new Promise((ended) => setTimeout(ended, endsAfter));
          app.kill();
          app = await startApp();
        }
        const results = await Promise.all(pressed);
        const paid = results.flatMap((result) => (result?.outcome === 'paid' ? result.receipt : []));
        if (paid.length > 0) {
          expect(paid).toMatchObject([{ unitAmount: amount, totalFee: 95 }]);
          expect((await getMade()).map(({ transId }) => transId)).toEqual([paid[0]?.transId]);
        }
        const leadsHome = results.some((result) => result?.outcome === 'found');
        if (isLeaving || leadsHome || endsAfter !== null) {
          await app.goHome();
          pay = await app.openWizard();
        }
      }
      expect(await getMade()).toMatchObject([{ unitAmount: usd(amount) }]);
    }
    app.kill();
    await end();
  });
  await fc.assert(life, { numRuns: Number(process.env.RUNS ?? 12), endOnFailure: true });
}, 240_000);
