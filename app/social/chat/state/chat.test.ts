import type { ChatChannel, ChatMessage } from '@core/api/types';
import { getInitialState } from '@core/store/wrappers';
import { authAction } from '@/store/authorization/actions';
import { createTestPhone, signInOf } from '@/root/testPhone';
import type { RootState } from '@/store/state';
import { type ChatAction, chatAction } from './actions';
import { chatReducer } from './reducer';
import { chatSelector } from './selectors';

const channelUrl = 'office';
const message = (messageId: number, fields: Partial<ChatMessage> = {}): ChatMessage => ({
  messageId,
  channelUrl,
  createdAt: messageId * 1000,
  message: `message ${messageId}`,
  sender: 'ada',
  ...fields,
});
const save = (...messages: ChatMessage[]) =>
  chatAction.saveMessages({
    byId: Object.fromEntries(messages.map((one) => [one.messageId, one])),
    allIds: messages.map((one) => one.messageId),
  });

const empty = getInitialState(chatReducer);
const reduce = (...actions: ChatAction[]) => ({
  chat: actions.reduce((state, action) => chatReducer(state, action), empty),
  edits: [],
});
const withEdits = (state: ReturnType<typeof reduce>, ...changes: ChatAction[]) => ({
  ...state,
  edits: changes.map((change, index) => ({ id: String(index), change })),
});
const idsOf = (state: Pick<RootState, 'chat' | 'edits'>, url = channelUrl) =>
  chatSelector.getMessagesForChannel(state, url).map(({ messageId }) => messageId);

const temporary = message(0, { createdAt: 1000, data: 'temp-1' }); // from a phone whose clock is slow
const sending = chatAction.sendMessageOptimistic(temporary);

test('a message that is being sent is the latest, and stands there once when the service has it', () => {
  const second = chatAction.sendMessageOptimistic({ ...temporary, data: 'temp-2' });
  const held = reduce(save(message(1), message(7)));
  const shown = chatSelector.getMessagesForChannel(withEdits(held, sending, second), channelUrl);
  expect(shown.map(({ messageId, data }) => data ?? messageId)).toEqual(['temp-2', 'temp-1', 7, 1]);
  const arrived = reduce(save(message(1), message(7), message(6, { data: 'temp-1' })));
  expect(idsOf(withEdits(arrived, sending))).toEqual([7, 6, 1]);
});

test('messages are shown newest first, whatever order they come in', () => {
  const state = reduce(
    save(message(4), message(5)),
    save(message(1), message(2)),
    chatAction.messageReceived(message(3)),
    chatAction.messageReceived(message(9, { createdAt: 5000 })),
    chatAction.messageReceived(message(10, { messageType: 'file', message: undefined })), // has no text
  );
  expect(idsOf(state)).toEqual([9, 5, 4, 3, 2, 1]);
});

test("the service's own notice has no sender and can be shown", () => {
  const state = reduce(chatAction.messageReceived(message(1, { sender: undefined })));
  expect(chatSelector.getFormattedMessagesForChannel(state, channelUrl)).toMatchObject([
    { text: 'message 1', user: { _id: '', name: '' } },
  ]);
});

test('a new message leaves the other conversations and the older messages as they were', () => {
  const ada = { userId: 'ada', nickname: 'Ada' };
  const before = reduce(
    chatAction.messageReceived(message(1), ada),
    chatAction.messageReceived(message(2, { channelUrl: 'unit' }), ada),
  );
  const bo = { userId: 'bo', nickname: 'Bo' };
  const after = {
    edits: [],
    chat: [
      chatAction.saveUsers({ byId: { ada: { ...ada } }, allIds: ['ada'] }),
      chatAction.messageReceived(message(3, { sender: 'bo' }), bo),
    ].reduce(chatReducer, before.chat),
  };
  const shown = (state: typeof before, url: string) =>
    chatSelector.getFormattedMessagesForChannel(state, url);
  expect(shown(after, 'unit')).toBe(shown(before, 'unit'));
  expect(shown(after, channelUrl)[1]).toBe(shown(before, channelUrl)[0]);
  expect(shown(after, channelUrl)).toBe(shown({ ...after, chat: { ...after.chat } }, channelUrl));
});

const channel = (customType: string, unreadMessageCount = 1, data?: string): ChatChannel => ({
  url: customType,
  name: 'Own name',
  customType,
  unreadMessageCount,
  data,
});
const saveChannels = (...channels: ChatChannel[]) =>
  chatAction.saveChannels({
    byId: Object.fromEntries(channels.map((one) => [one.url, one])),
    allIds: channels.map((one) => one.url),
  });

test('conversations have their order and their names', () => {
  const types = ['UNIT', 'TOLVA_BOT', 'PROPERTY_MANAGER_RESIDENT', 'NOTIFICATION', 'PROPERTY_ANNOUNCEMENT'];
  const state = reduce(saveChannels(...types.map((type) => channel(type))));
  const names = chatSelector.getConversationChannels(state, '4B', 'The Oaks')?.map(({ name }) => name);
  expect(names).toEqual(['Own name', 'Property Announcements', 'The Oaks Management', '4B Residents']);
});

test.each([
  ['{"notification_unread_count":4}', 7],
  ['no JSON', 3],
  [undefined, 3],
])('unread notifications are counted in their channel: %s', (data, total) => {
  const state = reduce(saveChannels(channel('UNIT', 3), channel('NOTIFICATION', 100, data)));
  expect(chatSelector.getTotalUnreadCount(state)).toBe(total);
});

test('a notification counts no longer once it was read or dismissed, whatever the service says', () => {
  const inChannel = { channelUrl: 'NOTIFICATION', data: '{"title":"Water"}' };
  const state = reduce(
    saveChannels(channel('NOTIFICATION', 0, '{"notification_unread_count":3}')),
    save(message(1, inChannel), message(2, inChannel), message(3, inChannel)),
    chatAction.updateNotificationDismissedOptimistic({ messageId: 1 }),
  );
  expect(chatSelector.getUnreadCountForNotifications(state)).toBe(2);
  const read = withEdits(state, chatAction.updateNotificationReadOptimistic({ messageId: 2 }));
  expect(chatSelector.getUnreadCountForNotifications(read)).toBe(1);
  expect(chatSelector.getMessage(read, 2).data).toBe('{"title":"Water","read":true}');
});

test('a restart brings the conversations back', async () => {
  const phone = await createTestPhone(() => undefined);
  const first = await phone.startApp();
  first.dispatch(authAction.saveAuth(...signInOf('Ada')));
  first.dispatch(save(message(1), message(2)));
  await first.close();
  const second = await phone.startApp();
  expect(idsOf(second.getState())).toEqual([2, 1]);
});
