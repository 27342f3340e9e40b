import type { ChatChannel, ChatMessage, ChatUser } from '../api/types';

export type ChatResident = { userId: string; token: string; appId: string };

/** A message and its sender. */
export type ReceivedMessage = { message: ChatMessage; sender?: ChatUser };

export type ChatEvent =
  | { type: 'channelChanged'; channel: ChatChannel }
  | ({ type: 'messageReceived' } & ReceivedMessage)
  /** The connection was lost and is being restored. Events that happen meanwhile are never sent. */
  | { type: 'connecting' }
  | { type: 'connected' }
  /** The service doesn't accept this resident any more. */
  | { type: 'ended' };

/** One resident's connection to the chat service. Times are in milliseconds. */
export type Chat = {
  user: ChatUser;
  getGroupChannels: () => Promise<ChatChannel[]>;
  /** Returns the current state from the service, never a cached one. */
  getChannel: (channelUrl: string) => Promise<ChatChannel>;
  getChannelMetadata: (channelUrl: string) => Promise<Record<string, string>>;
  updateChannelData: (channelUrl: string, data: string) => Promise<unknown>;
  /**
   * `data` is stored with the message, so that the app can recognise its own. Fails with an `ApiError`, which has a
   * status if the service has answered. After any other error the message was never sent.
   */
  sendTextMessage: (channelUrl: string, text: string, data: string) => Promise<ChatMessage>;
  markAsRead: (channelUrl: string) => Promise<unknown>;
  /** These return up to 100 messages that people wrote before or after that time, oldest first. */
  loadPreviousMessages: (channelUrl: string, time: number) => Promise<ReceivedMessage[]>;
  loadNextMessages: (channelUrl: string, time: number) => Promise<ReceivedMessage[]>;
  /** These turn push messages for the resident on and off, on the phone with this push token. */
  registerPushToken: (token: string) => Promise<unknown>;
  unregisterPushToken: (token: string) => Promise<unknown>;
  setForeground: () => void;
  setBackground: () => void;
  disconnect: () => Promise<unknown>;
};

export type OpenChat = (resident: ChatResident, tell: (event: ChatEvent) => void) => Promise<Chat>;
