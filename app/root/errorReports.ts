import type { Store } from 'redux';
import { watchState } from '@core/store/watchState';
import { log } from '@core/services/logger';
import { sentry } from '@core/services/sentry';
import { authSelector } from '@/store/authorization/selectors';
import type { RootState } from '@/store/state';

/** The part of the state that is attached to error reports: who is signed in, without any token. */
export function snapshotState({ authorization }: RootState) {
  const { token, refreshToken, sendbirdToken, paymentTokenInfo, ...rest } = authorization;
  return { authorization: rest };
}

function reportResident(state: RootState): void {
  const snapshot = snapshotState(state);
  const { id, profile } = snapshot.authorization;
  sentry.setUser(String(id ?? -1), profile?.email ?? '', profile?.username ?? '');
  sentry.setExtras({ appStartState: snapshot });
}

/** Attaches the signed-in resident to error reports, and follows sign-ins and sign-outs. */
export function setupSentryData(store: Store<RootState>): void {
  reportResident(store.getState());
  watchState(store, authSelector.getUserId, () => reportResident(store.getState()));
  sentry.addEventProcessor((report) => ({
    ...report,
    extra: { ...report.extra, state: snapshotState(store.getState()) },
  }));
}

/** For failures that no worker caught. */
export function onWorkerError(error: Error, { sagaStack }: { sagaStack: string }): void {
  log('uncaught failure of a worker', error, sagaStack);
  sentry.captureException(error, { isWorkerError: true, sagaStack });
}
