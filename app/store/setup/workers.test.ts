import type { Answer } from '@core/api/testServer';
import { authAction } from '../authorization/actions';
import { takeEvery, type WorkerGroup } from '../effects';
import { createTestPhone, signInOf, until } from '../testPhone';
import { setupAction } from './actions';

const firstRuns = jest.fn();
const mockWorkers: WorkerGroup = {
  defaultWatchers: [
    takeEvery('ON_FIRST_RUN', function* () {
      firstRuns();
    }),
  ],
};
jest.mock('../features', () => ({ getEnabledFeatures: () => [{ load: async () => mockWorkers }] }));

let answer: Answer;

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
