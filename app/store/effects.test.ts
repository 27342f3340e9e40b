import { applyMiddleware, createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { authAction } from './authorization/actions';
import {
  delay,
  takeEvery,
  takeInTurn,
  takeLatest,
  takeLatestBy,
  takeLeading,
  type ActionOf,
  type Watcher,
} from './effects';
import { underOverlay } from './loading/workers';

type Edit = ActionOf<'LOGIN_AS'>;
const key = ({ userId }: Edit) => userId;

let ended: (string | number)[];
function* edit({ userId }: Edit) {
  if (userId === 'broken') throw new Error('broken');
  yield* delay(10);
  ended.push(userId);
}

/** A cancelled worker hides the overlay, and must not continue after that. */
function* editUnderOverlay({ userId }: Edit) {
  yield* underOverlay(function* () {
    if (userId === 'broken') throw new Error('broken');
    yield* delay(10);
  });
  ended.push(userId);
}

function run(watcher: Watcher) {
  const onError = jest.fn();
  const sagas = createSagaMiddleware({ onError });
  const store = createStore(() => null, applyMiddleware(sagas));
  sagas.run(watcher);
  return { onError, dispatch: store.dispatch };
}

beforeEach(() => {
  ended = [];
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

test.each<[string, Watcher, string[]]>([
  ['takeEvery', takeEvery('LOGIN_AS', edit), ['a', 'b', 'a']],
  ['takeLatest', takeLatest('LOGIN_AS', edit), ['a']],
  ['takeLatest under an overlay', takeLatest('LOGIN_AS', editUnderOverlay), ['a']],
  ['takeLatestBy', takeLatestBy('LOGIN_AS', key, edit), ['b', 'a']],
  ['takeLeading', takeLeading('LOGIN_AS', edit), ['a']],
  ['takeInTurn', takeInTurn('LOGIN_AS', edit), ['a', 'b', 'a']],
])(
  '%s ends those workers that a newer action replaces, and all when the resident signs out',
  async (_, watcher, whole) => {
    const { dispatch, onError } = run(watcher);
    const editAll = () => ['broken', 'a', 'b', 'a'].forEach((userId) => dispatch(authAction.loginAs(userId)));

    editAll();
    dispatch(authAction.deauth());
    await jest.runAllTimersAsync();
    expect(ended).toEqual([]);

    editAll();
    await jest.runAllTimersAsync();
    expect(ended).toEqual(whole);
    expect(onError).toHaveBeenCalledTimes(2); // a failure is reported and the watcher goes on
  },
);

test('a worker of the sign-in outlives the sign-out', async () => {
  const { dispatch } = run(takeLatest('LOGIN_AS', edit, { outlivesSignOut: true }));
  dispatch(authAction.loginAs('a'));
  dispatch(authAction.deauth());
  await jest.runAllTimersAsync();
  expect(ended).toEqual(['a']);
});
