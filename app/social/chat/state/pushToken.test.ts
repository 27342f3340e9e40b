import { runSaga } from 'redux-saga';
import type { Chat } from '@core/platform/chatTypes';
import { push } from '@core/platform/push';
import { giveUpPushToken, removePushToken, setupPushNotification } from './pushToken';

jest.mock('@core/platform/push', () => ({ push: { getToken: jest.fn(), giveUpToken: jest.fn() } }));

/** The phone's tokens at the chat service. */
const tokens = new Set<string>();
const chatOf = (userId: string) =>
  ({
    user: { userId },
    registerPushToken: async (token) => tokens.add(token),
    unregisterPushToken: async (token) => tokens.delete(token),
  }) as Partial<Chat> as Chat;

const as = (id?: string) => ({ getState: () => ({ authorization: { id } }) });
const signIn = (id: string) => runSaga(as(id), setupPushNotification, chatOf(id)).toPromise();

beforeEach(() => jest.mocked(push.getToken).mockResolvedValue('this phone'));

test('an iPhone that has never told its token gets messages from the first sign-in until the sign-out', async () => {
  await signIn('Ada');
  expect([...tokens]).toEqual(['this phone']);
  await removePushToken(chatOf('Ada'));
  expect([...tokens]).toEqual([]);
});

test.each([
  ['when the next resident signs in', () => signIn('Bo')],
  ['when the app starts and nobody is signed in', () => runSaga(as(), giveUpPushToken).toPromise()],
])('a token whose sign-out the chat service has missed is given up once, %s', async (_, next) => {
  jest.mocked(push.giveUpToken).mockClear();
  await signIn('Ada');
  await signIn('Ada');
  expect(push.giveUpToken).not.toHaveBeenCalled();
  await next();
  await next();
  expect(push.giveUpToken).toHaveBeenCalledTimes(1);
  await removePushToken(chatOf('Bo'));
});
