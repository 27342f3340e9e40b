import { api } from '@core/api';
import { createLoggerWithTag } from '@core/services/logger';
import { authSelector } from '@/store/authorization/selectors';
import { call, put, race, select, take, takeLatest } from '@/store/effects';
import { hasFeature } from '@/store/setup/selectors';
import { unitAction } from '@/store/unit/actions';

const log = createLoggerWithTag('Schedule');

/**
 * The schedule changes between home and away by itself, and the others in the home change it too: whoever comes back to
 * the app sees how it stands. Without a word when that fails: the devices, read at the same time, tell why.
 */
function* readSchedule() {
  if (!(yield* select(hasFeature, 'smart'))) return;
  const unitId = yield* select(authSelector.getUnitId);
  try {
    const { unit } = yield* race({
      unit: call(api.getUnit, unitId),
      changed: take(['EDIT_SCHEDULE_SUCCESS', 'UPDATE_SCHEDULE_TYPE_SUCCESS']), // the answer may be from before
    });
    if (unit) yield* put(unitAction.fetchUnitSuccess(unit));
  } catch (error) {
    log('could not be read', error);
  }
}

export const scheduleWatchers = [
  takeLatest(['ON_BACK_TO_FOREGROUND', 'ON_INTERNET_RECONNECTED'], readSchedule),
];
