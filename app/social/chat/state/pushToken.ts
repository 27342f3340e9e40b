import type { Chat } from '@core/platform/chat';
import { os } from '@core/platform/os';
import { push } from '@core/platform/push';
import { createLoggerWithTag } from '@core/services/logger';
import { storage } from '@core/services/storage';
import { call, delay } from '@/store/effects';

const log = createLoggerWithTag('Chat');

const PAUSE_MS = 30_000;

const getPushToken = async () => (os === 'ios' ? storage.getIOSPushToken() : push.getToken());

/** The phone's token still stands for a former resident: the chat service couldn't be told of the sign-out. */
let isTainted = false;

async function renewToken(): Promise<void> {
  if (!isTainted) return;
  await push.giveUpToken();
  isTainted = false;
}

/** From now on the resident's messages reach this phone. */
export async function setupPushNotification(chat: Chat): Promise<void> {
  await renewToken();
  const token = await getPushToken();
  if (token) await chat.registerPushToken(token);
}

export async function removePushToken(chat: Chat): Promise<void> {
  const token = await getPushToken();
  if (token) await chat.unregisterPushToken(token);
}

/** So that nobody reads the former resident's messages here. That takes a network too: it is tried until it works. */
export function* giveUpPushToken() {
  isTainted = true;
  while (isTainted) {
    try {
      yield* call(renewToken);
    } catch (error) {
      log('the push token is still in use', error);
      yield* delay(PAUSE_MS);
    }
  }
}
