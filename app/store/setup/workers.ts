import { api } from '@core/api';
import type { MobileSettings } from '@core/api/types';
import { createLoggerWithTag } from '@core/services/logger';
import { sentry } from '@core/services/sentry';
import { appstateAction } from '../appstate/actions';
import { call, put, select, startWatchers, takeEvery, type WorkerGroup } from '../effects';
import { getEnabledFeatures } from '../features';
import { setupAction } from './actions';
import { setupSelector } from './selectors';

const log = createLoggerWithTag('Setup');

function* fetchSettings() {
  try {
    return yield* call(api.getSettings);
  } catch (error) {
    log('failed to fetch settings', error);
  }
}

/** Whatever was started for an earlier resident goes on; what this one has in addition starts now. */
function* startFeatures(settings: MobileSettings) {
  for (const { load } of getEnabledFeatures(settings)) {
    try {
      if (load) yield* call(startWatchers, yield* call(load));
    } catch (error) {
      yield* call(sentry.captureException, error); // the other features go on; the next setup tries again
    }
  }
}

/** Screens appear when the setup is completed, so everything that answers them has to be waiting by then. */
function* setup() {
  const settings = yield* call(fetchSettings);
  yield* call(startFeatures, settings ?? (yield* select(setupSelector.getSettings)));
  yield* put(settings ? setupAction.setupSuccess(settings) : setupAction.setupError());
  yield* put(appstateAction.onFirstRun());
}

export const setupWorkers: WorkerGroup = {
  defaultWatchers: [takeEvery('SETUP', setup)],
  workers: { setup },
};
