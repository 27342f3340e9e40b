import type { ChatChannel, ChatMessage } from '@core/api/types';
import { getInitialState } from '@core/store/wrappers';
import { authAction } from '@/store/authorization/actions';
import { createTestPhone, signInOf } from '@/store/root/testPhone';
import { type ChatAction, chatAction } from './actions';
import { chatReducer, type ChatState } from './reducer';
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
});
const idsOf = (state: { chat: ChatState }, url = channelUrl) =>
  chatSelector.getMessagesForChannel(state, url).map(({ messageId }) => messageId);

const temporary = message(0, { createdAt: 5000, data: 'temp-1' });
const confirmed = message(6, { data: 'temp-1' });

test.each([
  ['the answer comes first', [chatAction.sendMessageSuccess(confirmed), save(message(7), confirmed)]],
  ['a fetch was quicker', [save(message(7), confirmed), chatAction.sendMessageSuccess(confirmed)]],
  ['the answer got lost', [save(message(7), confirmed), chatAction.sendMessageError(temporary)]],
])('a sent message stands there once when %s', (_, actions) => {
  const state = reduce(save(message(1)), chatAction.sendMessageOptimistic(temporary), ...actions);
  expect(idsOf(state)).toEqual([7, 6, 1]);
  expect(chatSelector.getUnsentText(state, channelUrl)).toBe('');
});

test('a message that could not be sent leaves no trace, and others on their way stay', () => {
  const second = message(0, { createdAt: 5000, data: 'temp-2' });
  const state = reduce(
    chatAction.sendMessageOptimistic(temporary),
    chatAction.sendMessageOptimistic(second),
    chatAction.sendMessageError(temporary),
  );
  expect(chatSelector.getMessagesForChannel(state, channelUrl)).toEqual([second]);
});

test('messages are shown newest first, whatever order they come in', () => {
  const state = reduce(
    save(message(4), message(5)),
    save(message(1), message(2)),
    chatAction.messageReceived(message(3)),
    chatAction.messageReceived(message(9, { createdAt: 5000 })),
    chatAction.messageReceived(message(10, { messageType: 'file', message: undefined })), // has no words
  );
  expect(idsOf(state)).toEqual([9, 5, 4, 3, 2, 1]);
});

test("a message that is being sent is the latest, also when the phone's clock is slow", () => {
  const early = message(0, { createdAt: 1000, data: 'temp-1' });
  const sending = reduce(save(message(4)), chatAction.sendMessageOptimistic(early), save(message(5)));
  expect(idsOf(sending)).toEqual([0, 5, 4]);
  const sent = chatAction.sendMessageSuccess(message(6, { data: 'temp-1' }));
  expect(
    chatSelector.getMessagesForChannel({ chat: chatReducer(sending.chat, sent) }, channelUrl),
  ).toHaveLength(3);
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
    chat: [
      chatAction.saveUsers({ byId: { ada: { ...ada } }, allIds: ['ada'] }),
      chatAction.messageReceived(message(3, { sender: 'bo' }), bo),
    ].reduce(chatReducer, before.chat),
  };
  const shown = (state: typeof before, url: string) =>
    chatSelector.getFormattedMessagesForChannel(state, url);
  expect(shown(after, 'unit')).toBe(shown(before, 'unit'));
  expect(shown(after, channelUrl)[1]).toBe(shown(before, channelUrl)[0]);
  expect(shown(after, channelUrl)).toBe(shown({ chat: { ...after.chat } }, channelUrl));
});

test('a notification that could not be marked gets its old data back', () => {
  const unread = message(1, { data: '{"title":"Water"}' });
  const read = chatAction.updateNotificationReadOptimistic({ messageId: 1 });
  const unknown = chatAction.updateNotificationReadOptimistic({ messageId: 2 });
  const state = reduce(save(unread), read, unknown);
  expect(chatSelector.getMessage(state, 1).data).toBe('{"title":"Water","read":true}');
  const reverted = chatReducer(state.chat, chatAction.updateNotificationReadRevert({ messageId: 1 }));
  expect(reverted).toEqual(reduce(save(unread)).chat);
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
  const names = chatSelector.getConversationChannels(state, '4B', 'The Oaks').map(({ name }) => name);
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

test('a notification that was dismissed unread counts no longer', () => {
  const inChannel = { channelUrl: 'NOTIFICATION', data: '{"title":"Water"}' };
  const state = reduce(
    saveChannels(channel('NOTIFICATION', 0, '{"notification_unread_count":2}')),
    save(message(1, inChannel), message(2, inChannel)),
    chatAction.updateNotificationDismissedOptimistic({ messageId: 1 }),
  );
  expect(chatSelector.getUnreadCountForNotifications(state)).toBe(1);
});

test('a restart brings the conversations back, without what was still being sent', async () => {
  const phone = await createTestPhone(() => undefined);
  const first = await phone.startApp();
  first.dispatch(authAction.saveAuth(...signInOf('Ada')));
  first.dispatch(save(message(1), message(2)));
  first.dispatch(chatAction.sendMessageOptimistic(temporary));
  await first.close();
  const second = await phone.startApp();
  expect(idsOf(second.getState())).toEqual([2, 1]);
});
