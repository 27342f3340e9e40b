import { api } from '@core/api';
import type { Id } from '@core/api/types';
import { log } from '@core/services/logger';
import { navigation } from '@core/services/navigation';
import { authSelector } from '@/store/authorization/selectors';
import { carryOut } from '@/store/carryOut';
import { edit, unlessGone } from '@/store/edits/edit';
import {
  type ActionOf,
  call,
  delay,
  put,
  quietly,
  race,
  type Routine,
  select,
  storeNow,
  takeEvery,
  takeLatest,
  takeLeading,
  type WorkerGroup,
} from '@/store/effects';
import { inTurn } from '@/store/inTurn';
import { loadingAction } from '@/store/loading/actions';
import { underCancelableOverlay } from '@/store/loading/workers';
import { answer } from '@/store/message/answer';
import { unitSelector } from '@/store/unit/selectors';
import { appMessages } from '@/vocabulary/appMessages';
import { refreshChecklistInfo } from '../info/workers';
import { mimoSelector } from '../info/selectors';
import { inspectionAction } from './actions';
import type { ItemEdit } from './editItem';
import { getUnfinishedRooms } from './items';
import { keepUnsaved } from './keepUnsaved';
import { readRooms, readSavedRoom, startRoom } from './readRooms';
import { inspectionSelector } from './selectors';
import { getPhotoChanges, toSavedRooms } from './sending';

/** Runs reads and saves one after the other: rooms that are read in the middle of a save would be outdated. */
const alone = <Result>(work: Routine<Result>) => inTurn('rooms', work);

/** `undefined` for residents without access to the home's checklist. */
function* getChecklistId() {
  const held = yield* select(mimoSelector.getChecklistInfo);
  return held?.id || (yield* call(refreshChecklistInfo)).id;
}

function* read() {
  yield* call(getChecklistId); // creates the checklist if there is none yet
  const userId = yield* select(authSelector.getUserId);
  const propertyId = yield* select(unitSelector.getPropertyId);
  const unitId = yield* select(unitSelector.getUnitId);
  const known = readRooms(yield* call(api.getMimoChecklist, userId, propertyId, unitId));
  const draft = yield* select(inspectionSelector.getDraft);
  if (!draft) return { rooms: known, known, unitId };
  const { rooms, sent, known: before } = draft;
  return { rooms: keepUnsaved(known, rooms, sent ? [before, sent] : [before]), known, sent, unitId };
}

function* fetchRooms() {
  yield* carryOut(inspectionAction, 'fetchRooms', alone(read), appMessages.failedToFetchChecklist);
}

function* readAgain() {
  const draft = yield* call(read);
  yield* put(inspectionAction.fetchRoomsSuccess(draft));
  return draft.rooms;
}

function* fetchNewRoom({ name, categoryId }: ActionOf<'FETCH_NEW_ROOM'>) {
  const make = function* () {
    const template = yield* call(api.getMimoChecklistCategoryAttribute, categoryId);
    const checklistId = (yield* call(getChecklistId)) ?? undefined;
    return { ...startRoom(template, checklistId, name), id: null, categoryId, opened: true };
  };
  yield* carryOut(
    inspectionAction,
    'fetchNewRoom',
    make,
    appMessages.failedToFetchChecklistCategoryAttribute,
    answer,
  );
}

function* removeSavedRoom(roomName: string) {
  const findSavedId = alone(function* () {
    const room = (yield* call(readAgain)).find(({ category }) => category === roomName);
    return room?.next_level.find(({ residentRoomId }) => residentRoomId)?.residentRoomId;
  });
  return yield* edit(undefined, {
    thing: 'removed room',
    *ask() {
      const savedId = yield* call(findSavedId);
      if (savedId) yield* call(unlessGone(() => call(api.deleteMimoRoom, savedId, roomName)));
    },
    *verify() {
      if (yield* call(findSavedId)) return false;
      yield* put(inspectionAction.roomRemoved(roomName)); // otherwise unsaved damage in the room would bring it back
      return true;
    },
    explain: appMessages.failedToDeleteRoom,
  });
}

function* removeRoom({ roomName }: ActionOf<'REMOVE_ROOM'>) {
  const { known = [], sent = [] } = (yield* select(inspectionSelector.getDraft)) ?? {};
  const mayBeSaved = [...known, ...sent].some(({ category }) => category === roomName);
  if (mayBeSaved && !(yield* underCancelableOverlay(() => removeSavedRoom(roomName), 'Removing the room')))
    return;
  yield* put(inspectionAction.roomRemoved(roomName));
  if (!mayBeSaved) return;
  yield* answer(appMessages.DeleteRoomSuccessful(), 'success');
  yield* call(fetchRooms);
}

const SAVING = 'Saving your checklist';

/** Sends the rooms, then the photos one by one. */
function* send(checklistId: Id) {
  const rooms = yield* call(readAgain); // another resident of the home may have saved since
  const body = toSavedRooms(rooms, checklistId);
  yield* put(inspectionAction.roomsSent(body.map(readSavedRoom)));
  yield* call(storeNow);
  const saved = yield* call(api.saveMimoChecklist, body);
  yield* put(inspectionAction.roomsTaken());

  const changes = getPhotoChanges(rooms, saved, checklistId);
  for (const [index, { roomName, itemName, photo, upload }] of changes.entries()) {
    const change = (edit: ItemEdit) => put(inspectionAction.editItem(roomName, itemName, edit));
    yield* put(loadingAction.showOverlayLoading(`${SAVING}\nPhoto ${index + 1} of ${changes.length}`));
    if (upload.isDeleted) yield* change({ removedPhoto: photo }); // before the request: if its answer gets lost, the photo may be gone
    yield* call(api.uploadMimoChecklistImage, upload);
    if (!upload.isDeleted) yield* change({ sentPhoto: photo });
  }
  yield* put(inspectionAction.allSaved());
}

function* saveRooms({ isFinished, dueDate }: ActionOf<'SAVE_ROOMS'>) {
  const save = function* () {
    const { id, checklistStatus } = yield* call(refreshChecklistInfo);
    if (!id) throw new Error(appMessages.noChecklist);
    if (checklistStatus === 'Completed') return 'handed in';
    yield* call(alone(() => send(id)));
    yield* call(fetchRooms);
    return 'saved';
  };
  let outcome: string | undefined;
  try {
    outcome = yield* underCancelableOverlay(save, SAVING);
  } catch (error) {
    log('rooms not saved', error);
    yield* answer(appMessages.failedToSubmitChecklist(error));
  }
  if (!outcome) return yield* put(quietly(inspectionAction.fetchRooms())); // photos that were to be deleted may still be there
  if (outcome === 'handed in') return yield* answer(appMessages.checklistHandedIn);
  if (isFinished) return navigation.navigate('CheckListSummary');
  yield* answer(appMessages.successfullySubmittedChecklist(dueDate), 'success');
  navigation.navigate('Property');
}

/** After this time, only what this device knows is checked. */
const PATIENCE_MS = 5000;

/** For "I'm Finished": what is missing here may have been completed on another device. */
export function* findUnfinishedRooms() {
  try {
    yield* race([call(alone(readAgain)), delay(PATIENCE_MS)]);
  } catch (error) {
    log('rooms not read again', error);
  }
  const info = yield* select(mimoSelector.getChecklistInfo);
  if (info?.checklistStatus === 'Completed') return []; // handed in on another device: saving shows a message
  return getUnfinishedRooms((yield* select(inspectionSelector.getRooms)) ?? []);
}

export const roomsWorkers: WorkerGroup = {
  defaultWatchers: [
    takeLatest('FETCH_ROOMS', fetchRooms),
    takeEvery('FETCH_NEW_ROOM', fetchNewRoom),
    takeLeading('REMOVE_ROOM', removeRoom),
    takeLeading('SAVE_ROOMS', saveRooms),
  ],
};
