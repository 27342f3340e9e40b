import { authSelector } from '@/store/authorization/selectors';
import { call, select } from '@/store/effects';
import { chatSession } from './session';

/** The signed-in resident's line to the chat. Everything that needs it asks here, and waits while it is being opened. */
export function* connectChat() {
  const userId = yield* select(authSelector.getUserId);
  const token = yield* select(authSelector.getSendbirdToken);
  const appId = yield* select(authSelector.getSendbirdAppID);
  if (userId === undefined || !token || !appId) throw new Error('This resident has no chat');
  return yield* call(chatSession.connect, { userId: String(userId), token, appId });
}
