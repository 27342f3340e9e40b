import type { Id, IntegratedWorkOrderAnswer, StandaloneWorkOrderAnswers } from '@core/api/types';
import type { ActionsOf } from '@core/store/actionCreator';

/** What the property wants to know for the repairs that follow an inspection. Each is a request of its own. */
export type FollowUpAnswer = StandaloneWorkOrderAnswers | IntegratedWorkOrderAnswer;

export const handInAction = {
  /** `signature`: a PNG's data address. */
  signChecklist: (checklistId: Id, signature: string) =>
    ({ type: 'SIGN_CHECKLIST', checklistId, signature }) as const,
  answerFollowUp: (checklistId: Id, answers: readonly FollowUpAnswer[]) =>
    ({ type: 'ANSWER_FOLLOW_UP', checklistId, answers }) as const,
  /** Without an answer nobody knows which one the service has. */
  followUpAccepted: (question: string, answer?: FollowUpAnswer) =>
    ({ type: 'FOLLOW_UP_ACCEPTED', question, answer }) as const,
  checklistHandedIn: () => ({ type: 'CHECKLIST_HANDED_IN' }) as const,
};

export type HandInAction = ActionsOf<typeof handInAction>;
