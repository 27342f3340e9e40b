import { getOwn } from '@/store/belongings';
import type { RootState } from '@/store/state';
import type { SentText } from './actions';
import type { Draft } from './reducer';

type State = Pick<RootState, 'texts'>;

const noDraft: Draft = { words: '' };
const noTexts: readonly SentText[] = [];

export const textsSelector = {
  getDraft: ({ texts }: State, field: string) => getOwn(texts)?.drafts[field] ?? noDraft,
  getSent: ({ texts }: State) => getOwn(texts)?.sent ?? noTexts,
};
