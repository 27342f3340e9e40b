import type { Chat } from '@core/platform/chatTypes';
import { push } from '@core/platform/push';
import { removePushToken, setupPushNotification } from './pushToken';

jest.mock('@core/platform/push', () => ({ push: { getToken: jest.fn(), giveUpToken: jest.fn() } }));

test('an iPhone that has never told its token gets messages from the first sign-in until the sign-out', async () => {
  const tokens = new Set<string>();
  const chat = {
    user: { userId: 'Ada' },
    registerPushToken: async (token) => tokens.add(token),
    unregisterPushToken: async (token) => tokens.delete(token),
  } as Partial<Chat> as Chat;
  jest.mocked(push.getToken).mockResolvedValueOnce('this phone');

  await setupPushNotification(chat);
  expect([...tokens]).toEqual(['this phone']);
  await removePushToken(chat);
  expect([...tokens]).toEqual([]);
});

test('the next resident gets a new token, when the chat service was never told of the last sign-out', async () => {
  const signIn = (userId: string) =>
    setupPushNotification({
      user: { userId },
      registerPushToken: async () => undefined,
    } as Partial<Chat> as Chat);
  jest.mocked(push.getToken).mockResolvedValue('this phone');

  await signIn('Ada');
  await signIn('Ada');
  expect(push.giveUpToken).not.toHaveBeenCalled();
  await signIn('Bo');
  expect(push.giveUpToken).toHaveBeenCalledTimes(1);
});
