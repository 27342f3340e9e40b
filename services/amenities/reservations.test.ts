import type { Facility, Reservation, TimeSlot } from '@core/api/types';
import { DateTime } from 'luxon';
import { startServices } from '../testing';

const { call, control, signIn } = startServices();

const inDays = (days: number) => DateTime.now().setZone('America/Chicago').plus({ days }).toISODate() ?? '';

const user = 101;

async function open() {
  const { id_token: token } = await signIn('resident@example.test');
  const ask = (path: string, more: object = {}) =>
    call(`/amenities${path}${path.includes('?') ? '&' : '?'}propertyId=11`, { token, ...more });
  const all: Facility[] = (await ask('/facility')).body;
  const named = (name: string) => {
    const id = all.find((one) => one.name === name)?.facilityUuid ?? '';
    return {
      slots: async (date: string): Promise<TimeSlot[]> =>
        (await ask(`/facility/${id}/availability/?date=${date}`)).body.timeSlots,
      book: async (date: string, startTime: number, endTime: number, more: object = {}) => {
        const body = {
          facilityUuid: id,
          residentUuid: user,
          startDate: date,
          endDate: date,
          startTime,
          endTime,
          groupSize: 1,
          ...more,
        };
        return (await ask('/reservation', { body })).status;
      },
    };
  };
  const reservations = async (query: string): Promise<Reservation[]> =>
    (await ask(`/reservation/?residentUuid=${user}&${query}`)).body;
  return { ask, named, reservations };
}

const short = (slots: TimeSlot[]) =>
  slots.map(
    ({ startTime, endTime, status, numAvailable }) => `${startTime}-${endTime} ${status} ${numAvailable}`,
  );

it('gives a booked place back when the booking is cancelled', async () => {
  const { ask, named, reservations } = await open();
  const pool = named('Swimming Pool');
  const atSix = async () => (await pool.slots(inDays(2))).find(({ startTime }) => startTime === 1800);
  expect(await atSix()).toMatchObject({ status: 'available', numAvailable: 12, numResourcesAvailable: 2 });

  expect(await pool.book(inDays(2), 1800, 1900, { groupSize: 5, includeResource: true })).toBe(200);
  expect(await atSix()).toMatchObject({ status: 'available', numAvailable: 7, numResourcesAvailable: 1 });
  expect(await pool.book(inDays(2), 1800, 1900, { groupSize: 8 })).toBe(409);

  const made = (await reservations(`maxDate=${inDays(5)}`)).find(({ startTime }) => startTime === 1800);
  expect(made).toMatchObject({ startDate: inDays(2), groupSize: 5, includeResource: true });
  expect((await ask(`/reservation/${made?.reservationUuid}`, { method: 'DELETE' })).status).toBe(200);
  expect(await atSix()).toMatchObject({ numAvailable: 12, numResourcesAvailable: 2 });
});

it('lets a whole place to one party at a time, with time to clean between them', async () => {
  const terrace = (await open()).named('Rooftop Terrace');
  const date = inDays(3);
  expect(await terrace.book(date, 1130, 1330)).toBe(200);
  expect(short(await terrace.slots(date))).toEqual([
    '0-1000 closed 0',
    '1000-1130 open 20',
    '1130-1330 full 0',
    '1330-1400 buffer 0',
    '1400-2400 open 20',
  ]);
  for (const [start, end, status] of [
    [1330, 1500, 409],
    [1100, 1200, 409],
    [1400, 1430, 409], // too short
    [1400, 1900, 409], // too long
    [2000, 2400, 200],
  ] as const)
    expect([start, await terrace.book(date, start, end)]).toEqual([start, status]);
  expect((await terrace.slots(date)).at(-1)).toMatchObject({ status: 'full', endTime: 2400 });
});

it('keeps stays apart, which may begin on the day when another ends', async () => {
  const suite = (await open()).named('Guest Suite');
  const stay = (from: number, to: number) => suite.book(inDays(from), 1500, 1050, { endDate: inDays(to) });
  expect(await stay(10, 12)).toBe(200);
  expect(await stay(12, 13)).toBe(200);
  expect(await stay(11, 12)).toBe(409);
  expect(await stay(20, 28)).toBe(409); // longer than a week
});

it('tells what is over from what is not, and both in order', async () => {
  const { reservations } = await open();
  const [next] = await reservations(`maxDate=${inDays(360)}&limit=1`);
  expect(next).toMatchObject({ startDate: inDays(1), startTime: 1000 });
  const past = await reservations(`minDate=${inDays(-365)}`);
  expect(past.map(({ startDate }) => startDate)).toEqual([inDays(-70), inDays(-33), inDays(-30)]);
});

it('takes a request for the office, and no booking where one is needed', async () => {
  const { ask, named } = await open();
  const [hall] = Object.values<Facility>((await control('state')).facilities).filter(
    ({ reserveAheadRequired }) => reserveAheadRequired,
  );
  expect(await named(hall?.name ?? '').book(inDays(1), 800, 1200)).toBe(422);
  const body = {
    facilityUuid: hall?.facilityUuid,
    residentUuid: user,
    startDateTime: '2030-05-01T13:00:00.000Z',
    endDateTime: '2030-05-01T17:00:00.000Z',
    notes: 'Forty chairs, please',
  };
  expect((await ask('/reservation', { body: { ...body, endDateTime: null } })).status).toBe(422);
  expect((await ask('/reservation', { body })).status).toBe(200);
  const { residentUuid: _, ...kept } = body;
  expect((await control('state')).facility_requests).toEqual([{ ...kept, user_id: user }]);
});

it('has no settings until the first, and keeps those that a change does not carry', async () => {
  const { ask } = await open();
  const settings = () => ask(`/resident/${user}`);
  const change = (body: object) => ask(`/resident/${user}`, { method: 'PATCH', body });
  expect((await settings()).status).toBe(404);
  const signedWaivers = { pool: { signedOn: '2024-05-01T13:30:00.000Z', waiverUuid: 'w' } };
  await change({ signedWaivers });
  await change({ pinnedFacilityUuids: ['pool'] });
  expect((await settings()).body).toEqual({ signedWaivers, pinnedFacilityUuids: ['pool'] });
  expect((await ask('/resident/103')).status).toBe(403);
});
