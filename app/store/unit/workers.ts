import { api } from '@core/api';
import type { ScheduleItem, ScheduleState, UnitRecord } from '@core/api/types';
import { navigation } from '@core/services/navigation';
import { createIsFetchingSelector } from '@core/store/status';
import { appMessages } from '@/vocabulary/appMessages';
import { authSelector } from '../authorization/selectors';
import { carryOut } from '../carryOut';
import { edit } from '../edits/edit';
import {
  type ActionOf,
  call,
  put,
  type Routine,
  select,
  takeEvery,
  takeLatest,
  type WorkerGroup,
} from '../effects';
import { changeUnderOverlay } from '../loading/workers';
import { modalAction } from '../modal/actions';
import { readCurrent } from '../readCurrent';
import { unitAction } from './actions';
import { requireUnitId } from './requireUnitId';
import { unitSelector } from './selectors';

const readUnit = readCurrent(
  ({ unit }) => unit,
  function* () {
    return yield* call(api.getUnit, yield* call(requireUnitId));
  },
);

function* fetchUnit() {
  yield* carryOut(unitAction, 'fetchUnit', readUnit, appMessages.failedToGetUnit);
}

const isFetchingUnit = createIsFetchingSelector('UNIT');

/** For a visit to a screen. The first visit does nothing, since the start of the app is already reading the unit. */
function* refreshUnit() {
  if (yield* select(isFetchingUnit)) return;
  yield* carryOut(unitAction, 'refreshUnit', readUnit);
}

const verifyUnit = (hasChanged: (unit: UnitRecord) => boolean): Routine<boolean> =>
  function* () {
    const unit = yield* call(readUnit);
    yield* put(unitAction.fetchUnitSuccess(unit));
    return hasChanged(unit);
  };

/** The schedule that is to be changed. */
function* getScheduleId() {
  const scheduleId = yield* select(unitSelector.getScheduleID);
  if (scheduleId === null) throw new Error('The unit has no schedule');
  return scheduleId;
}

function* updateScheduleEnabled({ enabled }: ActionOf<'UPDATE_SCHEDULE_ENABLED'>) {
  yield* edit(unitAction.updateScheduleEnabledOptimistic(enabled), {
    thing: 'schedule enabled',
    *ask() {
      const verb: 'enable' | 'disable' = enabled ? 'enable' : 'disable';
      yield* call(api.updateScheduleEnabled, yield* call(getScheduleId), verb);
    },
    verify: verifyUnit(({ schedule }) => schedule?.enabled === enabled),
    explain: () => appMessages.failedToToggleSchedule(enabled),
  });
}

function* updateScheduleState({ setToHome }: ActionOf<'UPDATE_SCHEDULE_STATE'>) {
  const state: ScheduleState = setToHome ? 'home' : 'away';
  const unitId = yield* select(authSelector.getUnitId);
  yield* edit(unitAction.updateScheduleStateOptimistic(state), {
    thing: 'schedule state',
    ask: () => call(api.updateScheduleState, unitId, state),
    verify: verifyUnit(({ schedule_state }) => schedule_state === state),
    explain: () => appMessages.failedToSetScheduleState(state),
  });
}

function* updateScheduleItems({ scheduleItems }: ActionOf<'UPDATE_SCHEDULE_ITEMS'>) {
  const change: ScheduleItem = scheduleItems.Monday ?? {};
  const fields = Object.keys(change) as (keyof ScheduleItem)[];
  yield* edit(unitAction.updateScheduleItemsOptimistic(change), {
    thing: 'schedule items',
    *ask() {
      yield* call(api.createUpdateSchedule, yield* call(getScheduleId), { scheduleItems });
    },
    verify: verifyUnit(({ schedule }) => {
      const monday = schedule?.schedule_items?.Monday;
      return fields.every((field) => monday?.[field] === change[field]);
    }),
    explain: () => appMessages.failedToChangeScheduleSettings,
  });
}

/** Also gives a first schedule to a unit that has none. */
function* updateScheduleType({ scheduleType }: ActionOf<'UPDATE_SCHEDULE_TYPE'>) {
  const scheduleId = yield* select(unitSelector.getScheduleID);
  const unitId = yield* select(authSelector.getUnitId);
  const isChanged = yield* changeUnderOverlay(() =>
    edit(undefined, {
      thing: 'schedule type',
      ask: () => call(api.createUpdateSchedule, scheduleId, { unitId, scheduleType }),
      save: unitAction.updateScheduleTypeSuccess,
      verify: verifyUnit(({ schedule }) => schedule?.name === scheduleType),
      explain: () => appMessages.failedToChangeScheduleType,
    }),
  );
  if (!isChanged) return;
  yield* put(
    modalAction.showModal(
      { main: 'Schedule type changed!', sub: 'Press the settings tab to adjust it' },
      { autoHide: true, delay: 4000 },
    ),
  );
  if (navigation.getCurrentScreen()?.name === 'ChangeScheduleType') yield* call(navigation.goBack);
}

export const unitWorkers: WorkerGroup = {
  defaultWatchers: [
    takeLatest(['FETCH_UNIT', 'ON_FIRST_RUN', 'ON_NEWS'], fetchUnit),
    takeLatest('REFRESH_UNIT', refreshUnit),
    takeEvery('UPDATE_SCHEDULE_ENABLED', updateScheduleEnabled),
    takeEvery('UPDATE_SCHEDULE_STATE', updateScheduleState),
    takeEvery('UPDATE_SCHEDULE_ITEMS', updateScheduleItems),
    takeLatest('UPDATE_SCHEDULE_TYPE', updateScheduleType),
  ],
  workers: { fetchUnit },
};
