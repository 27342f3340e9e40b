import { createStore } from 'redux';
import { api, get, partner, post } from '@core/api';
import { startTestServer, type Answer, type Received } from '@core/api/testServer';
import type { AuthInfo } from '@core/api/types';
import { payments, rest } from '@core/api/configuration';
import { anything } from '@core/api/schema';
import { rootReducer } from '@/root/rootReducer';
import { unitAction } from '../unit/actions';
import { authAction } from './actions';
import { createRefreshTokenLogic } from './createRefreshTokenLogic';
import { authSelector } from './selectors';

jest.mock('axios', () => jest.requireActual('axios/dist/node/axios.cjs')); // this build can reach a real server

const idToken = (claims: object | null) => `e30.${btoa(JSON.stringify(claims))}.`;
const authInfo = (name: string): AuthInfo => ({
  id: name,
  id_token: idToken({ sub: name }),
  refresh_token: `${name}-refresh`,
  payment_token_info: { access_token: `${name}-payment` },
});
const fresh = authInfo('fresh');
const nextResident = authInfo('next');

const noTokens = { token: undefined, paymentToken: '', refreshToken: undefined };
const expired = { token: 'old', paymentToken: 'old-payment', refreshToken: 'old-refresh' };

const accepted = [fresh, nextResident].flatMap((info) => [
  info.id_token,
  info.payment_token_info?.access_token,
]);
const slowUser = '/users/slow?with_pms=true';
const isRefresh = ({ url }: Received) => url === '/login/refresh';

const store = createStore(rootReducer);
const getTokens = () => ({
  token: authSelector.getToken(store.getState()),
  paymentToken: authSelector.getPaymentToken(store.getState()),
  refreshToken: authSelector.getRefreshToken(store.getState()),
});

let server: Awaited<ReturnType<typeof startTestServer>>;
let answerRefresh: () => Answer | Promise<Answer>;
let answerSlowly: Promise<void> | undefined;

beforeAll(async () => {
  server = await startTestServer(async (request) => {
    if (isRefresh(request)) return answerRefresh();
    if (request.url === slowUser) await answerSlowly;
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
  api.setRefreshTokenLogic(createRefreshTokenLogic(store));
});
afterAll(() => server.close());

beforeEach(() => {
  server.received.length = 0;
  answerRefresh = () => ({ body: fresh });
  const info = { ...fresh, id_token: 'old', refresh_token: 'old-refresh' };
  store.dispatch(authAction.saveAuth({}, { ...info, payment_token_info: { access_token: 'old-payment' } }));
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
    ...[1, 2, 3, 4].map((id) => api.getUser(id)),
    post(anything, payments``, { query: '' }),
  ]);
  expect(refreshes().map(({ body }) => body)).toEqual(['{"refresh_token":"old-refresh"}']);
  const token = fresh.id_token;
  expect(replies).toEqual([{ token }, { token }, { token }, { token }, { token: 'fresh-payment' }]);
  expect(getTokens().refreshToken).toBe('fresh-refresh');
});

test('a slow reply that refuses a token renewed long since causes no second refresh', async () => {
  let letGo = () => {};
  answerSlowly = new Promise((resolve) => (letGo = resolve));
  const slow = api.getUser('slow');
  await api.getUser(1);
  letGo();
  await expect(slow).resolves.toEqual({ token: fresh.id_token });
  expect(refreshes()).toHaveLength(1);
});

test('a request whose file is read during a refresh goes out with the new token, once', async () => {
  let isRead = () => {};
  const file = new Promise<FormData>((read) => (isRead = () => read(new FormData())));
  const upload = post(anything, rest`/users/1/upload`, file);
  await api.getUser(1);
  isRead();
  await expect(upload).resolves.toEqual({ token: fresh.id_token });
  expect(sent('/users/1/upload')).toHaveLength(1);
});

test('during a refresh only requests with a token wait; the others go out at once and unchanged', async () => {
  const refresh = holdRefresh();
  const refused = api.getUser(1);
  await refresh.arrived;

  const waiting = api.getUser(2);
  await expect(api.loginToken('once')).rejects.toMatchObject({ statusCode: 401 });
  await expect(get(anything, partner(`${server.origin}/partner`, { 'x-key': 'k' }))).rejects.toMatchObject({
    statusCode: 401,
  });
  await expect(api.checkAuth('from-a-link')).rejects.toMatchObject({ statusCode: 401 });
  expect(sent('/partner').map(({ headers }) => headers.authorization)).toEqual([undefined]);
  expect(sent('/ping').map(({ headers }) => headers.authorization)).toEqual(['Bearer from-a-link']);
  expect(sent('/users/2?with_pms=true')).toHaveLength(0);

  refresh.release({ body: fresh });
  await Promise.all([refused, waiting]);
  expect(sent('/users/2?with_pms=true').map(({ headers }) => headers.authorization)).toEqual([
    `Bearer ${fresh.id_token}`,
  ]);
  expect(refreshes()).toHaveLength(1);
});

test('a request that is refused with the new token too fails, after one more try with the same body', async () => {
  answerRefresh = () => ({ body: { ...fresh, id_token: idToken({ sub: 'nobody' }) } });
  await expect(api.sendActivationEmail(5)).rejects.toMatchObject({ statusCode: 401 });
  await expect(api.updateDevice(5, 'Lamp')).rejects.toMatchObject({ statusCode: 401 });
  expect(sent('/devices/5').map(({ body }) => body)).toEqual(['{"name":"Lamp"}', '{"name":"Lamp"}']);
});

test.each<[string, string, Answer]>([
  ['a refusal', 'ends', { status: 401 }],
  ['an answer without claims', 'ends', { body: { ...fresh, id_token: idToken({}) } }],
  ['a refusal with a reason', 'ends', { status: 403, body: { friendly_error: 'This account is closed.' } }],
  ['a server in trouble', 'stays', { status: 503 }],
  ['a server that is asked too often', 'stays', { status: 429, body: { friendly_error: 'Not so fast.' } }],
  ['a notice of maintenance', 'stays', { body: { message: 'Back soon' } }],
  ['a firewall’s page', 'stays', { status: 403, body: '<html></html>' }],
  ['a gateway without a server', 'stays', { status: 404, body: '404 page not found' }],
  ['no reply', 'stays', undefined],
])('after %s the request fails and the sign-in %s', async (_case, signIn, answer) => {
  answerRefresh = () => answer;
  await expect(api.getUser(1)).rejects.toThrow('Something went wrong');
  expect(getTokens()).toEqual(signIn === 'stays' ? expired : noTokens);
});

test('a refusal means nothing when another tab of the browser has renewed the tokens', async () => {
  answerRefresh = () => {
    const renewed = { id: fresh.id, token: fresh.id_token, refreshToken: 'refresh-of-the-other-tab' };
    setTimeout(() => store.dispatch(authAction.takeTokens(renewed)), 100);
    return { status: 401 };
  };
  await expect(Promise.all([api.getUser(1), api.getUser(2)])).resolves.toEqual([
    { token: fresh.id_token },
    { token: fresh.id_token },
  ]);
  expect(getTokens().refreshToken).toBe('refresh-of-the-other-tab');
});

test.each([
  ['another home', [2]],
  ['no home', []],
])('a renewed token that names %s signs in anew: nothing of the old one is left', async (_case, units) => {
  const signIn = { ...fresh, id_token: 'old', refresh_token: 'old-refresh' };
  store.dispatch(authAction.saveAuth({ units: [1] }, signIn));
  store.dispatch(unitAction.fetchUnitSuccess({ id: 1, name: 'the old home' }));
  const moved = { ...fresh, id_token: idToken({ sub: 'fresh', units }) };
  answerRefresh = () => ({ body: moved });
  await api.getUser(1).catch(() => undefined);
  expect(authSelector.getUnitId(store.getState())).toBe(units[0]);
  expect(store.getState().unit).toEqual({});
  expect(store.getState().loading.overlayLoading).toBe(false);
});

test.each([
  ['signed out', authAction.deauth(), {}],
  ['switched accounts', authAction.saveAuth({}, nextResident), { refreshToken: 'next-refresh' }],
])('what comes back after the resident has %s is dropped', async (_case, change, expectedState) => {
  const refresh = holdRefresh();
  const refused = api.getUser(1);
  await refresh.arrived;
  store.dispatch(change);

  // The next resident's requests don't wait for this refresh.
  await expect(api.checkAuth(nextResident.id_token)).resolves.toEqual({ token: nextResident.id_token });
  refresh.release({ body: fresh });
  await expect(refused).rejects.toThrow();
  expect(getTokens()).toMatchObject(expectedState);
  expect(getTokens().token).not.toBe(fresh.id_token);
  expect(sent('/users/1?with_pms=true')).toHaveLength(1);
});

test('a refusal of the last resident’s refresh leaves the next one signed in', async () => {
  const refresh = holdRefresh();
  const refused = api.getUser(1);
  await refresh.arrived;
  store.dispatch(authAction.saveAuth({}, nextResident));
  refresh.release({ status: 401 });
  await expect(refused).rejects.toThrow();
  expect(getTokens().token).toBe(nextResident.id_token);
});

test('a request of the last resident is never finished with the next one’s token', async () => {
  let letGo = () => {};
  answerSlowly = new Promise((resolve) => (letGo = resolve));
  const slow = api.getUser('slow');
  const file = answerSlowly.then(() => new FormData());
  const upload = post(anything, rest`/users/1/upload`, file);
  while (sent(slowUser).length === 0) await new Promise(setImmediate);
  store.dispatch(authAction.saveAuth({}, nextResident));
  letGo();
  await expect(slow).rejects.toMatchObject({ statusCode: 401 });
  await expect(upload).rejects.toMatchObject({ statusCode: 401 });
  expect(server.received).toHaveLength(2);
});
