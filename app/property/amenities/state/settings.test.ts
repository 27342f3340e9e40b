import type { Answer, Received } from '@core/api/testServer';
import { authAction } from '@/store/authorization/actions';
import { createTestPhone, signInOf, until } from '@/store/root/testPhone';
import { unitAction } from '@/store/unit/actions';
import { amenityAction } from './actions';

const { pinFacility, signWaiver, fetchAmenitySettings } = amenityAction;

/** Answers reading and writing the settings; everything else is of no interest here. */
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
    /** What the service received, reading as "read". */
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
  app.dispatch(signWaiver('pool', 'waiver'));
  expect(settings().pinnedFacilityUuids).toEqual(['pool', 'gym']);
  expect(received()).toEqual(['read', pinned('old', 'pool')]);
  arrive();
  await until(() => received().length === 5);
  expect(received().slice(3)).toEqual([
    pinned('pool', 'gym'),
    { signedWaivers: { pool: { waiverUuid: 'waiver', signedOn: expect.any(String) } } },
  ]);
  await until(() => Object.keys(app.getState().amenities.waivers).length === 0);
  expect(app.getState().amenities).toMatchObject({ saved: settings(), pins: {} });
});

test('nothing is written over settings that could not be read', async () => {
  let status = 500;
  const { app, received, settings } = await startSignedIn({ GET: () => ({ status }) });
  app.dispatch(fetchAmenitySettings());
  app.dispatch(pinFacility('pool', true));
  await until(() => app.messages.length === 2);
  expect(app.messages).toEqual([
    expect.stringMatching(/^Failed to retrieve amenity user settings Error: /),
    expect.stringMatching(/^Failed to update amenity user settings Error: /),
  ]);
  expect(received()).toEqual(['read', 'read']);
  expect(settings()).toMatchObject(pinned('pool')); // it stays where the tap put it

  status = 404; // nobody has any before the first pin
  app.dispatch(pinFacility('gym', true));
  await until(() => app.messages.length === 3);
  expect(received().slice(2)).toEqual(['read', pinned('pool', 'gym')]);
  expect(app.messages[2]).toBe('Amenity pinned to top');
});

test('what still waits at the sign-out is dropped', async () => {
  const { app, received, settings } = await startSignedIn({ PATCH: () => ({ body: {} }) });
  app.dispatch(pinFacility('pool', true));
  app.dispatch(pinFacility('gym', true));
  app.dispatch(authAction.deauth());
  expect(settings()).toEqual({ pinnedFacilityUuids: [], signedWaivers: {} });
  app.dispatch(authAction.saveAuth(...signInOf('Bo')));
  app.dispatch(fetchAmenitySettings());
  app.dispatch(pinFacility('sauna', true));
  await until(() => app.messages.length === 1);
  expect(received().filter((entry) => entry !== 'read')).toEqual([pinned('sauna')]);
});
