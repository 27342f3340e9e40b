import { readAnswer, readList } from '../api/http';
import { localOrigin } from '../config';
import { servicePaths } from '../localServices';
import { Channel, follow, Message, Metadata, User } from './chatRecords';
import { openChatSocket } from './chatSocket';
import type { OpenChat } from './chatTypes';

type ServiceEvent = { event: string; channel: unknown; message?: unknown };

/** Connects to the local services, because the partner's library knows only the partner's servers. */
export const openLocalChat: OpenChat = async ({ userId, token }, tell) => {
  const { onChannelChanged, onMessageReceived } = follow(tell);
  const socket = await openChatSocket<unknown, ServiceEvent>({
    address: `${localOrigin.replace(/^http/, 'ws')}${servicePaths.chat}`,
    greeting: { userId, token },
    onEvent: ({ channel, message }) => (message ? onMessageReceived(message) : onChannelChanged(channel)),
    onStateChange: (type) => tell({ type }),
  });
  const { ask } = socket;
  const askForMessages = async (op: string, channelUrl: string, time: number) =>
    readList(Message, await ask(op, { channelUrl, time }));

  return {
    user: User(socket.welcome) ?? { userId },
    async getGroupChannels() {
      const all: unknown[] = [];
      for (let page: unknown[] = [], isLast = false; !isLast; isLast = page.length === 0) {
        page = await ask('getGroupChannels', { offset: all.length });
        all.push(...page);
      }
      return readList(Channel, all);
    },
    getChannel: async (channelUrl) => readAnswer(Channel, await ask('getChannel', { channelUrl })),
    getChannelMetadata: async (channelUrl) =>
      readAnswer(Metadata, await ask('getChannelMetadata', { channelUrl })),
    updateChannelData: (channelUrl, data) => ask('updateChannelData', { channelUrl, data }),
    sendTextMessage: async (channelUrl, message, data) =>
      (await readAnswer(Message, await ask('sendTextMessage', { channelUrl, message, data }))).message,
    markAsRead: (channelUrl) => ask('markAsRead', { channelUrls: [channelUrl] }),
    loadPreviousMessages: (channelUrl, time) => askForMessages('loadPreviousMessages', channelUrl, time),
    loadNextMessages: (channelUrl, time) => askForMessages('loadNextMessages', channelUrl, time),
    registerPushToken: (pushToken) => ask('registerPushToken', { pushToken }),
    unregisterPushToken: (pushToken) => ask('unregisterPushToken', { pushToken }),
    setForeground: socket.wake,
    setBackground: () => {},
    disconnect: async () => socket.close(),
  };
};
