import { api } from '@core/api';
import type { MobileSettings } from '@core/api/types';
import { createLoggerWithTag } from '@core/services/logger';
import { sentry } from '@core/services/sentry';
import { appstateAction } from '@/store/appstate/actions';
import { call, put, select, startWatchers, takeLatest, type WorkerGroup } from '@/store/effects';
import { messageAction } from '@/store/message/actions';
import { retry, waitToRetry } from '@/store/retry';
import { setupAction } from '@/store/setup/actions';
import { getEnabledFeatures } from '@/store/setup/features';
import { setupSelector } from '@/store/setup/selectors';
import { appMessages } from '@/vocabulary/appMessages';
import { loadFeature } from './features';

const log = createLoggerWithTag('Setup');

async function fetchSettings(): Promise<MobileSettings | undefined> {
  try {
    return await api.getSettings();
  } catch (error) {
    log('failed to fetch settings', error);
    return undefined;
  }
}

function* askAgain() {
  yield* call(waitToRetry);
  return yield* call(fetchSettings);
}

const loadFeatures = (settings: MobileSettings) =>
  Promise.allSettled(getEnabledFeatures(settings).map((name) => loadFeature[name]()));

/** Starts the workers of the features, except those that still run from an earlier resident. */
function* startFeatures(settings: MobileSettings) {
  for (const loaded of yield* call(loadFeatures, settings)) {
    if (loaded.status === 'fulfilled') yield* call(startWatchers, loaded.value);
    else yield* call(sentry.captureException, loaded.reason); // the others go on; the next setup tries again
  }
}

/**
 * Screens appear when the setup is done, so the workers that they need have to be running by then. Only the first start
 * after a sign-in waits for the server's settings. Later starts use the stored ones until the answer arrives, and
 * dispatch `onFirstRun` again if it adds a feature.
 */
function* setup() {
  const stored = yield* select(setupSelector.getSettings);
  const isStored = yield* select(setupSelector.areSettingsKnown);
  const asking = fetchSettings();
  const answer = () => asking;
  const settings = isStored ? stored : ((yield* call(answer)) ?? (yield* call(askAgain)));

  yield* call(startFeatures, settings ?? stored);
  yield* put(settings ? setupAction.setupSuccess(settings) : setupAction.setupError());
  yield* put(appstateAction.onFirstRun());
  if (!settings)
    yield* put(messageAction.showMessage(appMessages.notAllLoaded, { type: 'warning', duration: 8000 }));
  if (!settings || isStored) yield* call(takeOver, answer);
}

/** Applies the settings that the property manager has changed, and dispatches `onFirstRun` if they add a feature. */
function* takeOver(ask: () => Promise<MobileSettings | undefined>) {
  const settings = (yield* call(ask)) ?? (yield* call(retry<MobileSettings>, () => call(api.getSettings)));
  const before = getEnabledFeatures(yield* select(setupSelector.getSettings));
  yield* call(startFeatures, settings);
  yield* put(setupAction.setupSuccess(settings));
  const hasMore = getEnabledFeatures(settings).some((feature) => !before.includes(feature));
  if (hasMore) yield* put(appstateAction.onFirstRun());
}

export const setupWorkers: WorkerGroup = {
  defaultWatchers: [takeLatest('SETUP', setup), takeLatest('ON_NEWS', () => takeOver(fetchSettings))],
  workers: { setup },
};
