import { put } from '../effects';
import { messageAction, type MessageType } from './actions';

/** Tells the resident the result of a press, ahead of other messages. */
export const answer = (text: string, type: MessageType = 'error') =>
  put(messageAction.showMessage(text, { type, isAnswer: true }));

/**
 * Tells what became of something whose answer got lost. That may be long after the press, and takes longer to read: what
 * happened, and what to do next.
 */
export const tellOutcome = (text: string) =>
  put(messageAction.showMessage(text, { type: 'warning', isAnswer: true, duration: 10_000 }));
