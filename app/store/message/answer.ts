import { put } from '../effects';
import { messageAction, type MessageType } from './actions';

/** Tells the resident the result of a press, ahead of other messages. */
export const answer = (text: string, type: MessageType = 'error') =>
  put(messageAction.showMessage(text, { type, isAnswer: true }));

/**
 * Tells the resident the result of a request whose answer got lost. The message stays longer, because it may come long
 * after the press and also says what to do next.
 */
export const tellOutcome = (text: string) =>
  put(messageAction.showMessage(text, { type: 'warning', isAnswer: true, duration: 10_000 }));
