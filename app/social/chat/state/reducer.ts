import { shallowEqual } from 'react-redux';
import type { ChatChannel, ChatUser } from '@core/api/types';
import { keyValueStorage as storage } from '@core/platform/keyValueStorage';
import { combineReducers } from '@core/store/combineReducers';
import { withPersist } from '@core/store/withPersist';
import { clearedAtSignOut } from '@/store/clearedAtSignOut';
import type { ChatAction, LoadedRange } from './actions';
import { type MessagesState, messagesReducer } from './messages';

declare module '@/store/state' {
  interface RootState {
    chat: ChatState;
  }
  interface SliceActions {
    chat: ChatAction;
  }
}

/** `allIds` is `undefined` until the list has loaded. A push can open a channel before that. */
type Channels = { byId: Record<string, ChatChannel>; allIds?: readonly (string | number)[] };
/**
 * By channel: the period from which all messages are in the store. Messages that arrive live or were just sent can be
 * newer: something before them may be missing.
 */
type HistoryState = Record<string, Pick<LoadedRange, 'from' | 'until'>>;
/** The senders of all messages in the store. `self` is the resident's own user id. */
type Users = { byId: Record<string, ChatUser>; self: string };
/** The notification whose dismissal the resident is asked to confirm. */
type DismissWarning = { isVisible: boolean; messageId: number; shouldGoBackAfter: boolean };

export type ChatState = {
  channels: Channels;
  messages: MessagesState;
  history: HistoryState;
  users: Users;
  connection: { isConnecting: boolean };
  dismissWarning: DismissWarning;
  preferences: { shouldShowDismissWarning: boolean };
  /** Opened from their push, and not marked as read yet. */
  notifications: readonly number[];
  /** Marked as read, but still in the channel's count of unread notifications. */
  uncounted: readonly number[];
};

const noChannels: Channels = { byId: {} };

/** Channels come without their metadata, which take a request of their own. */
const keepMetadata = ({ byId }: Channels, channel: ChatChannel): ChatChannel => ({
  ...channel,
  metaData: channel.metaData ?? byId[channel.url]?.metaData,
});

function channels(state = noChannels, action: ChatAction): Channels {
  switch (action.type) {
    case 'SAVE_CHANNELS': {
      const channels = Object.values(action.payload.byId).map((channel) => keepMetadata(state, channel));
      return { ...action.payload, byId: Object.fromEntries(channels.map((one) => [one.url, one])) };
    }
    case 'CHANNEL_CHANGED': {
      const { url } = action.channel;
      const allIds = url in state.byId ? state.allIds : state.allIds && [url, ...state.allIds];
      return { allIds, byId: { ...state.byId, [url]: keepMetadata(state, action.channel) } };
    }
    case 'SAVE_CHANNEL_METADATA': {
      const channel = state.byId[action.channelUrl];
      if (!channel) return state;
      return {
        ...state,
        byId: { ...state.byId, [channel.url]: { ...channel, metaData: action.metaData } },
      };
    }
    default:
      return state;
  }
}

function history(state: HistoryState = {}, action: ChatAction): HistoryState {
  if (action.type !== 'SAVE_MESSAGES' || !action.range) return state;
  const { channelUrl, from, until } = action.range;
  const held = state[channelUrl] ?? { from, until };
  const grown = { from: Math.min(held.from, from), until: Math.max(held.until, until) };
  return { ...state, [channelUrl]: grown };
}

/** Every message comes with its sender. The state stays the same object if nothing about the sender has changed. */
const saveUser = (users: Users, user: ChatUser): Users =>
  shallowEqual(users.byId[user.userId], user)
    ? users
    : { ...users, byId: { ...users.byId, [user.userId]: user } };

function users(state: Users = { byId: {}, self: '' }, action: ChatAction): Users {
  switch (action.type) {
    case 'SAVE_USER':
      return { ...saveUser(state, action.user), self: action.user.userId };
    case 'SAVE_USERS':
      return Object.values(action.payload.byId).reduce(saveUser, state);
    case 'MESSAGE_RECEIVED':
      return action.sender ? saveUser(state, action.sender) : state;
    default:
      return state;
  }
}

function connection(state = { isConnecting: false }, action: ChatAction) {
  switch (action.type) {
    case 'CONNECT_CHAT_START':
      return { isConnecting: true };
    case 'CONNECT_CHAT_SUCCESS':
      return { isConnecting: false }; // after an error a worker connects again
    default:
      return state;
  }
}

const noWarning: DismissWarning = { isVisible: false, messageId: -1, shouldGoBackAfter: false };

function dismissWarning(state = noWarning, action: ChatAction): DismissWarning {
  switch (action.type) {
    case 'SHOW_DISMISS_WARNING':
      return { isVisible: true, messageId: action.messageId, shouldGoBackAfter: action.shouldGoBackAfter };
    case 'HIDE_DISMISS_WARNING':
      return noWarning;
    default:
      return state;
  }
}

const preferences = (state = { shouldShowDismissWarning: true }, action: ChatAction) =>
  action.type === 'HIDE_DISMISS_WARNING_FOREVER' ? { shouldShowDismissWarning: false } : state;

function notifications(state: readonly number[] = [], action: ChatAction): readonly number[] {
  switch (action.type) {
    case 'ADD_NOTIFICATION':
      return state.includes(action.messageId) ? state : [...state, action.messageId];
    case 'REMOVE_NOTIFICATION':
      return state.filter((id) => id !== action.messageId);
    default:
      return state;
  }
}

export function uncountedReducer(state: readonly number[] = [], action: ChatAction): readonly number[] {
  switch (action.type) {
    case 'UPDATE_NOTIFICATION_READ_OPTIMISTIC':
      return state.includes(action.messageId) ? state : [...state, action.messageId];
    case 'COUNT_READ_NOTIFICATIONS':
      return state.filter((id) => !action.messageIds.includes(id));
    default:
      return state;
  }
}

const reducer = combineReducers({
  channels,
  messages: messagesReducer,
  history,
  users,
  connection,
  dismissWarning,
  preferences,
  notifications,
  uncounted: uncountedReducer,
});

export const chatReducer = withPersist<ChatState>({
  key: 'chat',
  storage,
  keep: ['channels', 'messages', 'history', 'users', 'preferences', 'uncounted'],
  throttle: 2000, // writing thousands of messages takes long, and lost ones can be fetched again
})(clearedAtSignOut(reducer));
