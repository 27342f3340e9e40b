import type { RootState } from '@/store/state';
import type { Draft } from './reducer';

type State = Pick<RootState, 'texts'>;

const noDraft: Draft = { words: '' };

export const textsSelector = {
  getDraft: ({ texts }: State, field: string) => texts.drafts[field] ?? noDraft,
  getSent: ({ texts }: State) => texts.sent,
};
