import type { Schema } from '../api/schema';
import { Channel, Message } from './chatRecords';

const sender = { userId: 'ada', nickname: 'Ada', metaData: { role: 'resident' }, connection: {} };
const message = { messageId: 7, channelUrl: 'office', createdAt: 1000, message: 'Hello', sender };
const ada = { userId: 'ada', nickname: 'Ada', role: 'resident' };

test.each<[what: string, schema: Schema<unknown>, value: unknown, kept: unknown]>([
  [
    'a message, without what belongs to the service’s own client',
    Message,
    { ...message, reactions: [] },
    { message: { ...message, sender: 'ada' }, sender: ada },
  ],
  [
    'a message whose words and sender are odd',
    Message,
    { ...message, message: { text: 'Hello' }, sender: 'Ada' },
    { message: { ...message, message: '', sender: undefined }, sender: undefined },
  ],
  ['no message without its place', Message, { ...message, channelUrl: null }, undefined],
  [
    'a channel whose name, count and last message are odd',
    Channel,
    { url: 'office', name: null, unreadMessageCount: 'many', lastMessage: { message: 'Hello' } },
    { url: 'office', name: '', customType: '', unreadMessageCount: 0, lastMessage: null },
  ],
  [
    'a notice of the service itself, which has no sender',
    Channel,
    { url: 'office', name: 'Office', unreadMessageCount: 1, lastMessage: { ...message, sender: null } },
    {
      url: 'office',
      name: 'Office',
      customType: '',
      unreadMessageCount: 1,
      lastMessage: { messageId: 7, createdAt: 1000, message: 'Hello', sender: {} },
    },
  ],
])('the app keeps %s', (_what, schema, value, kept) => {
  expect(schema(value)).toEqual(kept);
});
