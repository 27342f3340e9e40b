import { api } from '@core/api';
import type { ScheduleState } from '@core/api/types';
import { createLoggerWithTag } from '@core/services/logger';
import { navigation } from '@core/services/navigation';
import { appMessages } from '@/vocabulary/appMessages';
import { authSelector } from '../authorization/selectors';
import { carryOut } from '../carryOut';
import {
  type ActionOf,
  call,
  put,
  race,
  select,
  take,
  takeInTurn,
  takeLatest,
  type WorkerGroup,
} from '../effects';
import { underOverlay } from '../loading/workers';
import { messageAction } from '../message/actions';
import { modalAction } from '../modal/actions';
import { unitAction } from './actions';
import type { ScheduleEdit } from './reducer';
import type { ScheduleType } from './schedule';
import { unitSelector } from './selectors';

const log = createLoggerWithTag('Unit');

/** Asks once more when the schedule was changed meanwhile: the answer may be from before. */
export function* askForUnit() {
  const unitId = yield* select(authSelector.getUnitId);
  while (true) {
    const { unit = {}, changed } = yield* race({
      unit: call(api.getUnit, unitId),
      changed: take(['EDIT_SCHEDULE_SUCCESS', 'UPDATE_SCHEDULE_TYPE_SUCCESS']),
    });
    if (!changed) return unit;
  }
}

function* fetchUnit() {
  yield* carryOut(unitAction, 'fetchUnit', askForUnit, appMessages.failedToGetUnit);
}

/** The schedule that is to be changed. */
function* getScheduleId() {
  const scheduleId = yield* select(unitSelector.getScheduleID);
  if (scheduleId === null) throw new Error('The unit has no schedule');
  return scheduleId;
}

const sideOf = ({ setToHome }: ActionOf<'UPDATE_SCHEDULE_STATE'>): ScheduleState =>
  setToHome ? 'home' : 'away';

function* sendEdit(edit: ScheduleEdit) {
  switch (edit.type) {
    case 'UPDATE_SCHEDULE_ENABLED': {
      const verb: 'enable' | 'disable' = edit.enabled ? 'enable' : 'disable';
      return yield* call(api.updateScheduleEnabled, yield* call(getScheduleId), verb);
    }
    case 'UPDATE_SCHEDULE_STATE': {
      const unitId = yield* select(authSelector.getUnitId);
      return yield* call(api.updateScheduleState, unitId, sideOf(edit));
    }
    case 'UPDATE_SCHEDULE_ITEMS': {
      const { scheduleItems } = edit;
      return yield* call(api.createUpdateSchedule, yield* call(getScheduleId), { scheduleItems });
    }
  }
}

function explainEdit(edit: ScheduleEdit): string {
  switch (edit.type) {
    case 'UPDATE_SCHEDULE_ENABLED':
      return appMessages.failedToToggleSchedule(edit.enabled);
    case 'UPDATE_SCHEDULE_STATE':
      return appMessages.failedToSetScheduleState(sideOf(edit));
    case 'UPDATE_SCHEDULE_ITEMS':
      return appMessages.failedToChangeScheduleSettings;
  }
}

function* editSchedule(edit: ScheduleEdit) {
  try {
    yield* call(sendEdit, edit);
    yield* put(unitAction.editScheduleSuccess());
  } catch (error) {
    log(edit.type, 'was refused', error);
    yield* put(unitAction.editScheduleError());
    yield* put(messageAction.showMessage(explainEdit(edit)));
  }
}

/** Also gives a first schedule to a unit that has none. */
function* chooseSchedule(scheduleType: ScheduleType) {
  const scheduleId = yield* select(unitSelector.getScheduleID);
  const unitId = yield* select(authSelector.getUnitId);
  const schedule = yield* call(api.createUpdateSchedule, scheduleId, { unitId, scheduleType });
  yield* put(unitAction.updateScheduleTypeSuccess(schedule));
}

function* updateScheduleType({ scheduleType }: ActionOf<'UPDATE_SCHEDULE_TYPE'>) {
  try {
    yield* underOverlay(() => chooseSchedule(scheduleType));
    yield* put(
      modalAction.showModal(
        { main: 'Schedule type changed!', sub: 'Press the settings tab to adjust it' },
        { autoHide: true, delay: 4000 },
      ),
    );
    if (navigation.getCurrentScreen()?.name === 'ChangeScheduleType') yield* call(navigation.goBack);
  } catch (error) {
    log('failed to change schedule type', error);
    yield* put(messageAction.showMessage(appMessages.failedToChangeScheduleType));
  }
}

export const unitWorkers: WorkerGroup = {
  defaultWatchers: [
    takeLatest(['FETCH_UNIT', 'ON_FIRST_RUN'], fetchUnit),
    takeInTurn<ScheduleEdit>(
      ['UPDATE_SCHEDULE_ENABLED', 'UPDATE_SCHEDULE_STATE', 'UPDATE_SCHEDULE_ITEMS'],
      editSchedule,
    ),
    takeLatest('UPDATE_SCHEDULE_TYPE', updateScheduleType),
  ],
  workers: { fetchUnit },
};
