import { put } from '@/store/effects';
import { messageAction, type MessageType } from '@/store/message/actions';

/** Tells the resident the result of a press, ahead of other messages. */
export const answer = (text: string, type: MessageType = 'error') =>
  put(messageAction.showMessage(text, { type, isAnswer: true }));
