import { api } from '@core/api';
import type { Id } from '@core/api/types';
import { log } from '@core/services/logger';
import { navigation } from '@core/services/navigation';
import { sameId } from '@core/utils/sameId';
import { authSelector } from '@/store/authorization/selectors';
import { carryOut } from '@/store/carryOut';
import { inTurn } from '@/store/inTurn';
import {
  type ActionOf,
  call,
  put,
  type Routine,
  select,
  takeEvery,
  takeLatest,
  takeLeading,
  type WorkerGroup,
} from '@/store/effects';
import { underOverlay } from '@/store/loading/workers';
import { messageAction } from '@/store/message/actions';
import type { RootState } from '@/store/state';
import { unitSelector } from '@/store/unit/selectors';
import { appMessages } from '@/vocabulary/appMessages';
import { keepUnsaved } from './keepUnsaved';
import { type ChecklistRoom, readRooms, startRoom } from './readRooms';
import { getPhotoChanges, toSavedRooms } from './sending';
import { fetchChecklistInfo } from '../info/workers';
import { mimoSelector } from '../info/selectors';
import { inspectionAction } from './actions';
import type { InspectionState } from './reducer';

const getInspection = ({ inspection }: RootState) => inspection;
const change = (part: Partial<InspectionState>) => put(inspectionAction.changeInspection(part));
/** A read between the requests of a save would bring back what the save has just changed. */
const alone = <Result>(work: Routine<Result>) => inTurn('rooms', work);

/** Absent where the resident has no part in the home's checklist. */
function* getChecklistId() {
  const known = yield* select(mimoSelector.getChecklistInfo);
  if (!known.id) yield* call(fetchChecklistInfo);
  return (yield* select(mimoSelector.getChecklistInfo)).id;
}

function* read() {
  yield* call(getChecklistId); // there is none to read before it has been made
  const userId = yield* select(authSelector.getUserId);
  const propertyId = yield* select(unitSelector.getPropertyId);
  const unitId = yield* select(unitSelector.getUnitId);
  const answer = readRooms(yield* call(api.getMimoChecklist, userId, propertyId, unitId));
  const { rooms: mine, known, unitId: home = unitId } = yield* select(getInspection);
  const rooms = mine && sameId(home, unitId) ? keepUnsaved(answer, mine, known) : answer;
  return { rooms, known: answer, isUnsure: false, unitId };
}

function* fetchRooms() {
  yield* carryOut(inspectionAction, 'fetchRooms', alone(read), appMessages.failedToFetchChecklist);
}

function* readAgain() {
  const found = yield* call(read);
  yield* put(inspectionAction.fetchRoomsSuccess(found));
  return found.rooms;
}

function* fetchNewRoom({ name, categoryId }: ActionOf<'FETCH_NEW_ROOM'>) {
  const make = function* () {
    const template = yield* call(api.getMimoChecklistCategoryAttribute, categoryId);
    const checklistId = (yield* call(getChecklistId)) ?? undefined;
    return { ...startRoom(template, checklistId, name), id: null, opened: true };
  };
  yield* carryOut(
    inspectionAction,
    'fetchNewRoom',
    make,
    appMessages.failedToFetchChecklistCategoryAttribute,
  );
}

function* removeRoom({ roomName }: ActionOf<'REMOVE_ROOM'>) {
  const remove = function* () {
    const { isUnsure, rooms = [] } = yield* select(getInspection);
    const room = (isUnsure ? yield* call(readAgain) : rooms).find(({ category }) => category === roomName);
    const savedId = room?.next_level.find(({ residentRoomId }) => residentRoomId)?.residentRoomId;
    if (savedId) {
      yield* change({ isUnsure: true });
      yield* call(api.deleteMimoRoom, savedId, roomName);
      yield* put(messageAction.showMessage(appMessages.DeleteRoomSuccessful(), { type: 'success' }));
    }
    const isOther = ({ category }: ChecklistRoom) => category !== roomName;
    const { rooms: present, known } = yield* select(getInspection);
    yield* change({ rooms: present?.filter(isOther), known: known.filter(isOther) }); // the next one of this name is new
    return !!savedId;
  };
  try {
    const wasSaved = yield* underOverlay(alone(remove));
    if (wasSaved) yield* call(fetchRooms);
  } catch (error) {
    log('room not removed', error);
    yield* put(messageAction.showMessage(appMessages.failedToDeleteRoom()));
  }
}

/** The rooms first, then one photo after another. */
function* send(checklistId: Id) {
  const rooms = yield* call(readAgain); // another phone of the household may have saved some of them meanwhile
  yield* change({ isUnsure: true });
  const saved = yield* call(api.saveMimoChecklist, toSavedRooms(rooms, checklistId));
  for (const { roomName, itemName, photo, upload } of getPhotoChanges(rooms, saved, checklistId)) {
    yield* call(api.uploadMimoChecklistImage, upload);
    if (!upload.isDeleted) yield* put(inspectionAction.editItem(roomName, itemName, { sentPhoto: photo }));
  }
  yield* change({ known: rooms });
}

function* saveRooms({ isFinished, dueDate }: ActionOf<'SAVE_ROOMS'>) {
  const save = function* () {
    const checklistId = yield* call(getChecklistId);
    if (!checklistId) throw new Error('This home has no checklist for you');
    yield* call(alone(() => send(checklistId)));
    yield* call(fetchRooms);
  };
  try {
    yield* underOverlay(save, 'Saving your checklist');
  } catch (error) {
    log('rooms not saved', error);
    yield* put(messageAction.showMessage(appMessages.failedToSubmitChecklist(error)));
    return;
  }
  if (isFinished) return navigation.navigate('CheckListSummary');
  yield* put(
    messageAction.showMessage(appMessages.successfullySubmittedChecklist(dueDate), { type: 'success' }),
  );
  navigation.navigate('Property');
}

export const roomsWorkers: WorkerGroup = {
  defaultWatchers: [
    takeLatest('FETCH_ROOMS', fetchRooms),
    takeEvery('FETCH_NEW_ROOM', fetchNewRoom),
    takeLeading('REMOVE_ROOM', removeRoom),
    takeLeading('SAVE_ROOMS', saveRooms),
  ],
};
