import type { Answer } from '@core/api/testServer';
import { authAction } from '@/store/authorization/actions';
import { takeEvery, type WorkerGroup } from '@/store/effects';
import { networkAction } from '@/store/network/actions';
import { createTestPhone, signInOf, until } from './testPhone';
import { setupAction } from '@/store/setup/actions';

const firstRuns = jest.fn();
const mockWorkers: WorkerGroup = {
  defaultWatchers: [
    takeEvery('ON_FIRST_RUN', function* () {
      firstRuns();
    }),
  ],
};
const mockNothing: WorkerGroup = { defaultWatchers: [] };
jest.mock('./features', () => ({
  loadFeature: { chat: async () => mockWorkers, property: async () => mockNothing },
}));

let answer: Answer | Promise<Answer>;
beforeEach(() => firstRuns.mockClear());

async function startSignedIn() {
  const phone = await createTestPhone(() => answer);
  const app = await phone.startApp();
  const setup = async () => {
    app.dispatch(setupAction.setup());
    await until(() => app.getState().setup.completed);
  };
  app.dispatch(authAction.saveAuth(...signInOf('Ada')));
  return { phone, app, setup };
}

test('the workers of a feature wait for the first run, and stand only once after another sign-in', async () => {
  answer = { body: { chat: true } };
  const { app, setup } = await startSignedIn();
  await setup();
  expect(firstRuns).toHaveBeenCalledTimes(1);

  app.dispatch(authAction.deauth());
  app.dispatch(authAction.saveAuth(...signInOf('Bo')));
  await setup();
  expect(firstRuns).toHaveBeenCalledTimes(2);
});

test('a failed request leaves the settings of the last one in force, also after a restart', async () => {
  answer = { body: { chat: true } };
  const { phone, app, setup } = await startSignedIn();
  await setup();
  await app.close();

  answer = { status: 500 };
  const next = await phone.startApp();
  next.dispatch(setupAction.setup());
  await until(() => next.getState().setup.completed);
  expect(next.getState().setup.settings).toEqual({ chat: true });
});

test('a start goes on with the stored settings without waiting for anything, and takes over those of today', async () => {
  answer = { body: { payment: true } };
  const { phone, setup, app } = await startSignedIn();
  await setup();
  await app.close();

  let arrive = (_answer: Answer) => {};
  answer = new Promise((resolve) => (arrive = resolve));
  const next = await phone.startApp();
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  next.dispatch(setupAction.setup());
  for (let turn = 0; turn < 100; turn++) await new Promise(setImmediate);
  jest.useRealTimers();
  expect(next.getState().setup).toMatchObject({ completed: true, settings: { payment: true } });
  expect(firstRuns).not.toHaveBeenCalled();
  arrive({ body: { payment: true, chat: true } });
  await until(() => next.getState().setup.settings.chat === true);
  expect(firstRuns).toHaveBeenCalledTimes(1);
});

test.each<[string, Answer]>([
  ['failed', { status: 500 }],
  ['were replaced by a notice', { body: { message: 'Back soon' } }],
])(
  'settings that %s at the first sign-in are asked for again as soon as the phone is back',
  async (_, first) => {
    answer = first;
    const { phone, app, setup } = await startSignedIn();
    await setup();
    const asked = phone.server.received.filter(({ url }) => url === '/users/mobile_settings');
    expect(asked).toHaveLength(2); // the app asks twice before it opens without some features
    const told = app.messages.filter((text) => text.includes('Not everything could be loaded yet'));
    expect(told).toHaveLength(1); // others may tell of the same outage
    answer = { body: { chat: true } };
    app.dispatch(networkAction.onInternetReconnected());
    await until(() => app.getState().setup.settings.chat === true);
    expect(firstRuns).toHaveBeenCalledTimes(1);
  },
);
