import type { Id } from '@core/api/types';
import type { ActionsOf } from '@core/store/actionCreator';
import type { AppAction } from '@/store/state';

/** The fields in which residents write to others: one for each conversation and each post. */
export const fieldOf = {
  conversation: (channelUrl: string) => `conversation ${channelUrl}`,
  post: (threadId: Id) => `post ${threadId}`,
};

/** Something that the resident wrote to others and sent. */
export type SentText = {
  id: string;
  field: string;
  words: string;
  /** Shows it before the server has confirmed it. */
  change: AppAction;
};

export const textsAction = {
  writeDraft: (field: string, words: string) => ({ type: 'WRITE_DRAFT', field, words }) as const,
  keepSentText: (text: SentText) => ({ type: 'KEEP_SENT_TEXT', text }) as const,
  removeSentText: (id: string) => ({ type: 'REMOVE_SENT_TEXT', id }) as const,
  /** It hasn't arrived. */
  returnSentText: (id: string) => ({ type: 'RETURN_SENT_TEXT', id }) as const,
};

export type TextsAction = ActionsOf<typeof textsAction>;
