import type { AppAction } from '@/store/state';
import type { FollowUpAnswer } from './actions';

/** The last accepted answer to each follow-up question. */
export type Answered = Readonly<Record<string, FollowUpAnswer | undefined>>;

export function answeredReducer(answered: Answered, action: AppAction): Answered {
  switch (action.type) {
    case 'FOLLOW_UP_ACCEPTED':
      return { ...answered, [action.question]: action.answer };
    case 'CHECKLIST_HANDED_IN':
      return {};
    default:
      return answered;
  }
}
