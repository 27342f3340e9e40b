import type { Answer, Received } from '@core/api/testServer';
import { appstateAction } from '../appstate/actions';
import { authAction } from './actions';
import { createTestPhone, signInOf, until } from '@/root/testPhone';

const renewed = {
  id: 'id of Ada',
  id_token: `.${Buffer.from('{"name":"Ada"}').toString('base64url')}.`,
  refresh_token: 'refresh 2',
};
const expired = { status: 401 };

/** Comes back to the app and waits until the server was asked as often as expected. */
async function comeBack(answer: (request: Received) => Answer, requests: string[]) {
  const phone = await createTestPhone(answer);
  const app = await phone.startApp();
  app.dispatch(authAction.saveAuth(...signInOf('Ada')));
  app.dispatch(appstateAction.onBackToForeground());
  await until(() => phone.server.received.length >= requests.length);
  await new Promise((settled) => setTimeout(settled, 50));
  expect(phone.server.received.map(({ url }) => url)).toEqual(requests);
  expect(app.messages).toEqual([]);
  return () => app.getState().authorization;
}

test('a token that still holds is left alone', async () => {
  const getSignIn = await comeBack(() => ({}), ['/ping']);
  expect(getSignIn().token).toBe('token of Ada');
});

test('an expired token is renewed', async () => {
  const answer = ({ url, headers }: Received): Answer => {
    if (url === '/login/refresh') return { body: renewed };
    return headers.authorization === `Bearer ${renewed.id_token}` ? {} : expired;
  };
  const getSignIn = await comeBack(answer, ['/ping', '/login/refresh', '/ping']);
  expect(getSignIn().token).toBe(renewed.id_token);
});

test('a resident whose tokens have both expired is signed out', async () => {
  const getSignIn = await comeBack(() => expired, ['/ping', '/login/refresh']);
  await until(() => !getSignIn().isAuth);
});

test('without a connection the resident stays signed in', async () => {
  const getSignIn = await comeBack(() => undefined, ['/ping']);
  expect(getSignIn().isAuth).toBe(true);
});
