import { localOrigin } from '../config';
import { servicePaths } from '../localServices';
import type { OpenChat } from './chat';
import {
  extractChannel,
  extractMessage,
  extractUser,
  type ServiceChannel,
  type ServiceMessage,
  type ServiceUser,
} from './chatRecords';
import { openChatSocket } from './chatSocket';

type Happening = { event: string; channel: ServiceChannel; message?: ServiceMessage };

/** Speaks to the local services. The partner's own library only knows the partner's servers. */
export const openLocalChat: OpenChat = async ({ userId, token }, tell) => {
  const socket = await openChatSocket<ServiceUser, Happening>({
    address: `${localOrigin.replace(/^http/, 'ws')}${servicePaths.chat}`,
    greeting: { userId, token },
    onEvent({ channel, message }) {
      if (message) tell({ type: 'messageReceived', ...extractMessage(message) });
      else tell({ type: 'channelChanged', channel: extractChannel(channel) });
    },
    onStateChange: (type) => tell({ type }),
  });
  const { ask } = socket;
  const askForMessages = async (op: string, channelUrl: string, time: number) =>
    (await ask<ServiceMessage[]>(op, { channelUrl, time })).map(extractMessage);

  return {
    user: extractUser(socket.welcome),
    async getGroupChannels() {
      const all: ServiceChannel[] = [];
      for (let page: ServiceChannel[] = [], isLast = false; !isLast; isLast = page.length === 0) {
        page = await ask('getGroupChannels', { offset: all.length });
        all.push(...page);
      }
      return all.map(extractChannel);
    },
    getChannel: async (channelUrl) => extractChannel(await ask('getChannel', { channelUrl })),
    getChannelMetadata: (channelUrl) => ask('getChannelMetadata', { channelUrl }),
    updateChannelData: (channelUrl, data) => ask('updateChannelData', { channelUrl, data }),
    sendTextMessage: async (channelUrl, message, data) =>
      extractMessage(await ask('sendTextMessage', { channelUrl, message, data })).message,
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
