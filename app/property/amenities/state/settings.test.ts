import type { Answer, Received } from '@core/api/testServer';
import { authAction } from '@/store/authorization/actions';
import { createTestPhone, signInOf, until } from '@/root/testPhone';
import { unitAction } from '@/store/unit/actions';
import { amenityAction } from './actions';

const { pinFacility, fetchAmenitySettings } = amenityAction;

/** `answers` are for reading and writing the settings. All other requests get an empty answer. */
async function startSignedIn(answers: { GET?: () => Answer; PATCH?: () => Answer | Promise<Answer> }) {
  const respond = ({ url, method }: Received) =>
    url.startsWith('/amenities/resident/') && (method === 'GET' || method === 'PATCH')
      ? answers[method]?.()
      : undefined;
  const phone = await createTestPhone(async (request) => (await respond(request)) ?? { body: {} });
  const app = await phone.startApp();
  const { startWatchers } = await import('@/store/effects');
  const { amenityWorkers } = await import('./workers');
  const { amenitySelector } = await import('./selectors');
  await app.run(startWatchers, amenityWorkers);
  app.dispatch(authAction.saveAuth(...signInOf('Ada')));
  app.dispatch(unitAction.fetchUnitSuccess({ id: 'unit of Ada', property: { id: 'home' } }));
  return {
    app,
    settings: () => amenitySelector.getSettings(app.getState()),
    /** The requests for the settings: "read", or what was written. */
    received: () =>
      phone.server.received
        .filter(({ url }) => url.startsWith('/amenities/resident/'))
        .map(({ method, body }) => (method === 'GET' ? 'read' : JSON.parse(body))),
  };
}
const pinned = (...pinnedFacilityUuids: string[]) => ({ pinnedFacilityUuids });

test('quick pins arrive one after the other, the newest list last', async () => {
  let arrive = () => {};
  const held = new Promise<void>((resolve) => (arrive = resolve));
  const { app, received, settings } = await startSignedIn({
    GET: () => ({ body: pinned('old') }),
    PATCH: async () => held.then(() => ({ body: {} })),
  });
  app.dispatch(pinFacility('pool', true));
  await until(() => received().length === 2);
  app.dispatch(pinFacility('gym', true));
  app.dispatch(pinFacility('old', false));
  expect(settings()).toMatchObject(pinned('pool', 'gym'));
  expect(received()).toEqual(['read', pinned('old', 'pool')]);
  arrive();
  await until(() => app.getState().edits.length === 0);
  expect(received().slice(2)).toEqual([pinned('old', 'pool', 'gym'), pinned('pool', 'gym')]);
  expect(settings()).toMatchObject(pinned('pool', 'gym'));
});

test('nothing is written over settings that could not be read', async () => {
  let status = 500;
  const { app, received, settings } = await startSignedIn({ GET: () => ({ status }) });
  app.dispatch(pinFacility('pool', true));
  await until(() => app.messages.length === 1);
  expect(app.messages).toEqual([expect.stringMatching(/^Failed to update amenity user settings Error: /)]);
  expect(received()).toEqual(['read']);
  expect(settings()).toEqual({});

  status = 404; // there are no settings before the first pin
  app.dispatch(pinFacility('gym', true));
  await until(() => app.messages.length === 2);
  expect(received().slice(1)).toEqual(['read', pinned('gym')]);
  expect(app.messages[1]).toBe('Amenity pinned to top');
});

test('what still waits at the sign-out is dropped', async () => {
  const { app, received, settings } = await startSignedIn({ PATCH: () => ({ body: {} }) });
  app.dispatch(pinFacility('pool', true));
  app.dispatch(pinFacility('gym', true));
  app.dispatch(authAction.deauth());
  expect(settings()).toEqual({});
  app.dispatch(authAction.saveAuth(...signInOf('Bo')));
  app.dispatch(fetchAmenitySettings());
  app.dispatch(pinFacility('sauna', true));
  await until(() => app.messages.length === 1);
  expect(received().filter((entry) => entry !== 'read')).toEqual([pinned('sauna')]);
});
