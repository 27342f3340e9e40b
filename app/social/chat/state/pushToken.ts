import type { Chat } from '@core/platform/chatTypes';
import { os } from '@core/platform/os';
import { push } from '@core/platform/push';
import { createLoggerWithTag } from '@core/services/logger';
import { storage } from '@core/services/storage';
import { call } from '@/store/effects';
import { retry } from '@/store/retry';

const log = createLoggerWithTag('Chat');

/** For signing out. On an iPhone, requesting the token may wait for a network, so the stored one is used. */
const getKnownToken = async () => (os === 'ios' ? storage.getIOSPushToken() : push.getToken());

/**
 * Gives up the push token if it still stands for another resident: the chat service may have missed the sign-out, or
 * the app was ended before it was told. The phone then gets a new one.
 */
async function giveUpStrayToken(userId?: string): Promise<void> {
  const receiver = await storage.getPushReceiver();
  if (receiver === null || receiver === userId) return;
  await push.giveUpToken();
  await storage.setPushReceiver(null);
}

export async function setupPushNotification(chat: Chat): Promise<void> {
  const { userId } = chat.user;
  await giveUpStrayToken(userId);
  const token = await push.getToken(); // the stored one may have been given up just now
  if (!token) return;
  if (os === 'ios') storage.setIOSPushToken(token);
  await storage.setPushReceiver(userId);
  await chat.registerPushToken(token);
}

export async function removePushToken(chat: Chat): Promise<void> {
  const token = await getKnownToken();
  if (token) await chat.unregisterPushToken(token);
  // The next resident may have signed in meanwhile.
  if ((await storage.getPushReceiver()) === chat.user.userId) await storage.setPushReceiver(null);
}

/**
 * Without this the phone would go on getting messages of the former resident. It needs a network, so it is repeated.
 */
export function* giveUpPushToken() {
  try {
    yield* call(giveUpStrayToken);
  } catch (error) {
    log('the push token is still in use', error);
    yield* retry(() => call(giveUpStrayToken));
  }
}
