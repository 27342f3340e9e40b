import { applyMiddleware, createStore } from 'redux';
import { persistStore } from 'redux-persist';
import createSagaMiddleware from 'redux-saga';
import { api } from '@core/api';
import { listenApart } from '@core/store/listenApart';
import { sentryMiddleware } from '@core/store/sentryMiddleware';
import { giveUpPushToken } from '@/social/chat/state/pushToken';
import { createRefreshTokenLogic } from '@/store/authorization/createRefreshTokenLogic';
import { authAction } from '@/store/authorization/actions';
import { type RunWorker, storeNow, takeEvery, untilSignOut, type Work } from '@/store/effects';
import { shareNotes } from '@/store/unanswered/otherTabs';
import { onWorkerError, setupSentryData } from './errorReports';
import { rootReducer } from './rootReducer';
import { keepTokens } from './tokens';
import { coreWorkers } from './workers';

declare module 'redux-persist/es/types' {
  interface PersistorOptions {
    manualPersist?: boolean; // missing in the library's own types
  }
}

/**
 * Builds the store and starts the workers. `persistor.persist()` starts to read the stored state. Workers and requests
 * wait until it is restored.
 */
export function configureStore() {
  const context = { startedWatchers: new Set(), storeNow: () => persistor.flush() };
  const sagas = createSagaMiddleware({ onError: onWorkerError, context });
  const store = listenApart(createStore(rootReducer, applyMiddleware(sagas, sentryMiddleware)));
  const persistor = persistStore(store, { manualPersist: true });
  // Subscribed first, so that tokens are in place before anything else reacts to the restored state.
  const stopWaiting = persistor.subscribe(() => {
    if (!persistor.getState().bootstrapped) return;
    stopWaiting();
    onRestored();
  });
  sagas.run(coreWorkers);
  // Stores the state at once, because the phone may end the app: a signed-out resident's data have to be deleted, and
  // what was just typed has to be kept.
  sagas.run(takeEvery(['DEAUTH', 'ON_BACKGROUND'], storeNow));

  function onRestored() {
    keepTokens(store);
    shareNotes(store);
    api.setRefreshTokenLogic(createRefreshTokenLogic(store)); // needed by the requests that the next lines cause
    const { isAuth, id = '', hasExpired } = store.getState().authorization;
    // If nobody is signed in, the app may have ended during a sign-out. `deauth` completes it.
    store.dispatch(
      isAuth ? authAction.resumeAuth(id) : authAction.deauth(hasExpired ? undefined : 'everything'),
    );
    sagas.run(giveUpPushToken);
    setupSentryData(store);
  }

  const run: RunWorker = <Args extends unknown[], Result>(work: Work<Args, Result>, ...args: Args) =>
    sagas.run(untilSignOut<Args, Result>, work, ...args).toPromise<Result | undefined>();

  return { store: Object.assign(store, { run }), persistor };
}
