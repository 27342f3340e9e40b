import type { FollowUpAnswer, HandInAction } from './actions';

declare module '@/store/state' {
  interface RootState {
    followUpAnswers: FollowUpAnswers;
  }
  interface SliceActions {
    followUpAnswers: HandInAction;
  }
}

/** The last accepted answer to each follow-up question. Not stored: one may hold a door code. */
export type FollowUpAnswers = Readonly<Record<string, FollowUpAnswer | undefined>>;

export function followUpAnswersReducer(
  answered: FollowUpAnswers = {},
  action: HandInAction,
): FollowUpAnswers {
  switch (action.type) {
    case 'FOLLOW_UP_ACCEPTED':
      return { ...answered, [action.question]: action.answer };
    case 'CHECKLIST_HANDED_IN':
      return {};
    default:
      return answered;
  }
}
