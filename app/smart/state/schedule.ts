import { put, quietly, select, takeLatest } from '@/store/effects';
import { hasFeature } from '@/store/setup/selectors';
import { unitAction } from '@/store/unit/actions';

/**
 * The schedule switches between home and away by itself, and other residents change it too. So it is read again
 * whenever the resident returns to the app, even after a short absence.
 */
function* readSchedule() {
  if (yield* select(hasFeature, 'smart')) yield* put(quietly(unitAction.fetchUnit()));
}

export const scheduleWatchers = [takeLatest('ON_RETURN', readSchedule)];
