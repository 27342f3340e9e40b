import { api } from '@core/api';
import type { ScheduleItem, ScheduleItems, ScheduleState } from '@core/api/types';
import { createLoggerWithTag } from '@core/services/logger';
import { navigation } from '@core/services/navigation';
import { appMessages } from '@/vocabulary/appMessages';
import { authSelector } from '../authorization/selectors';
import { carryOut, changeAtOnce } from '../carryOut';
import { type ActionOf, call, put, select, takeLatest, takeLatestBy, type WorkerGroup } from '../effects';
import { underOverlay } from '../loading/workers';
import { messageAction } from '../message/actions';
import { modalAction } from '../modal/actions';
import { unitAction } from './actions';
import { mapDays, type ScheduleType } from './schedule';
import { unitSelector } from './selectors';

const log = createLoggerWithTag('Unit');

function* fetchUnit() {
  const unitId = yield* select(authSelector.getUnitId);
  yield* carryOut(unitAction, 'fetchUnit', () => call(api.getUnit, unitId), appMessages.failedToGetUnit);
}

/** The schedule that is to be changed. */
function* getScheduleId() {
  const scheduleId = yield* select(unitSelector.getScheduleID);
  if (scheduleId === null) throw new Error('The unit has no schedule');
  return scheduleId;
}

function* updateScheduleEnabled({ enabled }: ActionOf<'UPDATE_SCHEDULE_ENABLED'>) {
  try {
    const scheduleId = yield* call(getScheduleId);
    yield* put(unitAction.updateScheduleEnabledOptimistic(enabled));
    const verb: 'enable' | 'disable' = enabled ? 'enable' : 'disable';
    yield* call(api.updateScheduleEnabled, scheduleId, verb);
  } catch (error) {
    log('failed to toggle schedule', error);
    yield* put(unitAction.updateScheduleEnabledRevert(!enabled));
    yield* put(messageAction.showMessage(appMessages.failedToToggleSchedule(enabled)));
  }
}

/** The same change stands under every day. */
const changeOf = ({ Monday = {} }: ScheduleItems): ScheduleItem => Monday;
const fieldsOf = (change: ScheduleItem) => Object.keys(change) as (keyof ScheduleItem)[];

function* updateScheduleItems({ scheduleItems }: ActionOf<'UPDATE_SCHEDULE_ITEMS'>) {
  const change = changeOf(scheduleItems);
  const days = (yield* select(unitSelector.getScheduleItems)) ?? {};
  const before = mapDays(days, (item) =>
    Object.fromEntries(fieldsOf(change).map((field) => [field, item[field]])),
  );
  try {
    const scheduleId = yield* call(getScheduleId);
    yield* put(unitAction.updateScheduleItemsOptimistic(change));
    yield* call(api.createUpdateSchedule, scheduleId, { scheduleItems });
  } catch (error) {
    log('failed to change schedule settings', error);
    yield* put(unitAction.updateScheduleItemsRevert(before));
    yield* put(messageAction.showMessage(appMessages.failedToChangeScheduleSettings));
  }
}

function* updateScheduleState({ setToHome }: ActionOf<'UPDATE_SCHEDULE_STATE'>) {
  const state: ScheduleState = setToHome ? 'home' : 'away';
  const unitId = yield* select(authSelector.getUnitId);
  yield* changeAtOnce(
    unitAction.updateScheduleStateOptimistic(state),
    unitAction.updateScheduleStateRevert(setToHome ? 'away' : 'home'),
    () => call(api.updateScheduleState, unitId, state),
    () => appMessages.failedToSetScheduleState(state),
  );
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
    yield* call(navigation.goBack);
  } catch (error) {
    log('failed to change schedule type', error);
    yield* put(messageAction.showMessage(appMessages.failedToChangeScheduleType));
  }
}

export const unitWorkers: WorkerGroup = {
  defaultWatchers: [
    takeLatest(['FETCH_UNIT', 'ON_FIRST_RUN'], fetchUnit),
    takeLatest('UPDATE_SCHEDULE_ENABLED', updateScheduleEnabled),
    takeLatestBy(
      'UPDATE_SCHEDULE_ITEMS',
      ({ scheduleItems }: ActionOf<'UPDATE_SCHEDULE_ITEMS'>) => fieldsOf(changeOf(scheduleItems)).join(),
      updateScheduleItems,
    ),
    takeLatest('UPDATE_SCHEDULE_STATE', updateScheduleState),
    takeLatest('UPDATE_SCHEDULE_TYPE', updateScheduleType),
  ],
  workers: { fetchUnit },
};
