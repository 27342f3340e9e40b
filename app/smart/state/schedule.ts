import { createLoggerWithTag } from '@core/services/logger';
import { call, put, select, takeLatest } from '@/store/effects';
import { hasFeature } from '@/store/setup/selectors';
import { unitAction } from '@/store/unit/actions';
import { readUnit } from '@/store/unit/workers';

const log = createLoggerWithTag('Schedule');

/**
 * The schedule changes between home and away by itself, and the others in the home change it too: whoever comes back to
 * the app sees how it stands. Without a word when that fails: the devices, read at the same time, tell why.
 */
function* readSchedule() {
  if (!(yield* select(hasFeature, 'smart'))) return;
  try {
    yield* put(unitAction.fetchUnitSuccess(yield* call(readUnit)));
  } catch (error) {
    log('could not be read', error);
  }
}

export const scheduleWatchers = [
  takeLatest(['ON_BACK_TO_FOREGROUND', 'ON_INTERNET_RECONNECTED'], readSchedule),
];
