import type { GroupChannelListOrder, GroupChannelModule } from '@sendbird/chat/groupChannel';
import type { MessageListParams, MessageTypeFilter } from '@sendbird/chat/message';
import { ApiError } from '../api/apiError';
import { readAnswer, readList } from '../api/http';
import type { ChatChannel } from '../api/types';
import { localOrigin } from '../config';
import { Channel, follow, Message, Metadata, User } from './chatRecords';
import type { OpenChat } from './chatTypes';
import { openLocalChat } from './localChat';
import { os } from './os';

const MESSAGE_CUSTOM_TYPE = 'chat';
const PAGE_SIZE = { channels: 10, messages: 100 };
const HANDLER = 'app';

/** Loads the partner's library, which is needed only when a resident connects. */
async function createClient(appId: string) {
  const [{ default: SendbirdChat, ConnectionHandler }, { GroupChannelHandler, GroupChannelModule }] =
    await Promise.all([import('@sendbird/chat'), import('@sendbird/chat/groupChannel')]);
  const client = SendbirdChat.init({
    appId,
    modules: [new GroupChannelModule()],
    newInstance: true,
    localCacheEnabled: false, // the app stores its own state
    appStateToggleEnabled: false,
  });
  return { client, ConnectionHandler, GroupChannelHandler };
}

/** Reads all pages of the list of channels. */
async function getAll(
  channels: Pick<GroupChannelModule, 'createMyGroupChannelListQuery'>,
): Promise<ChatChannel[]> {
  const order = 'latest_last_message' as GroupChannelListOrder;
  const query = channels.createMyGroupChannelListQuery({
    includeEmpty: true,
    limit: PAGE_SIZE.channels,
    order,
  });
  const all: ChatChannel[] = [];
  while (query.hasNext) all.push(...(await readList(Channel, await query.next())));
  return all;
}

// The partner's error codes begin with an HTTP status, like 400108. Those that begin with 800 come from its client: the
// service hasn't answered.
const OWN_STATUS = 800;
const CONNECTION_REQUIRED = 800_101;

export function toFailure(error: Error): Error {
  if (!('code' in error) || error.code === CONNECTION_REQUIRED) return error; // the message was never sent
  const status = Math.floor(Number(error.code) / 1000);
  return new ApiError(error.message, status === OWN_STATUS ? {} : { statusCode: status });
}

const messageTypeFilter = 'MESG' as MessageTypeFilter;

const openSendbird: OpenChat = async ({ userId, token, appId }, tell) => {
  const { client, ConnectionHandler, GroupChannelHandler } = await createClient(appId);
  const channels = client.groupChannel;
  const { onChannelChanged, onMessageReceived } = follow(tell);

  channels.addGroupChannelHandler(
    HANDLER,
    new GroupChannelHandler({
      onChannelChanged(channel) {
        if (channel.isGroupChannel()) onChannelChanged(channel);
      },
      onMessageReceived: (_, message) => onMessageReceived(message),
    }),
  );
  client.addConnectionHandler(
    HANDLER,
    new ConnectionHandler({
      onReconnectStarted: () => tell({ type: 'connecting' }),
      onReconnectSucceeded: () => tell({ type: 'connected' }),
      onReconnectFailed: () => tell({ type: 'ended' }),
    }),
  );
  const user = await client.connect(userId, token).catch(async (error: unknown) => {
    await client.disconnect().catch(() => {}); // otherwise it might keep trying beside the next client
    throw error;
  });

  async function getMessages(channelUrl: string, time: number, size: Partial<MessageListParams>) {
    const channel = await channels.getChannel(channelUrl);
    const params = { prevResultSize: 0, nextResultSize: 0, messageTypeFilter, isInclusive: false, ...size };
    return readList(Message, await channel.getMessagesByTimestamp(time, params));
  }

  const isApple = os === 'ios';
  return {
    user: User(user) ?? { userId },
    getGroupChannels: () => getAll(channels),
    getChannel: async (channelUrl) => readAnswer(Channel, await channels.getChannelWithoutCache(channelUrl)),
    getChannelMetadata: async (channelUrl) =>
      readAnswer(Metadata, await (await channels.getChannel(channelUrl)).getAllMetaData()),
    updateChannelData: async (channelUrl, data) =>
      (await channels.getChannel(channelUrl)).updateChannel({ data }),

    async sendTextMessage(channelUrl, message, data) {
      const channel = await channels.getChannel(channelUrl);
      const sent = await new Promise((resolve, reject) =>
        channel
          .sendUserMessage({ message, data, customType: MESSAGE_CUSTOM_TYPE })
          .onSucceeded(resolve)
          .onFailed((error) => reject(toFailure(error))),
      );
      return (await readAnswer(Message, sent)).message;
    },
    markAsRead: (channelUrl) => channels.markAsReadWithChannelUrls([channelUrl]),
    loadPreviousMessages: (channelUrl, time) =>
      getMessages(channelUrl, time, { prevResultSize: PAGE_SIZE.messages }),
    loadNextMessages: (channelUrl, time) =>
      getMessages(channelUrl, time, { nextResultSize: PAGE_SIZE.messages }),

    registerPushToken: (pushToken) =>
      isApple
        ? client.registerAPNSPushTokenForCurrentUser(pushToken)
        : client.registerFCMPushTokenForCurrentUser(pushToken),
    unregisterPushToken: (pushToken) =>
      isApple
        ? client.unregisterAPNSPushTokenForCurrentUser(pushToken)
        : client.unregisterFCMPushTokenForCurrentUser(pushToken),
    setForeground: () => client.setForegroundState(),
    setBackground: () => client.setBackgroundState(),
    async disconnect() {
      channels.removeAllGroupChannelHandlers();
      client.removeAllConnectionHandler();
      await client.disconnect();
    },
  };
};

export const openChat = localOrigin ? openLocalChat : openSendbird;
