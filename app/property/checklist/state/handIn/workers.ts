import { api } from '@core/api';
import type { Id } from '@core/api/types';
import { log } from '@core/services/logger';
import { navigation } from '@core/services/navigation';
import { appMessages } from '@/vocabulary/appMessages';
import {
  type ActionOf,
  call,
  delay,
  put,
  type Routine,
  select,
  takeLeading,
  type WorkerGroup,
} from '@/store/effects';
import { underOverlay } from '@/store/loading/workers';
import { messageAction } from '@/store/message/actions';
import { modalAction } from '@/store/modal/actions';
import { profileSelector } from '@/store/profile/selectors';
import { setupSelector } from '@/store/setup/selectors';
import { type FollowUpAnswer, handInAction } from './actions';

// A checklist is handed in by several requests in a row. When one fails, the next press goes on there.

function* isAccepted(step: unknown) {
  return (yield* select(({ inspection }) => inspection.acceptedSteps)).includes(JSON.stringify(step));
}
const accept = (step: unknown) => put(handInAction.acceptChecklistStep(JSON.stringify(step)));

/** Asks unless the service has accepted exactly this before. */
function* once(step: unknown, ask: Routine<unknown>) {
  if (yield* isAccepted(step)) return;
  yield* call(ask);
  yield* accept(step);
}

/** `after`: what it follows upon. It is told anew after each answer. */
function* tellCompleted(checklistId: Id, after: unknown) {
  const { move_in_checklist_contact } = yield* select(setupSelector.getSettings);
  const residentName = yield* select(profileSelector.getUserName);
  yield* once(['completed', checklistId, after], () =>
    call(api.updateChecklistStatus, checklistId, move_in_checklist_contact, residentName),
  );
}

const thanks = {
  main: 'Success!',
  sub: 'Your checklist has been submitted. We will send you a copy once it has been reviewed by the Property Manager.',
};
const timeToRead = 3000;

/** Leads on from the screen once all is sent; until then the resident keeps what he drew and answered. */
function* handIn(send: Routine<'completed' | 'followUp'>, explain: (error: unknown) => string) {
  try {
    if ((yield* call(send)) === 'followUp') return navigation.navigate('MimoWorkOrder');
    yield* put(handInAction.endChecklistSteps());
    yield* put(modalAction.showModal(thanks, { autoHide: true, delay: timeToRead }));
    yield* delay(timeToRead);
    navigation.navigate('Property');
  } catch (error) {
    log('checklist not handed in', error);
    yield* put(messageAction.showMessage(explain(error)));
  }
}

function* signChecklist({ checklistId, signature }: ActionOf<'SIGN_CHECKLIST'>) {
  const { standalone_work_orders, work_order } = yield* select(setupSelector.getSettings);
  const hasFollowUp = standalone_work_orders || work_order;
  yield* underOverlay(() =>
    handIn(function* () {
      if (!(yield* isAccepted(signature))) {
        const { issues } = yield* call(api.saveSignature, checklistId, signature);
        if (hasFollowUp && issues === 'Yes') return 'followUp';
        yield* accept(signature);
      }
      yield* tellCompleted(checklistId, signature);
      return 'completed';
    }, appMessages.failedToSubmitSignature),
  );
}

const sendAnswer = (answer: FollowUpAnswer) =>
  'optionName' in answer ? call(api.saveIntegratedWo, answer) : call(api.submitWorkOrderMimo, answer);

function* answerFollowUp({ checklistId, answers }: ActionOf<'ANSWER_FOLLOW_UP'>) {
  yield* underOverlay(() =>
    handIn(function* () {
      for (const answer of answers) {
        yield* once(answer, () => sendAnswer(answer));
        yield* tellCompleted(checklistId, answer);
      }
      if (answers.length === 0) yield* tellCompleted(checklistId, 'no questions');
      return 'completed';
    }, appMessages.failedToSubmitStandAloneWorkOrder),
  );
}

export const handInWorkers: WorkerGroup = {
  defaultWatchers: [
    takeLeading('SIGN_CHECKLIST', signChecklist),
    takeLeading('ANSWER_FOLLOW_UP', answerFollowUp),
  ],
};
