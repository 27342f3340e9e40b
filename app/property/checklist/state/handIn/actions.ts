import type { Id, IntegratedWorkOrderAnswer, StandaloneWorkOrderAnswers } from '@core/api/types';
import type { ActionsOf } from '@core/store/actionCreator';

/** Each answer is sent in a request of its own. */
export type FollowUpAnswer = StandaloneWorkOrderAnswers | IntegratedWorkOrderAnswer;

export const handInAction = {
  /** `signature`: a PNG data URI. */
  signChecklist: (checklistId: Id, signature: string) =>
    ({ type: 'SIGN_CHECKLIST', checklistId, signature }) as const,
  answerFollowUp: (checklistId: Id, answers: readonly FollowUpAnswer[]) =>
    ({ type: 'ANSWER_FOLLOW_UP', checklistId, answers }) as const,
  /** Without `answer`, the app doesn't know which answer the service has. */
  followUpAccepted: (question: string, answer?: FollowUpAnswer) =>
    ({ type: 'FOLLOW_UP_ACCEPTED', question, answer }) as const,
  checklistHandedIn: () => ({ type: 'CHECKLIST_HANDED_IN' }) as const,
};

export type HandInAction = ActionsOf<typeof handInAction>;
