import type { Booking } from '@core/api/types';
import type { Answer } from '@core/api/testServer';
import { authAction } from '@/store/authorization/actions';
import { createTestPhone, signInOf, until } from '@/root/testPhone';
import { unitAction } from '@/store/unit/actions';
import { amenityAction } from './actions';

const bike: Booking = {
  facilityUuid: 'bike',
  startDate: '2026-05-01',
  endDate: '2026-05-01',
  startTime: 900,
  endTime: 1000,
  groupSize: 1,
  includeResource: false,
};

/** `faults` tells which of the next requests fail: "lost" ones are carried out all the same. */
async function startSignedIn(there: Booking[] = []) {
  let made = there.map((wish, index) => ({ ...wish, reservationUuid: String(index) }));
  let faults: (undefined | 'lost' | 'refused')[] = [];
  const phone = await createTestPhone(({ method, url }): Answer => {
    if (!url.startsWith('/amenities/reservation')) return { body: {} };
    const fault = faults.shift();
    if (fault === 'refused') return { status: 409 };
    if (method === 'POST') made = [...made, { ...bike, reservationUuid: String(made.length) }];
    if (method === 'DELETE')
      made = made.filter(({ reservationUuid }) => !url.includes(`/${reservationUuid}?`));
    return fault === 'lost' ? undefined : { body: method === 'GET' ? made : {} };
  });
  const app = await phone.startApp();
  const { startWatchers } = await import('@/store/effects');
  const { amenityWorkers } = await import('./workers');
  const { book, ...workers } = await import('./reservationWorkers');
  await app.run(startWatchers, amenityWorkers);
  app.dispatch(authAction.saveAuth(...signInOf('Ada')));
  app.dispatch(unitAction.fetchUnitSuccess({ id: 'unit of Ada', property: { id: 'home' } }));
  return {
    app,
    count: () => made.length,
    fail: (...next: typeof faults) => void (faults = next),
    workers,
    book: async () => (await app.run(book, bike))?.state,
  };
}

test('a reservation is made once, though the list came only at the second try and its answer got lost', async () => {
  const { count, fail, book } = await startSignedIn();
  fail('lost', undefined, 'lost');
  expect(await book()).toBe('found');
  expect(count()).toBe(1);
  expect(await book()).toBe('done'); // the same again, for a friend
  expect(count()).toBe(2);
});

test('one at another time doesn’t count as the one that was sent', async () => {
  const { app, count, fail, book } = await startSignedIn([{ ...bike, endTime: 1100 }]);
  fail(undefined, 'refused');
  expect(await book()).toBeUndefined();
  expect(app.messages).toEqual([expect.stringMatching(/^Unable to create reservation /)]);
  expect(count()).toBe(1);
  expect(await book()).toBe('done');
});

test('no form is needed for the resident to hear that it has arrived', async () => {
  const { app, book, workers } = await startSignedIn();
  await book();
  expect(app.messages).toEqual(['Your reservation is booked!']);

  const getThanks = () => app.getState().modal.subText;
  const [startDateTime, endDateTime] = ['2026-05-01T13:00:00.000Z', '2026-05-01T17:00:00.000Z'];
  const wish = { facilityUuid: 'hall', includeResource: false, groupSize: 1 };
  const request = { ...wish, startDateTime, endDateTime, notes: '' };
  await app.run(workers.requestBooking, { facilityUuid: 'hall', name: 'Event Hall' }, request);
  expect(getThanks()).toMatch(/^Thanks for submitting a request to reserve Event Hall\./);
  await app.run(workers.requestReservation, { id: 3, name: 'Lounge' }, {});
  expect(getThanks()).toMatch(/ to reserve Lounge\./);
});

test('a cancelled reservation is told as cancelled, though the answer got lost', async () => {
  const { app, count, fail } = await startSignedIn([bike]);
  fail('lost');
  app.dispatch(amenityAction.cancelReservation('0', 'Bike'));
  await until(() => app.messages.length > 0);
  expect(app.messages).toEqual(['Your reservation for the Bike has been cancelled.']);
  expect(count()).toBe(0);
});
