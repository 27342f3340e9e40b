import { createStore, type Action } from 'redux';
import { api, get } from '@core/api';
import { startTestServer, type Answer, type Received } from '@core/api/testServer';
import type { AuthInfo, IdTokenProfile } from '@core/api/types';
import { createRefreshTokenLogic } from './createRefreshTokenLogic';

jest.mock('axios', () => jest.requireActual('axios/dist/node/axios.cjs')); // the one that reaches a real server

type Tokens = { token?: string; paymentToken?: string; refreshToken?: string };
type SaveAuth = { type: 'SAVE_AUTH'; profile: IdTokenProfile; info: AuthInfo };

const idToken = (claims: object | null) => `e30.${btoa(JSON.stringify(claims))}.`;
const authInfo = (name: string): AuthInfo => ({
  id: name,
  id_token: idToken({ sub: name }),
  refresh_token: `${name}-refresh`,
  payment_token_info: { access_token: `${name}-payment` },
});
const fresh = authInfo('fresh');
const nextResident = authInfo('next');

const action = {
  saveAuth: (profile: IdTokenProfile, info: AuthInfo): SaveAuth => ({ type: 'SAVE_AUTH', profile, info }),
  refreshTokenSuccess: () => ({ type: 'REFRESH_TOKEN_SUCCESS' }),
  deauth: () => ({ type: 'DEAUTH' }),
};
const select = {
  getToken: (state: Tokens) => state.token,
  getPaymentToken: (state: Tokens) => state.paymentToken,
  getRefreshToken: (state: Tokens) => state.refreshToken,
};
const expired: Tokens = { token: 'old', paymentToken: 'old-payment', refreshToken: 'old-refresh' };

const isSaveAuth = (given: Action): given is SaveAuth => given.type === 'SAVE_AUTH';
function reducer(state: Tokens = expired, given: Action): Tokens {
  if (given.type === 'DEAUTH') return {};
  if (!isSaveAuth(given)) return state;
  const { id_token, refresh_token, payment_token_info } = given.info;
  return { token: id_token, refreshToken: refresh_token, paymentToken: payment_token_info?.access_token };
}

const accepted = [fresh, nextResident].flatMap((info) => [
  info.id_token,
  info.payment_token_info?.access_token,
]);
const isRefresh = ({ url }: Received) => url === '/login/refresh';

let store: ReturnType<typeof createStore<Tokens, Action>>;
let server: Awaited<ReturnType<typeof startTestServer>>;
let answerRefresh: () => Answer | Promise<Answer>;
let answerSlowly: Promise<void> | undefined;

beforeAll(async () => {
  server = await startTestServer(async (request) => {
    if (isRefresh(request)) return answerRefresh();
    if (request.url === '/users/slow') await answerSlowly;
    const token = request.headers.authorization?.replace('Bearer ', '');
    return accepted.includes(token) ? { body: { token } } : { status: 401 };
  });
  const { origin } = server;
  const other = {
    appVersion: '1',
    appType: 'test',
    paymentStatusUrl: '',
    nextAutoPayUrl: '',
    autoPayFlowUrl: '',
  };
  api.configure({ ...other, apiUrl: origin, paymentUrl: `${origin}/pay`, mimoUrl: '', amenitiesUrl: '' });
  store = createStore(reducer);
  api.setRefreshTokenLogic(createRefreshTokenLogic(store, select, action));
});
afterAll(() => server.close());

beforeEach(() => {
  server.received.length = 0;
  answerRefresh = () => ({ body: fresh });
  const info = { ...fresh, id_token: 'old', refresh_token: 'old-refresh' };
  store.dispatch(action.saveAuth({}, { ...info, payment_token_info: { access_token: 'old-payment' } }));
});

/** Keeps the refresh call waiting until the test lets it go. */
function holdRefresh() {
  let release = (_answer: Answer) => {};
  const arrived = new Promise<void>((arrive) => {
    answerRefresh = () => {
      arrive();
      return new Promise((answer) => (release = answer));
    };
  });
  return { arrived, release: (answer: Answer) => release(answer) };
}
const refreshes = () => server.received.filter(isRefresh);
const sent = (url: string) => server.received.filter((request) => request.url === url);

test('requests that are refused together share one refresh, and each is sent again with its own new token', async () => {
  const replies = await Promise.all([
    ...[1, 2, 3, 4].map((id) => api.getUser(id, 'old')),
    api.payments.post('old-payment', { query: '' }),
  ]);
  expect(refreshes().map(({ body }) => body)).toEqual(['{"refresh_token":"old-refresh"}']);
  const token = fresh.id_token;
  expect(replies).toEqual([{ token }, { token }, { token }, { token }, { token: 'fresh-payment' }]);
  expect(store.getState().refreshToken).toBe('fresh-refresh');
});
