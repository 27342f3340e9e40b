import { put } from '@/store/effects';
import { messageAction, type MessageType } from '@/store/message/actions';

/** Tells the resident what became of his press, before any other news. */
export const answer = (text: string, type: MessageType = 'error') =>
  put(messageAction.showMessage(text, { type, isAnswer: true }));
