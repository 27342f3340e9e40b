import type { AppStateStatus } from 'react-native';
import { applyMiddleware, createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { networkAction } from '../network/actions';
import { rootReducer } from '@/root/rootReducer';
import { appstateAction } from './actions';
import { appstateWorkers } from './workers';

const MINUTE = 60_000;

function startApp({ isConnected }: { isConnected: boolean }) {
  const sagas = createSagaMiddleware();
  const { dispatch, getState } = createStore(rootReducer, applyMiddleware(sagas));
  for (const watcher of appstateWorkers.defaultWatchers) sagas.run(watcher);
  const connect = (isOn: boolean) => void dispatch(networkAction.networkStateChange(isOn));
  const show = (state: AppStateStatus) => void dispatch(appstateAction.appStateChange(state));
  connect(isConnected);
  return {
    connect,
    show,
    follow: () => void dispatch(appstateAction.onLinkFollowed()),
    wait: (minutes: number) => jest.advanceTimersByTimeAsync(minutes * MINUTE),
    /** How often everything was to be read again, and how often only what had failed. */
    told: () => [getState().appstate.news, getState().appstate.returns],
  };
}
type App = ReturnType<typeof startApp>;

const leave = async ({ show, wait }: App, minutes: number) => {
  show('background');
  await wait(minutes);
  show('active');
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each<[string, (app: App) => Promise<unknown>, number[]]>([
  ['a start alone', ({ wait }) => wait(5), [0, 0]],
  ['a short absence', (app) => leave(app, 9), [0, 1]],
  ['a long absence', (app) => leave(app, 11), [1, 0]],
  [
    'a short absence that goes on in a lift',
    async (app) => {
      app.show('background');
      await app.wait(6);
      app.connect(false);
      app.show('active');
      await app.wait(6);
      app.connect(true);
    },
    [1, 0],
  ],
  [
    'many short absences, which together last longer than an hour',
    async (app) => {
      for (let times = 0; times < 12; times++) await leave(app, 6);
    },
    [1, 11],
  ],
  ['a tablet that is never left', ({ wait }) => wait(3 * 61), [3, 0]],
  ['a night in the background', ({ show, wait }) => (show('background'), wait(600)), [0, 0]],
  ['a link that started the app', async ({ follow }) => follow(), [0, 0]],
  ['a link while the app is open', ({ follow, wait }) => wait(1).then(follow), [1, 0]],
])('after %s', async (_, live, told) => {
  const app = startApp({ isConnected: true });
  await live(app);
  expect(app.told()).toEqual(told);
});

test('a start without a connection reads everything once there is one', async () => {
  const app = startApp({ isConnected: false });
  await app.wait(1);
  app.connect(true);
  expect(app.told()).toEqual([1, 0]);
});
