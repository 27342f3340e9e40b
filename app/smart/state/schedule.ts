import { createLoggerWithTag } from '@core/services/logger';
import { call, put, select, takeLatest } from '@/store/effects';
import { hasFeature } from '@/store/setup/selectors';
import { unitAction } from '@/store/unit/actions';
import { readUnit } from '@/store/unit/workers';

const log = createLoggerWithTag('Schedule');

/**
 * The schedule switches between home and away by itself, and other residents change it too, so it is read again when the
 * app returns. A failure shows no message: the device list, which is fetched at the same time, shows one.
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
