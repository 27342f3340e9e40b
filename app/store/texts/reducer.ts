import { type Belongings, belongingToResident } from '../belongings';
import type { SentText, TextsAction } from './actions';

declare module '@/store/state' {
  interface RootState {
    texts: Belongings<TextsState>;
  }
  interface SliceActions {
    texts: TextsAction;
  }
}

export type Draft = {
  words: string;
  /** It was sent but didn't arrive. */
  isUnsent?: boolean;
};

/** What residents write to the staff and to others, stored on the phone until it has arrived. */
export type TextsState = {
  /** By field: what is typed there. */
  drafts: Readonly<Record<string, Draft>>;
  /** What is being sent, oldest first. */
  sent: readonly SentText[];
};

const initialState: TextsState = { drafts: {}, sent: [] };

function reducer(state = initialState, action: TextsAction): TextsState {
  const { drafts, sent } = state;
  switch (action.type) {
    case 'WRITE_DRAFT': {
      const { [action.field]: _, ...others } = drafts;
      return { sent, drafts: action.words ? { ...others, [action.field]: { words: action.words } } : others };
    }
    case 'KEEP_SENT_TEXT':
      return { drafts, sent: [...sent, action.text] };
    case 'MARK_SENT_TEXT':
      return { drafts, sent: sent.map((one) => (one.id === action.id ? { ...one, ...action.marks } : one)) };
    case 'REMOVE_SENT_TEXT':
      return { drafts, sent: sent.filter(({ id }) => id !== action.id) };
    case 'RETURN_SENT_TEXT': {
      const text = sent.find(({ id }) => id === action.id);
      if (!text) return state;
      const { field, words } = text;
      const written = drafts[field];
      // In the order in which they were written.
      const all = written?.isUnsent ? [written.words, words] : [words, written?.words];
      return {
        drafts: { ...drafts, [field]: { words: all.filter(Boolean).join('\n'), isUnsent: true } },
        sent: sent.filter((one) => one !== text),
      };
    }
    default:
      return state;
  }
}

export const textsReducer = belongingToResident(reducer, { key: 'texts' });
