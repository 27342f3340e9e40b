import { api } from '@core/api';
import type { Id } from '@core/api/types';
import { log } from '@core/services/logger';
import { navigation } from '@core/services/navigation';
import { appMessages } from '@/vocabulary/appMessages';
import { edit } from '@/store/edits/edit';
import { type ActionOf, call, delay, put, select, takeLeading, type WorkerGroup } from '@/store/effects';
import { underCancelableOverlay } from '@/store/loading/workers';
import { answer as tell } from '@/store/message/answer';
import { modalAction } from '@/store/modal/actions';
import { profileSelector } from '@/store/profile/selectors';
import { setupSelector } from '@/store/setup/selectors';
import { sendOrExplain } from '@/store/unanswered/sendOnce';
import { refreshChecklistInfo } from '../info/workers';
import { type FollowUpAnswer, handInAction } from './actions';

// Submitting a checklist takes several requests in a row. Each step shows its own failure and returns whether it
// succeeded. The resident then presses again, and answers that were accepted aren't sent twice.

/** Sets the status "Completed", which tells the property manager to review the checklist. */
function* complete(checklistId: Id, explain: (error: unknown) => string) {
  const { move_in_checklist_contact } = yield* select(setupSelector.getSettings);
  const residentName = yield* select(profileSelector.getUserName);
  return yield* edit(undefined, {
    thing: 'checklist status',
    ask: () => call(api.updateChecklistStatus, checklistId, move_in_checklist_contact, residentName),
    *verify() {
      return (yield* call(refreshChecklistInfo)).checklistStatus === 'Completed';
    },
    explain,
  });
}

const thanks = {
  main: 'Success!',
  sub: 'Your checklist has been submitted. We will send you a copy once it has been reviewed by the Property Manager.',
};
const timeToRead = 3000;

function* leave() {
  yield* put(handInAction.checklistHandedIn());
  yield* put(modalAction.showModal(thanks, { autoHide: true, delay: timeToRead }));
  yield* delay(timeToRead);
  navigation.navigate('Property');
}

function* sign({ checklistId, signature }: ActionOf<'SIGN_CHECKLIST'>) {
  const { standalone_work_orders, work_order } = yield* select(setupSelector.getSettings);
  const explain = appMessages.failedToSubmitSignature;
  try {
    const { issues } = yield* call(api.saveSignature, checklistId, signature);
    if ((standalone_work_orders || work_order) && issues === 'Yes')
      return navigation.navigate('MimoWorkOrder');
  } catch (error) {
    log('signature not saved', error);
    return yield* tell(explain(error));
  }
  if (yield* call(complete, checklistId, explain)) yield* call(leave);
}

const send = (answer: FollowUpAnswer) =>
  'optionName' in answer ? call(api.saveIntegratedWo, answer) : call(api.submitWorkOrderMimo, answer);
const questionOf = (answer: FollowUpAnswer) => ('optionName' in answer ? answer.optionName : 'standalone');

/** The service keeps the last answer that it gets. While one is being sent, the app doesn't know which one that is. */
function* sendAnswer(answer: FollowUpAnswer) {
  const question = questionOf(answer);
  yield* put(handInAction.followUpAccepted(question));
  const sent = yield* sendOrExplain(`follow-up answer ${question}`, {
    send: () => send(answer),
    explain: appMessages.failedToSubmitStandAloneWorkOrder,
  });
  if (sent) yield* put(handInAction.followUpAccepted(question, answer));
  return !!sent;
}

function* answer({ checklistId, answers }: ActionOf<'ANSWER_FOLLOW_UP'>) {
  const answered = yield* select(({ followUpAnswers }) => followUpAnswers);
  const isAccepted = (answer: FollowUpAnswer) =>
    JSON.stringify(answered[questionOf(answer)]) === JSON.stringify(answer);
  const open = answers.filter((answer) => !isAccepted(answer));
  const explain = appMessages.failedToSubmitStandAloneWorkOrder;

  for (const answer of open)
    if (!(yield* call(sendAnswer, answer)) || !(yield* call(complete, checklistId, explain))) return;
  if (open.length === 0 && !(yield* call(complete, checklistId, explain))) return;
  yield* call(leave);
}

function* signChecklist(action: ActionOf<'SIGN_CHECKLIST'>) {
  yield* underCancelableOverlay(() => sign(action), 'Sending your signature');
}
function* answerFollowUp(action: ActionOf<'ANSWER_FOLLOW_UP'>) {
  yield* underCancelableOverlay(() => answer(action), 'Sending your checklist');
}

export const handInWorkers: WorkerGroup = {
  defaultWatchers: [
    takeLeading('SIGN_CHECKLIST', signChecklist),
    takeLeading('ANSWER_FOLLOW_UP', answerFollowUp),
  ],
};
