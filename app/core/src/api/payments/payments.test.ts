import { api } from '@core/api';
import { startTestServer, type Answer } from '../testServer';
import { payments } from '.';

jest.mock('axios', () => jest.requireActual('axios/dist/node/axios.cjs')); // Axios for Node, to reach a real server

let server: Awaited<ReturnType<typeof startTestServer>>;
let answer: Answer;

beforeAll(async () => {
  server = await startTestServer(() => answer);
  api.configure({
    appVersion: '1',
    appType: '',
    apiUrl: '',
    paymentUrl: `${server.origin}/graphql`,
    paymentStatusUrl: `${server.origin}/status`,
    nextAutoPayUrl: '',
    autoPayFlowUrl: '',
    mimoUrl: '',
    amenitiesUrl: '',
  });
});
afterAll(() => server.close());

const lastBody = () => JSON.parse(server.received.at(-1)?.body ?? '');

test.each([
  ['what the service has no value for is absent', { data: { getPmSettings: { residentNsfFee: null } } }, {}],
  ['no answer is an empty record', { data: { getPmSettings: null } }, {}],
  [
    'an empty list of errors is none',
    { errors: [], data: { getPmSettings: { paymentNotesEnabled: true } } },
    { paymentNotesEnabled: true },
  ],
])('%s', async (_case, body, settings) => {
  answer = { body };
  expect(await payments.getPmSettings()).toEqual(settings);
});

test('empty places are left out of a list', async () => {
  answer = { body: { data: { getPlaidItems: [null, { itemId: 'a' }] } } };
  expect(await payments.getPlaidItems()).toEqual([{ itemId: 'a' }]);
  answer = { body: { data: { getPlaidItems: null } } };
  expect(await payments.getPlaidItems()).toEqual([]);
});

test('quotes in a cursor are escaped in the query', async () => {
  answer = { body: { data: { getTransactions: { edges: [] } } } };
  await payments.getPaymentHistory(20, 'a") { x }');
  expect(lastBody().query).toContain('getTransactions(first: 20, after: "a\\") { x }")');
  await payments.getPaymentHistory(20);
  expect(lastBody().query).toContain('getTransactions(first: 20) {');
});

test('only the declared fields of a record are sent', async () => {
  const account = {
    bankName: 'b',
    accountHolderName: 'h',
    accountId: 'i',
    linkSessionId: 's',
    accountMask: 'm',
  };
  const rest = { accountName: 'n', institutionId: 'ins', itemId: 'item' };
  answer = { body: { data: { updateAndCreatePlaidBankAccount: { __typename: 'BankAccount', id: 1 } } } };
  await payments.updateAndCreatePlaidBankAccount(
    Object.assign({ routingNumber: '021000021' }, account, rest),
  );
  expect(lastBody().variables).toEqual({ ...account, ...rest });
});
