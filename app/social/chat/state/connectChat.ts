import { authSelector } from '@/store/authorization/selectors';
import { call, select } from '@/store/effects';
import { chatSession } from './session';

/** Returns the resident's connection to the chat service. Connects first if needed. */
export function* connectChat() {
  const userId = yield* select(authSelector.getUserId);
  const token = yield* select(authSelector.getSendbirdToken);
  const appId = yield* select(authSelector.getSendbirdAppID);
  if (userId === undefined || !token || !appId) throw new Error('This resident has no chat');
  return yield* call(chatSession.connect, { userId: String(userId), token, appId });
}
