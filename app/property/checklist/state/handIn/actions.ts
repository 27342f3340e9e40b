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
  /** The service has it, so that it isn't sent again when a later request fails. */
  acceptChecklistStep: (step: string) => ({ type: 'ACCEPT_CHECKLIST_STEP', step }) as const,
  /** Nothing of what was handed in is still to come. */
  endChecklistSteps: () => ({ type: 'END_CHECKLIST_STEPS' }) as const,
};

export type HandInAction = ActionsOf<typeof handInAction>;
