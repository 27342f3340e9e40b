import type { Wish } from '@core/api/types';
import type { Answer } from '@core/api/testServer';
import { authAction } from '@/store/authorization/actions';
import { createTestPhone, signInOf, until } from '@/store/root/testPhone';
import { unitAction } from '@/store/unit/actions';
import { amenityAction } from './actions';

const bike: Wish = {
  facilityUuid: 'bike',
  startDate: '2026-05-01',
  endDate: '2026-05-01',
  startTime: 900,
  endTime: 1000,
  groupSize: 1,
  includeResource: false,
};

/** The service makes each reservation that it receives. It may break the line before it answers, for once or for good. */
type Line = 'holds' | 'breaks once' | 'breaks';

async function startSignedIn(there: Wish[] = []) {
  const made = [...there];
  let line: Line = 'holds';
  let isBroken = false;
  const phone = await createTestPhone(({ method, url }): Answer => {
    if (!url.startsWith('/amenities/reservation')) return { body: {} };
    if (method === 'GET')
      return isBroken
        ? undefined
        : { body: made.map((one, index) => ({ ...one, reservationUuid: String(index) })) };
    made.push(bike);
    isBroken = line === 'breaks';
    return line === 'holds' ? { body: {} } : undefined;
  });
  const app = await phone.startApp();
  const { startWatchers } = await import('@/store/effects');
  const { amenityWorkers } = await import('./workers');
  await app.run(startWatchers, amenityWorkers);
  const signIn = (name: string) => {
    app.dispatch(authAction.saveAuth(...signInOf(name)));
    app.dispatch(unitAction.fetchUnitSuccess({ id: `unit of ${name}`, property: { id: 'home' } }));
  };
  signIn('Ada');

  async function reserve(formId: string) {
    app.dispatch(amenityAction.reserve(formId, bike));
    const progress = () => app.getState().amenities.sentReservations[formId];
    await until(() => progress()?.isUnderWay === false);
    return progress()?.failure ?? 'reserved';
  }
  const setLine = (state: Line) => {
    line = state;
    isBroken = false;
  };
  return { app, signIn, made, setLine, reserve };
}

test('a reservation whose answer gets lost is found among the resident’s own', async () => {
  const { made, setLine, reserve } = await startSignedIn([bike]); // he wants a second one
  setLine('breaks once');
  expect(await reserve('form')).toBe('reserved');
  expect(made).toHaveLength(2);
});

test('a form that was left and the next one for the same make one reservation', async () => {
  const { made, reserve } = await startSignedIn();
  expect(await Promise.all([reserve('left'), reserve('next')])).toEqual(['reserved', 'reserved']);
  expect(made).toHaveLength(1);
});

test('who signs in next doesn’t wait for what the sign-out ended', async () => {
  const { app, signIn, made, reserve } = await startSignedIn();
  app.dispatch(amenityAction.reserve('of Ada', bike));
  app.dispatch(authAction.deauth());
  signIn('Bo');
  expect(await reserve('of Bo')).toBe('reserved');
  expect(made).toHaveLength(1);
});

test('while nobody knows whether it was made, it isn’t sent again, not even by another form', async () => {
  const { made, setLine, reserve } = await startSignedIn();
  setLine('breaks');
  expect(await reserve('form')).toMatch(/^Unable to create reservation Error: /);
  expect(await reserve('form')).toMatch(/^Unable to create reservation Error: /);
  setLine('holds');
  expect(await reserve('another form')).toBe('reserved');
  expect(made).toHaveLength(1);
  expect(await reserve('for a friend')).toBe('reserved');
  expect(made).toHaveLength(2);
});
