import * as fc from 'fast-check';
import type { Answer, Received } from '@core/api/testServer';
import { appMessages } from '@/vocabulary/appMessages';
import { authAction } from '../authorization/actions';
import { networkAction } from '../network/actions';
import { createTestPhone, signInOf, until } from '@/root/testPhone';
import { unitAction } from '../unit/actions';
import { unitSelector } from '../unit/selectors';

/** A server that stores whether somebody is at home. Its answers can get lost. */
async function startApp() {
  let state = 'home';
  const edits: string[] = [];
  const reads: string[] = [];
  function reply({ method, url }: Received): Answer {
    if (!url.startsWith('/units/')) return { body: {} };
    if (method === 'GET') return reads.shift() ? undefined : { body: { id: 1, schedule_state: state } };
    const fault = edits.shift();
    if (fault === 'refused') return { status: 400 };
    if (fault !== 'lost before') state = url.split('/').at(-1) ?? '';
    return fault ? undefined : { body: {} };
  }
  const app = await (await createTestPhone(reply)).startApp();
  app.dispatch(authAction.saveAuth(...signInOf('Ada')));
  app.dispatch(unitAction.fetchUnitSuccess({ id: 1, schedule_state: 'home' }));
  return {
    ...app,
    getShown: () => unitSelector.getScheduleState(app.getState()),
    getTruth: () => state,
    hasSettled: () => app.getState().edits.length === 0,
    fail: (...faults: { edit: string; read: string }[]) => {
      edits.splice(0, Infinity, ...faults.map(({ edit }) => edit));
      reads.splice(0, Infinity, ...faults.map(({ read }) => read).filter(Boolean));
    },
  };
}

const press = fc.record({
  isHome: fc.boolean(),
  edit: fc.constantFrom('', '', 'refused', 'lost before', 'lost after'),
  read: fc.constantFrom('', '', '', 'lost'),
  isReadMeanwhile: fc.boolean(),
});

test('whatever gets lost on the way: a press shows at once, and in the end what the server has', async () => {
  const app = await startApp();
  const life = fc.asyncProperty(fc.array(press, { minLength: 1, maxLength: 5 }), async (presses) => {
    app.messages.splice(0);
    app.fail(...presses);
    for (const { isHome, isReadMeanwhile } of presses) {
      app.dispatch(unitAction.updateScheduleState(isHome));
      expect(app.getShown()).toBe(isHome ? 'home' : 'away');
      if (isReadMeanwhile) app.dispatch(unitAction.fetchUnit());
    }
    await until(app.hasSettled);
    app.fail();
    app.dispatch(networkAction.onInternetReconnected());
    await until(() => app.getShown() === app.getTruth()); // a change in doubt is read again
    const isKnown = presses.every(({ edit, read }) => !read && edit !== 'refused' && edit !== 'lost before');
    if (isKnown) expect(app.messages).toEqual([]);
  });
  await fc.assert(life, { numRuns: 60 });
});

test('without a connection nothing leaves, and the resident is told so', async () => {
  const app = await startApp();
  app.dispatch(networkAction.networkStateChange(false));
  app.dispatch(unitAction.updateScheduleState(false));
  await until(app.hasSettled);
  expect([app.getShown(), app.getTruth()]).toEqual(['home', 'home']);
  expect(app.messages.at(-1)).toBe(appMessages.failedToSetScheduleState('away'));
});

test('the resident is told when nobody knows whether the change was made', async () => {
  const app = await startApp();
  app.fail({ edit: 'lost after', read: 'lost' });
  app.dispatch(unitAction.updateScheduleState(false));
  await until(() => app.messages.length > 0);
  expect(app.messages).toEqual([appMessages.mayHaveBeenDone]);
  app.dispatch(networkAction.onInternetReconnected());
  await until(() => app.getShown() === 'away');
});
