import { call, inBackground, select } from '@/store/effects';
import { followAutopay } from './autopays';
import { followLookBack } from './creditReporting';
import { followPayment } from './payment';
import { load } from './reading';
import { getPayments } from './selectors';

/**
 * Loads the data unless that has been started already, and finds out what became of payments that had no answer yet
 * when the app ended or the resident signed out.
 */
export function* start() {
  const { hasStarted } = yield* select(getPayments);
  if (hasStarted) return;
  for (const follow of [followPayment, followAutopay, followLookBack]) yield* inBackground(follow);
  yield* call(load);
}
