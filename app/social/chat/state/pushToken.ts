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

/** Gives up the push token if the chat service missed the last sign-out. The phone then gets a new one. */
async function giveUpStrayToken(): Promise<void> {
  if (!(await storage.hasStrayPushToken())) return;
  await push.giveUpToken();
  await storage.setStrayPushToken(false);
}

export async function setupPushNotification(chat: Chat): Promise<void> {
  await giveUpStrayToken();
  const token = await push.getToken(); // the stored one may have been given up just now
  if (!token) return;
  if (os === 'ios') storage.setIOSPushToken(token);
  await chat.registerPushToken(token);
}

export async function removePushToken(chat: Chat): Promise<void> {
  const token = await getKnownToken();
  if (token) await chat.unregisterPushToken(token);
}

/** Without this the phone would go on getting messages of the former resident. It needs a network, so it is repeated. */
export function* giveUpPushToken() {
  yield* call(storage.setStrayPushToken, true);
  try {
    yield* call(giveUpStrayToken);
  } catch (error) {
    log('the push token is still in use', error);
    yield* retry(() => call(giveUpStrayToken));
  }
}
