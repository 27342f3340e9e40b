import type { Answer, Received } from '@core/api/testServer';
import { appstateAction } from '../appstate/actions';
import { authAction } from '../authorization/actions';
import { loadingAction } from '../loading/actions';
import { createTestPhone, signInOf, until } from '@/root/testPhone';
import { unitAction } from './actions';
import { setScheduleItems } from './schedule';
import { unitSelector } from './selectors';

const schedule = {
  id: 9,
  enabled: true,
  schedule_items: setScheduleItems({ home_heat_setpoint: 68, away_heat_setpoint: 60 }),
};
const unitOf = (name: string) => ({ id: `unit of ${name}`, property: { id: `home of ${name}` }, schedule });

type Reply = (request: Received) => Answer | Promise<Answer> | undefined;

async function startSignedIn(reply: Reply) {
  const phone = await createTestPhone(async (request) => {
    const given = await reply(request);
    if (given) return given;
    const name = request.headers.authorization?.replace('Bearer token of ', '') ?? '';
    return { body: request.url.startsWith('/units/') ? unitOf(name) : {} };
  });
  const app = await phone.startApp();
  app.dispatch(authAction.saveAuth(...signInOf('Ada')));
  return { ...phone, app, getUnit: () => app.getState().unit };
}

test('the first run loads the unit, and then what is known of its property', async () => {
  const { app, getUnit } = await startSignedIn(({ url }) => {
    if (url.endsWith('/info')) return { body: { name: 'The Oaks' } };
    if (url.endsWith('/staff')) return { status: 500 };
  });
  app.dispatch(appstateAction.onFirstRun());
  await until(() => app.getState().propertyInfo.basicInfo?.name === 'The Oaks');
  expect(getUnit()).toEqual(unitOf('Ada'));
});

test('a unit that arrives after the sign-out is not given to the next resident', async () => {
  let arrive = () => {};
  const { app, server, getUnit } = await startSignedIn(({ url }) =>
    url.includes('Ada')
      ? new Promise((resolve) => (arrive = () => resolve({ body: unitOf('Ada') })))
      : undefined,
  );
  app.dispatch(unitAction.fetchUnit());
  await until(() => server.received.length === 1);
  app.dispatch(authAction.deauth());
  app.dispatch(authAction.saveAuth(...signInOf('Bo')));
  app.dispatch(unitAction.fetchUnit());
  await until(() => getUnit().id === 'unit of Bo');
  arrive();
  await new Promise((arrived) => setTimeout(arrived, 50));
  expect(getUnit().id).toBe('unit of Bo');
});

test('a unit that is read doesn’t undo a change that was confirmed meanwhile', async () => {
  let answer = () => {};
  let state = 'away';
  const { app, server } = await startSignedIn(({ url }) =>
    url.startsWith('/units/')
      ? new Promise((resolve) => {
          const body = { ...unitOf('Ada'), schedule_state: state };
          answer = () => resolve({ body });
        })
      : undefined,
  );
  app.dispatch(unitAction.fetchUnit());
  await until(() => server.received.length === 1);
  state = 'home';
  app.dispatch(unitAction.updateScheduleStateOptimistic('home')); // the server has confirmed it
  answer();
  await until(() => server.received.length === 2);
  expect(unitSelector.getScheduleState(app.getState())).toBe('home');
  answer();
  await until(() => app.getState().unit.id === 'unit of Ada');
  expect(unitSelector.getScheduleState(app.getState())).toBe('home');
});

test('a refused change of the schedule takes back itself and not the one beside it', async () => {
  const { app, getUnit } = await startSignedIn(({ method, body }) =>
    method === 'PUT' ? { status: body.includes('home_heat') ? 400 : 200, body: {} } : undefined,
  );
  app.dispatch(unitAction.fetchUnitSuccess(unitOf('Ada')));
  const getMonday = () => unitSelector.getScheduleItems(app.getState())?.Monday;
  app.dispatch(unitAction.updateScheduleItems(setScheduleItems({ home_heat_setpoint: 70 })));
  app.dispatch(unitAction.updateScheduleItems(setScheduleItems({ away_heat_setpoint: 62 })));
  expect(getMonday()).toEqual({ home_heat_setpoint: 70, away_heat_setpoint: 62 });
  await until(() => app.getState().edits.length === 0);
  expect(getUnit().schedule?.schedule_items).toEqual(
    setScheduleItems({ home_heat_setpoint: 68, away_heat_setpoint: 62 }),
  );
});

test('of two quick changes each refused one is told, and what the server confirmed last comes back', async () => {
  const { app, server } = await startSignedIn(({ method }) =>
    method === 'PUT' ? { status: 400 } : undefined,
  );
  app.dispatch(unitAction.fetchUnitSuccess({ ...unitOf('Ada'), schedule_state: 'home' }));
  app.dispatch(unitAction.updateScheduleState(false));
  app.dispatch(unitAction.updateScheduleState(true));
  app.dispatch(unitAction.updateScheduleState(false));
  expect(unitSelector.getScheduleState(app.getState())).toBe('away');
  await until(() => app.getState().edits.length === 0);
  expect(unitSelector.getScheduleState(app.getState())).toBe('home');
  const sent = server.received
    .filter(({ method }) => method === 'PUT')
    .map(({ url }) => url.split('/').at(-1));
  expect(sent).toEqual(['away', 'home', 'away']);
  expect(app.messages).toEqual(['away', 'home', 'away'].map((state) => `Unable to set schedule to ${state}`));
});

test('an edit without an answer when the app ended is not shown as made', async () => {
  const { app, startApp, server } = await startSignedIn(({ method }) =>
    method === 'PUT' ? new Promise(() => {}) : undefined,
  );
  app.dispatch(unitAction.fetchUnitSuccess({ ...unitOf('Ada'), schedule_state: 'home' }));
  app.dispatch(unitAction.updateScheduleState(false));
  await until(() => server.received.some(({ method }) => method === 'PUT'));
  await app.close();
  const restarted = await startApp();
  expect(unitSelector.getScheduleState(restarted.getState())).toBe('home');
});

test('choosing a type gives a unit its first schedule', async () => {
  const { app, server, getUnit } = await startSignedIn(({ method }) =>
    method === 'POST' ? { body: { ...schedule, name: 'vacation' } } : undefined,
  );
  app.dispatch(unitAction.updateScheduleType('vacation'));
  await until(() => getUnit().schedule?.name === 'vacation');
  expect(server.received.at(-1)).toMatchObject({
    url: '/schedules',
    body: JSON.stringify({ unit_id: 'unit of Ada', template: 'vacation' }),
  });
  await until(() => app.getState().modal.isVisible);
  expect(app.getState().loading.overlayLoading).toBe(false);
});

test('a change that takes too long can be left, and shows when it is made after all', async () => {
  let answerLate = () => {};
  const { app, server, getUnit } = await startSignedIn(({ method }) =>
    method === 'POST'
      ? new Promise((resolve) => {
          answerLate = () => resolve({ body: { ...schedule, name: 'vacation' } });
        })
      : undefined,
  );
  app.dispatch(unitAction.updateScheduleType('vacation'));
  await until(() => server.received.length > 0);
  app.dispatch(loadingAction.leaveOverlay());
  await until(() => !app.getState().loading.overlayLoading);
  expect(app.messages).toEqual([expect.stringContaining('this may have gone through')]);
  answerLate();
  await until(() => getUnit().schedule?.name === 'vacation');
  expect(app.getState().modal.isVisible).toBe(false);
});
