import type { Action } from 'redux';
import type { AuthInfo } from '@core/api/types';
import type { Answer, Received } from '@core/api/testServer';
import { loadingAction } from '../loading/actions';
import { networkAction } from '../network/actions';
import { authAction } from './actions';
import { createTestPhone, signInOf, until } from '@/root/testPhone';

const mockProvider = jest.fn();
jest.mock('@core/platform/signInProviders', () => ({ signInProviders: { google: () => mockProvider() } }));

const token = (claims: object) => `.${Buffer.from(JSON.stringify(claims)).toString('base64url')}.`;
const ada: AuthInfo = { id: 1, id_token: token({ name: 'Ada' }), refresh_token: 'again' };
const bo: AuthInfo = { id: 2, id_token: token({ name: 'Bo' }), refresh_token: 'again' };
const refused = { status: 401, body: { friendly_error: 'Nobody knows you.' } };

async function start(answer: (request: Received) => Answer | Promise<Answer>) {
  const phone = await createTestPhone(answer);
  const app = await phone.startApp();
  return {
    ...app,
    async send(action: Action) {
      app.dispatch(action);
      await until(() => !app.getState().loading.overlayLoading);
    },
    who: () => app.getState().authorization.profile?.name,
    requests: () =>
      phone.server.received.map(({ method, url, body }) => [`${method} ${url}`, body && JSON.parse(body)]),
  };
}

const login = 'POST /login';
const form = { firstName: 'Ada', password: 'secret' };

test.each<[string, Action, string, object]>([
  [
    'name and password',
    authAction.loginEmail(' ada', 'secret'),
    login,
    { user_or_email: ' ada', password: 'secret' },
  ],
  [
    'staff for a resident',
    authAction.loginEmail('staff', 'secret', '7'),
    login,
    { user_or_email: 'staff', password: 'secret', spoof_user_id: '7' },
  ],
  ['a token of the single sign-on', authAction.loginEmail('', 'sso'), login, { okta_token: 'sso' }],
  ['a one-time token', authAction.loginSSO('once'), login, { login_token: 'once' }],
  ['Google', authAction.loginSocial('google'), 'POST /login/google', { data: { user: 'from Google' } }],
  [
    'a new account',
    authAction.signUp('invited', form),
    'POST /users/activate',
    {
      token: 'invited',
      password: 'secret',
      first_name: 'Ada',
      last_name: null,
      contact_email: null,
      phone_number: null,
    },
  ],
])('signs in with %s', async (_name, action, address, body) => {
  mockProvider.mockResolvedValue({ user: 'from Google' });
  const app = await start(() => ({ body: ada }));
  app.dispatch(action);
  await until(() => app.getState().authorization.isAuth);
  expect(app.requests()).toEqual([[address, body]]);
  expect(app.who()).toBe('Ada');
  expect(app.messages).toEqual([]);
});

test.each<[string, Answer, string]>([
  ['refused', refused, 'Failed to login. Nobody knows you.'],
  ['not answered', undefined, 'Failed to login. Network error'],
  ['answered for nobody', { body: { ...ada, id_token: token({}) } }, 'Failed to login. invalid profile'],
])('says so when a sign-in is %s', async (_name, answer, message) => {
  const app = await start(() => answer);
  await app.send(authAction.loginEmail('ada', 'secret'));
  expect(app.messages).toEqual([message]);
  expect(app.getState().authorization).toEqual({ isAuth: false });
});

test('leads residents whose property is not in the app yet to the web application', async () => {
  const app = await start(() => ({ status: 403, body: { error_code: 'user_not_migrated' } }));
  await app.send(authAction.loginEmail('ada', 'secret'));
  expect(app.getState().redirectBottomSheet).toBe(true);
  expect(app.messages).toEqual([]);
});

test('sends nothing when the resident cancels at the provider', async () => {
  mockProvider.mockRejectedValue(new Error('cancelled'));
  const app = await start(() => ({ body: ada }));
  app.dispatch(authAction.loginSocial('google'));
  await until(() => app.messages.length > 0);
  expect(app.messages).toEqual(['Failed to connect to Google']);
  expect(app.requests()).toEqual([]);
});

describe('a sign-in link', () => {
  test('signs in when the server knows its token', async () => {
    const app = await start(({ headers }) =>
      headers.authorization === `Bearer ${ada.id_token}` ? {} : refused,
    );
    await app.send(authAction.loginWithInfo(ada));
    expect(app.requests()).toEqual([['GET /ping', '']]);
    expect(app.who()).toBe('Ada');
  });

  test('is refused when it doesn’t say who signs in', async () => {
    const app = await start(() => ({}));
    await app.send(authAction.loginWithInfo({ ...ada, id: '' }));
    expect(app.messages).toEqual([expect.stringMatching(/^Failed to login\. /)]);
    expect(app.getState().authorization).toEqual({ isAuth: false });
  });

  test.each([
    ['refuses', refused],
    ['does not answer', undefined],
  ])('stores nothing when the server %s', async (_name, answer) => {
    const app = await start(() => answer);
    await app.send(authAction.loginWithInfo(ada));
    expect(app.requests()).toEqual([['GET /ping', '']]); // and no attempt to renew the token from the link
    expect(app.messages).toEqual([expect.stringMatching(/^Failed to login\. /)]);
    expect(app.getState().authorization).toEqual({ isAuth: false });
  });
});

test('the first of two sign-ins counts, also when the other is answered later', async () => {
  let answerLate = () => {};
  const isLate = new Promise<void>((resolve) => (answerLate = resolve));
  const app = await start(({ url }) => (url === '/login' ? isLate.then(() => ({ body: bo })) : {}));
  app.dispatch(authAction.loginEmail('bo', 'secret'));
  app.dispatch(authAction.loginWithInfo(ada));
  await until(() => app.getState().authorization.isAuth);
  answerLate();
  await new Promise((settled) => setTimeout(settled, 50));
  expect(app.who()).toBe('Ada');
});

test.each<[string, Action, string | undefined, string[]]>([
  ['a sign-in', authAction.loginEmail('bo', 'secret'), undefined, []],
  [
    'a sign-up',
    authAction.signUp('invited', form),
    undefined,
    ['Your account may have been created anyway. Please try again.'],
  ],
  ['a switch to another account', authAction.loginAs(2), 'Ada', []],
])(
  '%s that takes too long can be left, and its late answer signs nobody in',
  async (_, action, who, told) => {
    let answerLate = () => {};
    const isLate = new Promise<void>((resolve) => (answerLate = resolve));
    const app = await start(() => isLate.then(() => ({ body: { ...bo, token: 'once' } })));
    if (who) app.dispatch(authAction.saveAuth(...signInOf(who)));
    app.dispatch(action);
    await until(() => app.requests().length > 0);
    await app.send(loadingAction.leaveOverlay());
    answerLate();
    await new Promise((settled) => setTimeout(settled, 50));
    expect(app.who()).toBe(who);
    expect(app.messages).toEqual(told);
  },
);

test('a refused sign-up opens no other account, though the password fits one', async () => {
  const refusal = { status: 400, body: { friendly_error: 'This link has expired.' } };
  let refuseFirst = () => {};
  const isLate = new Promise<void>((resolve) => (refuseFirst = resolve));
  const answers = [isLate.then(() => refusal), refusal];
  const app = await start(({ url }) => (url === '/login' ? { body: bo } : answers.shift()!));
  const signUp = authAction.signUp('expired', { ...form, email: 'bo@example.test' });
  app.dispatch(signUp);
  await until(() => app.requests().length === 1);
  await app.send(loadingAction.leaveOverlay());
  app.dispatch(signUp); // while the first one is under way
  await until(() => app.requests().length === 2);
  refuseFirst();
  await until(() => app.messages.length === 2);
  expect(app.who()).toBeUndefined();
  expect(app.messages[1]).toBe('Something went wrong. Error: This link has expired.');
});

test('a sign-up is sent also by who signed out offline: nobody tells then that the connection is back', async () => {
  const app = await start(() => ({ body: ada }));
  app.dispatch(networkAction.networkStateChange(false));
  app.dispatch(authAction.deauth('everything'));
  await app.send(authAction.signUp('invited', form));
  expect(app.who()).toBe('Ada');
});

describe('the switch to a linked account', () => {
  test('signs out and in again', async () => {
    const app = await start(({ url }) => ({ body: url === '/login' ? bo : { token: 'once' } }));
    app.dispatch(authAction.saveAuth(...signInOf('Ada')));
    app.dispatch(authAction.loginAs(2));
    await until(() => app.who() === 'Bo');
    expect(app.requests()).toEqual([
      ['POST /resident/linked-accounts/log-as', { linked_user_id: 2 }],
      [login, { login_token: 'once' }],
    ]);
  });

  test('comes by a one-time token, too; one that was used before changes nothing', async () => {
    let isUsed = false;
    const app = await start(() => (isUsed ? refused : { body: bo }));
    app.dispatch(authAction.saveAuth(...signInOf('Ada')));
    app.dispatch(authAction.loginSSO('once'));
    await until(() => app.who() === 'Bo');
    isUsed = true;
    await app.send(authAction.loginSSO('once'));
    expect(app.who()).toBe('Bo');
    expect(app.messages).toEqual(['Failed to login. Nobody knows you.']);
  });

  test.each<[string, (url: string) => Answer, string]>([
    ['the other account is closed', () => ({ status: 403 }), 'Account has been deactivated.'],
    [
      'the answer holds no token',
      () => ({ body: {} }),
      'Failed to login with the next linked account. Error: This account is not available right now.',
    ],
    [
      'the connection is lost on the way',
      (url) => (url === '/login' ? undefined : { body: { token: 'once' } }),
      'Failed to login with the next linked account. Error: Network error',
    ],
  ])('leaves the resident signed in when %s', async (_case, answer, message) => {
    const app = await start(({ url }) => answer(url));
    app.dispatch(authAction.saveAuth(...signInOf('Ada')));
    await app.send(authAction.loginAs(2));
    expect(app.messages).toEqual([message]);
    expect(app.who()).toBe('Ada');
  });
});

test.each([
  ['a/../b', ['POST /users/check_token/a%2F..%2Fb']],
  ['..', []],
])('the code "%s" of a sign-up link reaches no other address', async (code, addresses) => {
  const app = await start(() => refused);
  await app.send(authAction.validateSignUpLink({ token: code }));
  expect(app.requests().map(([address]) => address)).toEqual(addresses);
  expect(app.messages).toEqual([expect.stringMatching(/^Something went wrong\. Error: /)]);
});
