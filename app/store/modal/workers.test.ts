import { combineReducers } from '@core/store/combineReducers';
import { applyMiddleware, createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { authAction } from '../authorization/actions';
import { modalAction } from './actions';
import { modalReducer } from './reducer';
import { modalWorkers } from './workers';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a timer closes only the modal that started it, also across a sign-out', async () => {
  const sagas = createSagaMiddleware();
  const store = createStore(combineReducers({ modal: modalReducer }), applyMiddleware(sagas));
  modalWorkers.defaultWatchers.forEach((watcher) => sagas.run(watcher));
  const isVisible = () => store.getState().modal.isVisible;

  store.dispatch(modalAction.showModal({ main: 'Welcome!' }));
  await jest.advanceTimersByTimeAsync(1000);
  store.dispatch(modalAction.showModal({ main: 'Success!' }, { autoHide: false }));
  await jest.advanceTimersByTimeAsync(10_000);
  expect(isVisible()).toBe(true);

  store.dispatch(modalAction.showModal({ main: 'Goodbye!' }));
  store.dispatch(authAction.deauth() as never);
  await jest.advanceTimersByTimeAsync(1499);
  expect(isVisible()).toBe(true);
  await jest.advanceTimersByTimeAsync(1);
  expect(isVisible()).toBe(false);
});
