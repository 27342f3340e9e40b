import { textOf } from '../http/body';
import { Refusal } from '../http/reply';
import { resident, type UserCall } from '../http/routes';
import { moment } from '../state/dates';
import { keepPicture } from '../uploads';

function ownChecklist({ user, world }: UserCall, id: string) {
  const checklist = world.state.checklists[user.id];
  if (!checklist?.id || String(checklist.id) !== id)
    throw new Refusal(404, 'There is no such checklist.', 'not_found');
  return checklist;
}

const needsAttention = ({ user, world }: UserCall) =>
  (world.state.inspected_rooms[user.id] ?? [])
    .flatMap(({ residentRoomCheckListInfo }) => residentRoomCheckListInfo)
    .some(({ status }) => status === 2 || status === 3);

/** Answers come one by one, and again after the resident has changed them. */
function keepAnswer(call: UserCall) {
  const { residentChecklistId, ...answer } = call.body; // spelled with a small "l" only here
  ownChecklist(call, textOf(residentChecklistId));
  const { follow_ups } = call.world.state;
  (follow_ups[call.user.id] ??= []).push(answer);
}

export const handInRoutes = [
  resident.post('/ResidentCheckList/:checklist/TermsAndConditions', (call, id) => {
    ownChecklist(call, id).tcSignOff = 'Yes';
  }),

  resident.put('/ResidentSignature', (call) => {
    const { residentCheckListId, eSignature } = call.body;
    ownChecklist(call, textOf(residentCheckListId));
    const data = Buffer.from(textOf(eSignature), 'base64');
    if (!data.subarray(1, 4).equals(Buffer.from('PNG')))
      throw new Refusal(422, 'This signature is not a picture.', 'invalid_file');
    call.world.state.signatures[call.user.id] = keepPicture(call.world, {
      name: 'signature',
      type: 'image/png',
      data,
    });
    return { issues: needsAttention(call) ? 'Yes' : 'No' };
  }),

  resident.put('/ResidentCheckList', (call) => {
    const checklist = ownChecklist(call, textOf(call.body.residentCheckListId));
    checklist.checklistStatus = 'Completed';
    checklist.checklistSubmittedDate = moment({});
  }),

  resident.post('/ResidentStandAloneWOQuestions', keepAnswer),
  resident.post('/ResidentIntegratedWOQuestions', keepAnswer),
];
