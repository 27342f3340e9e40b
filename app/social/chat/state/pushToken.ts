import type { Chat } from '@core/platform/chatTypes';
import { os } from '@core/platform/os';
import { push } from '@core/platform/push';
import { createLoggerWithTag } from '@core/services/logger';
import { storage } from '@core/services/storage';
import { sameId } from '@core/utils/sameId';
import { authSelector } from '@/store/authorization/selectors';
import { call, select } from '@/store/effects';
import { inTurn } from '@/store/inTurn';
import { retry } from '@/store/retry';

const log = createLoggerWithTag('Chat');

/** For signing out. On an iPhone, requesting the token may wait for a network, so the stored one is used. */
const getKnownToken = async () => (os === 'ios' ? storage.getIOSPushToken() : push.getToken());

/**
 * Gives up the push token if it still stands for somebody else than who is signed in: the chat service may have missed
 * a sign-out. The phone then gets a new one.
 */
const giveUpStrayToken = inTurn('push token', function* () {
  const receiver = yield* call(storage.getPushReceiver);
  if (receiver === null || sameId(receiver, yield* select(authSelector.getUserId))) return;
  yield* call(push.giveUpToken);
  yield* call(storage.setPushReceiver, null);
});

/** Without this the phone would go on getting messages of the former resident. It needs a network, so it is repeated. */
export function* giveUpPushToken() {
  try {
    yield* call(giveUpStrayToken);
  } catch (error) {
    log('the push token is still in use', error);
    yield* retry(giveUpStrayToken);
  }
}

export function* setupPushNotification(chat: Chat) {
  yield* call(giveUpPushToken);
  const token = yield* call(push.getToken); // the stored one may have been given up just now
  if (!token) return;
  if (os === 'ios') storage.setIOSPushToken(token);
  yield* call(storage.setPushReceiver, chat.user.userId);
  yield* call(chat.registerPushToken, token);
}

export async function removePushToken(chat: Chat): Promise<void> {
  const token = await getKnownToken();
  if (token) await chat.unregisterPushToken(token);
  // The next resident may have signed in meanwhile.
  if ((await storage.getPushReceiver()) === chat.user.userId) await storage.setPushReceiver(null);
}
