import { put } from '../effects';
import { messageAction, type MessageType } from './actions';

/** Tells the resident the result of a press, ahead of other messages. */
export const answer = (text: string, type: MessageType = 'error') =>
  put(messageAction.showMessage(text, { type, isAnswer: true }));
