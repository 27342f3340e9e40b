import { applyMiddleware, createStore } from 'redux';
import { persistStore } from 'redux-persist';
import createSagaMiddleware from 'redux-saga';
import { api } from '@core/api';
import { listenApart } from '@core/store/listenApart';
import { sentryMiddleware } from '@core/store/sentryMiddleware';
import { createRefreshTokenLogic } from '@/store/authorization/createRefreshTokenLogic';
import { authAction } from '../authorization/actions';
import { type RunWorker, storeNow, takeEvery, untilSignOut, type Work } from '../effects';
import { shareNotes } from '../unanswered/otherTabs';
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
 * Builds the store and starts the workers. They wait until the stored state is back, and so does every request: it is
 * read from `persistor.persist()` on.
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
  // The phone may end the app right away: a former resident is forgotten, and what was just typed is kept.
  sagas.run(takeEvery(['DEAUTH', 'ON_BACKGROUND'], storeNow));

  function onRestored() {
    keepTokens(store);
    shareNotes(store);
    api.setRefreshTokenLogic(createRefreshTokenLogic(store)); // what follows leads to the first requests
    const { isAuth, id = '', hasExpired } = store.getState().authorization;
    // Without a sign-in, a sign-out may have been interrupted when the app ended: this completes it.
    store.dispatch(
      isAuth ? authAction.resumeAuth(id) : authAction.deauth(hasExpired ? undefined : 'everything'),
    );
    setupSentryData(store);
  }

  const run: RunWorker = <Args extends unknown[], Result>(work: Work<Args, Result>, ...args: Args) =>
    sagas.run(untilSignOut<Args, Result>, work, ...args).toPromise<Result | undefined>();

  return { store: Object.assign(store, { run }), persistor };
}
