import type { Id } from '@core/api/types';
import type { ActionsOf } from '@core/store/actionCreator';
import type { AppAction } from '../state';

/** Names of the fields whose texts are kept until they have arrived. */
export const fieldOf = {
  conversation: (channelUrl: string) => `conversation ${channelUrl}`,
  post: (threadId: Id) => `post ${threadId}`,
  workOrder: 'work order',
};

/** A message or comment that is being sent. */
export type SentText = {
  id: string;
  field: string;
  words: string;
  /**
   * The optimistic action that shows it. It is stored on the phone: if you rename its type or a field, raise the
   * `version` of `textsReducer` and convert what was stored in its `restore`. Otherwise texts that still wait are never
   * sent.
   */
  change: AppAction;
  /** When the text was last sent, in milliseconds. The server may have it since then. */
  leftAt?: number;
  /** The text couldn't be sent at once, and the app keeps trying. */
  isHeldUp?: boolean;
};

export const textsAction = {
  writeDraft: (field: string, words: string) => ({ type: 'WRITE_DRAFT', field, words }) as const,
  keepSentText: (text: SentText) => ({ type: 'KEEP_SENT_TEXT', text }) as const,
  markSentText: (id: string, marks: Pick<SentText, 'leftAt' | 'isHeldUp'>) =>
    ({ type: 'MARK_SENT_TEXT', id, marks }) as const,
  removeSentText: (id: string) => ({ type: 'REMOVE_SENT_TEXT', id }) as const,
  /** The text didn't arrive, and goes back into its field. */
  returnSentText: (id: string) => ({ type: 'RETURN_SENT_TEXT', id }) as const,
};

export type TextsAction = ActionsOf<typeof textsAction>;
