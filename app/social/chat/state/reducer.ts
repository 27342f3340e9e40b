import { shallowEqual } from 'react-redux';
import type { ChatChannel, ChatUser } from '@core/api/types';
import { combineReducers } from '@core/store/combineReducers';
import type { Normalized } from '@core/store/wrappers';
import type { ChatAction } from './actions';
import { type MessagesState, messagesReducer } from './messages';

type Channels = Normalized<ChatChannel>;
/** Everyone who wrote something that is here; `self` is the resident's own user id. */
type Users = { byId: Record<string, ChatUser>; self: string };
/** The notification that waits for a yes. */
type DismissWarning = { isVisible: boolean; messageId: number; shouldGoBackAfter: boolean };

export type ChatState = {
  channels: Channels;
  messages: MessagesState;
  users: Users;
  connection: { isConnecting: boolean };
  dismissWarning: DismissWarning;
  preferences: { shouldShowDismissWarning: boolean };
  /** Messages that were opened from their push and have yet to be marked as read. */
  notifications: number[];
};

const noChannels: Channels = { byId: {}, allIds: [] };

function channels(state = noChannels, action: ChatAction): Channels {
  switch (action.type) {
    case 'SAVE_CHANNELS':
      return action.payload;
    case 'CHANNEL_CHANGED':
      return { ...state, byId: { ...state.byId, [action.channel.url]: action.channel } };
    default:
      return state;
  }
}

/** Users come again with every message: one who is known as he is changes nothing. */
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
    case 'CONNECT_CHAT_ERROR':
      return { isConnecting: false };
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

function notifications(state: number[] = [], action: ChatAction): number[] {
  switch (action.type) {
    case 'ADD_NOTIFICATION':
      return state.includes(action.messageId) ? state : [...state, action.messageId];
    case 'REMOVE_ALL_NOTIFICATIONS':
      return [];
    default:
      return state;
  }
}

export const chatReducer = combineReducers({
  channels,
  messages: messagesReducer,
  users,
  connection,
  dismissWarning,
  preferences,
  notifications,
});
