import { startServices } from '../testing';

const { call, control, signIn } = startServices();

const ping = async (token: string) => (await call('/api/ping', { token })).status;
const refresh = (refresh_token: string) => call('/api/login/refresh', { body: { refresh_token } });
const reminder = (token = '') =>
  call('/payments-service/graphql', { token, body: { query: '{ getPaymentReminder { email } }' } });

it('renews a sign-in once with each refresh token', async () => {
  const first = await signIn('resident@example.test');
  const second = await refresh(first.refresh_token);
  expect(second.status).toBe(200);
  expect(await ping(second.body.id_token)).toBe(200);
  expect((await refresh(first.refresh_token)).status).toBe(401);
});

it('takes each token only for what it is', async () => {
  const { id_token, refresh_token, payment_token_info } = await signIn('resident@example.test');
  const [header, , signature] = id_token.split('.');
  const claims = Buffer.from(JSON.stringify({ sub: '101', kind: 'id', n: 1, exp: 9e9 })).toString(
    'base64url',
  );
  expect(await ping(`${header}.${claims}.${signature}`)).toBe(401);
  expect(await ping(refresh_token)).toBe(401);
  expect(await ping(payment_token_info?.access_token ?? '')).toBe(401);
  expect((await reminder(id_token)).status).toBe(401);
  expect((await reminder(payment_token_info?.access_token)).status).toBe(200);
});

it('lets tokens expire by kind', async () => {
  const before = await signIn('resident@example.test');
  await control('expire', { token: 'id' });
  expect(await ping(before.id_token)).toBe(401);
  expect((await reminder(before.payment_token_info?.access_token)).status).toBe(200);
  expect(await ping((await refresh(before.refresh_token)).body.id_token)).toBe(200);
});

it('ends an id token after about 15 minutes', async () => {
  const { id_token } = await signIn('resident@example.test');
  const now = Date.now();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now + 14 * 60_000);
  expect(await ping(id_token)).toBe(200);
  clock.mockReturnValue(now + 16 * 60_000);
  expect(await ping(id_token)).toBe(401);
  clock.mockRestore();
});

it('lets staff, and nobody else, act as a resident', async () => {
  expect((await signIn('staff@example.test', { spoof_user_id: 101 })).id).toBe(101);
  const body = { user_or_email: 'payments@example.test', password: 'tolva-demo', spoof_user_id: 101 };
  expect((await call('/api/login', { body })).status).toBe(403);
});

it('switches to a linked account with a token that works once', async () => {
  const { id_token } = await signIn('linked@example.test');
  const logAs = (linked_user_id: number) =>
    call('/api/resident/linked-accounts/log-as', { token: id_token, body: { linked_user_id } });
  const login_token = (await logAs(104)).body.token;
  expect((await call('/api/login', { body: { login_token } })).body.id).toBe(104);
  expect((await call('/api/login', { body: { login_token } })).status).toBe(401);
  expect((await logAs(101)).status).toBe(403);
});

it('refuses a property that was not migrated with a code of its own', async () => {
  const body = { user_or_email: 'moved@example.test', password: 'tolva-demo' };
  expect((await call('/api/login', { body })).body.error_code).toBe('user_not_migrated');
});

it('activates an invited resident once', async () => {
  const body = { token: 'tolva-welcome', password: 'quiet-river', first_name: 'Casey' };
  expect((await call('/api/users/check_token/tolva-welcome', { method: 'POST' })).status).toBe(200);
  expect((await call('/api/users/activate', { body })).body.id).toBe(107);
  expect((await call('/api/users/activate', { body })).status).toBe(404);
  const login = { user_or_email: 'casey.moreno@example.test', password: 'quiet-river' };
  expect((await call('/api/login', { body: login })).status).toBe(200);
});

it('signs in whom a provider vouches for', async () => {
  const { body: page } = await call('/sign-in-provider/google');
  const buttons = [...page.matchAll(/value="([^"]+)"/g)].map(([, value]) =>
    JSON.parse(value.replaceAll('&quot;', '"')),
  );
  const answerTo = (email: string) =>
    call('/api/login/google', { body: { data: buttons.find(({ user }) => user.email === email) } });
  expect((await answerTo('branded@example.test')).body).toMatchObject({ id: 105, primary_color: '#1F5C4D' });
  expect((await answerTo('stranger@example.test')).status).toBe(404);
  expect((await call('/api/login/google', { body: { data: { idToken: 'made-up' } } })).status).toBe(401);
});
