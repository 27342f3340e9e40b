import type { Chat } from '@core/platform/chat';
import { os } from '@core/platform/os';
import { push } from '@core/platform/push';
import { createLoggerWithTag } from '@core/services/logger';
import { storage } from '@core/services/storage';
import { call, delay } from '@/store/effects';

const log = createLoggerWithTag('Chat');

const PAUSE_MS = 30_000;

/** An iPhone may wait for a network when it is asked for its token, so what it told before counts at a sign-out. */
const getKnownToken = async () => (os === 'ios' ? storage.getIOSPushToken() : push.getToken());

/** When the chat service couldn't be told of a sign-out. */
async function giveUpStrayToken(): Promise<void> {
  if (!(await storage.hasStrayPushToken())) return;
  await push.giveUpToken();
  await storage.setStrayPushToken(false);
}

/** From now on the resident's messages reach this phone. */
export async function setupPushNotification(chat: Chat): Promise<void> {
  await giveUpStrayToken();
  const token = await push.getToken(); // at the first sign-in none is known yet, and the known one may be given up
  if (!token) return;
  if (os === 'ios') storage.setIOSPushToken(token);
  await chat.registerPushToken(token);
}

export async function removePushToken(chat: Chat): Promise<void> {
  const token = await getKnownToken();
  if (token) await chat.unregisterPushToken(token);
}

/** So that nobody reads the former resident's messages here. That takes a network too: it is tried until it works. */
export function* giveUpPushToken() {
  yield* call(storage.setStrayPushToken, true);
  while (true) {
    try {
      return yield* call(giveUpStrayToken);
    } catch (error) {
      log('the push token is still in use', error);
      yield* delay(PAUSE_MS);
    }
  }
}
