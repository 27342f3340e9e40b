import type { Store } from 'redux';
import { log } from '@core/utils/logger';
import { sentry } from '@core/utils/sentry';
import type { RootState } from './state';

/** The part of the state that error reports carry: who is signed in, without a token. */
export function snapshotState({ authorization }: RootState) {
  const { token, refreshToken, sendbirdToken, paymentTokenInfo, ...rest } = authorization;
  return { authorization: rest };
}

export function setupSentryData(store: Store<RootState>): void {
  const snapshot = snapshotState(store.getState());
  const { id, profile } = snapshot.authorization;
  sentry.setUser(String(id ?? -1), profile?.email ?? '', profile?.username ?? '');
  sentry.setExtras({ appStartState: snapshot });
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
