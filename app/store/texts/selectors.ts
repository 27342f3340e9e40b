import { getOwn } from '../belongings';
import type { RootState } from '../state';
import type { Draft, TextsState } from './reducer';

type State = Pick<RootState, 'texts'>;

const noTexts: TextsState = { drafts: {}, sent: [] };
const noDraft: Draft = { words: '' };

const getTexts = ({ texts }: State) => getOwn(texts) ?? noTexts;

export const textsSelector = {
  getDrafts: (state: State) => getTexts(state).drafts,
  getDraft: (state: State, field: string) => getTexts(state).drafts[field] ?? noDraft,
  getSent: (state: State) => getTexts(state).sent,
  /** Whether a text of any of the resident's accounts is still unsent. */
  isSomethingUnsent: ({ texts }: State) => Object.values(texts.of).some((own) => !!own?.sent.length),
  getSentText: (state: State, id: string) => getTexts(state).sent.find((text) => text.id === id),
  /** Whether the texts from this field have to wait. They are sent in order, so all of them wait for the first. */
  isHeldUp: (state: State, field: string) =>
    getTexts(state).sent.some((text) => text.field === field && text.isHeldUp),
};
