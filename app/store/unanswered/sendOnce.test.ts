import * as fc from 'fast-check';
import { applyMiddleware, createStore } from 'redux';
import createSagaMiddleware, { type SagaIterator } from 'redux-saga';
import { ApiError, PaymentsError } from '@core/api';
import { call } from '../effects';
import type { RootState } from '../state';
import type { UnansweredAction } from './actions';
import { getNotes, unansweredReducer } from './reducer';
import { type ServerItem, takeFormSnapshot } from './arrived';
import { follow, type Sent, sendOnce } from './sendOnce';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
const RUNS = Number(process.env.RUNS ?? 500);
jest.setTimeout(60_000 + 250 * RUNS);

// Time passes only while a test waits, so that the tests are quick and don't depend on the machine's speed.
beforeEach(() => void jest.useFakeTimers({ now: new Date('2026-02-01T07:00:00Z') }));
afterEach(() => jest.useRealTimers());

async function during<Result>(work: Promise<Result>): Promise<Result> {
  let isOver = false;
  void work.finally(() => (isOver = true));
  while (!isOver) await jest.advanceTimersToNextTimerAsync();
  return work;
}
const after = (ms: number) => new Promise<'over'>((over) => setTimeout(over, ms, 'over'));
const pass = (ms: number) => during(after(ms));

/** The current day in the service's time zone. The phone's clock may be days ahead. */
const getDay = (daysAhead: number) =>
  new Date(Date.now() - daysAhead * DAY - 8 * 60 * MINUTE).toISOString().slice(0, 10);
const noAnswer = () => new ApiError('Network error');

const fates = ['answered', 'lost before', 'lost after', 'refused', 'failed after all'] as const;
/** What happens to a request. The service records it after `lag`, and it gets its id `listing` later. */
type Fate = { is: (typeof fates)[number]; lag: number; listing?: number };
const fine: Fate = { is: 'answered', lag: 300 };

type Payment = ServerItem & { wish?: number; listedAt?: number };

/** Without the fee and with it. */
const amountsOf = (wish: number) => [100 + wish, 200 + wish];

/** A service that takes payments, and a phone that pays there and can end its app at any moment. */
function createWorld(daysAhead = 0) {
  const made: Payment[] = [];
  /** Payments of this phone. It keeps them even if a slow reading doesn't have them yet. */
  const own: Payment[] = [];
  /** What was sent last. */
  let last: number | undefined;
  let stored: RootState['unanswered'] = { owner: 'Ada', person: ['Ada'], of: {} };
  const world = {
    made,
    record: (payment: Payment = {}) =>
      void made.push({ id: `${made.length}`, date: getDay(daysAhead), ...payment }),
    /** The newest three payments. */
    list: () =>
      made
        .slice(-3)
        .map((payment) => (Date.now() < (payment.listedAt ?? 0) && !own.includes(payment) ? {} : payment)),
    isConnected: true,
    isReadable: true,
    /** How long the service takes to return its list. */
    reading: 200,
    /** What the app has read last, and shows on the home screen. */
    held: [] as readonly Payment[],
    /** The resident was wrongly told that a payment hasn't arrived. */
    isDenied: false,
    startApp,
  };

  function startApp() {
    let hasEnded = false;
    /** An answer never reaches an app that has ended. */
    function* ask<Result>(answer: () => Promise<Result>): SagaIterator<Result> {
      return yield* call(async () => {
        try {
          return await answer();
        } finally {
          if (hasEnded) await new Promise(() => undefined);
        }
      });
    }
    const read = () =>
      ask(async () => {
        await after(world.reading / 2);
        const there = world.list();
        await after(world.reading / 2);
        if (!world.isReadable) throw noAnswer();
        const added = world.held.filter((payment) => own.includes(payment) && !there.includes(payment));
        if (!hasEnded) world.held = [...added, ...there];
        return world.held;
      });
    const send = (wish: number, { is, lag, listing = 0 }: Fate) =>
      ask(async () => {
        last = wish;
        if (is === 'lost before') throw noAnswer();
        if (is === 'refused') throw new ApiError('No', { statusCode: 400 });
        const amounts = amountsOf(wish).slice(wish % 2, 1 + (wish % 2)); // the service lists one of them
        const recording = after(lag).then(() =>
          world.record({ wish, amounts, listedAt: Date.now() + listing }),
        );
        if (is === 'lost after') throw noAnswer();
        await recording;
        if (is === 'failed after all') throw new PaymentsError({ message: 'Something broke' });
        own.push(...made.filter((payment) => payment.wish === wish));
        if (!hasEnded) world.held = [...new Set([...own, ...world.held])];
        return wish;
      });

    const context = { storeNow: async () => void (hasEnded || (stored = store.getState().unanswered)) };
    const sagas = createSagaMiddleware({ context });
    const store = createStore(
      (state: Pick<RootState, 'unanswered'> = { unanswered: stored }, action: UnansweredAction) => ({
        network: { isConnected: world.isConnected },
        appstate: { state: 'active' },
        unanswered: unansweredReducer(state.unanswered, action),
      }),
      applyMiddleware(sagas),
    );
    const told: (readonly ServerItem[])[] = [];
    const followPayment = () =>
      follow('payment', read, function* (found) {
        told.push(found);
        if (found.length === 0 && made.some(({ wish }) => wish === last)) world.isDenied = true;
      });
    const tasks = [sagas.run(followPayment)];

    return {
      /** What the resident was told without a press. */
      told,
      isInDoubt: () => Object.keys(getNotes(store.getState())).length > 0,
      /** Returns the function that the form's button calls. */
      openForm() {
        const opened = takeFormSnapshot(world.held, getNotes(store.getState()).payment);
        return function pay(wish: number, fate = fine): Promise<Sent<number>> {
          const money = { amounts: amountsOf(wish), waiting: 'Finding out', follow: followPayment };
          const options = { read, known: world.held, opened, send: () => send(wish, fate), money };
          const task = sagas.run(sendOnce<number>, 'payment', options);
          tasks.push(task);
          return task.toPromise();
        };
      },
      invite: (fate = fine): Promise<Sent<number>> =>
        during(sagas.run(sendOnce<number>, 'visitor', { read, send: () => send(0, fate) }).toPromise()),
      end() {
        hasEnded = true;
        for (const task of tasks) task.cancel();
      },
    };
  }
  return world;
}

const press = fc.record({
  hesitation: fc.constantFrom<number[]>(0, 10_000),
  is: fc.constantFrom(...fates),
  lag: fc.constantFrom<number[]>(300, 4000, 15_000, 45_000),
  listing: fc.constantFrom<number[]>(0, 20_000),
  /** The service's list can't be read from now on. */
  isBlind: fc.boolean(),
  reading: fc.constantFrom<number[]>(200, 200, 3700, 11_300),
  /** The app ends this long after the press, and is started again. */
  endsAfter: fc.option(fc.constantFrom<number[]>(0, 250, 1000, 8000, 47_000)),
  pause: fc.constantFrom<number[]>(0, 5000, 16_000, MINUTE),
  /** After a minute the phone is left alone for so many days, in which no timer runs. */
  daysAway: fc.constantFrom<number[]>(0, 0, 0, 3),
  /** The resident goes back to the home screen and opens the form again. */
  isLeaving: fc.boolean(),
});
type Press = typeof press extends fc.Arbitrary<infer Value> ? Value : never;
const flawless: Press = {
  ...fine,
  listing: 0,
  hesitation: 10_000,
  isBlind: false,
  reading: 200,
  endsAfter: null,
  pause: 0,
  daysAway: 0,
  isLeaving: true,
};

test('what somebody wants to pay is paid once, whatever fails, however slow the service is, and whenever the app ends', async () => {
  async function live(wishes: Press[][], daysAhead: number) {
    const world = createWorld(daysAhead);
    let app = world.startApp();
    for (const [wish, presses] of wishes.entries()) {
      const isShown = () => world.held.some((payment) => payment.wish === wish);
      let pay = app.openForm();
      // There are more flawless presses at the end than earlier ones that may still be in doubt.
      for (const { isBlind, reading, endsAfter, ...press } of [
        ...presses,
        ...Array<Press>(5).fill(flawless),
      ]) {
        await pass(press.hesitation);
        Object.assign(world, { isReadable: !isBlind, reading });
        const pressed = pay(wish, press);
        const sent = await during(endsAfter === null ? pressed : Promise.race([pressed, after(endsAfter)]));
        if (sent === 'over') {
          app.end();
          app = world.startApp();
        }
        await pass(press.daysAway ? MINUTE : press.pause);
        jest.setSystemTime(Date.now() + press.daysAway * DAY);
        if (sent !== 'over' && sent.state === 'done') break;
        if (sent === 'over' || sent.state === 'found' || press.isLeaving) {
          if (world.isReadable) world.held = world.list();
          // The resident waits for a payment that is being processed, unless the app is still finding out about one.
          while (!app.isInDoubt() && world.held.some(({ id }) => !id)) {
            await pass(5000);
            world.held = world.list();
          }
          if (isShown()) break;
          pay = app.openForm();
        }
      }
      world.isReadable = true;
      await pass(2 * MINUTE);
      expect(world.made.filter((payment) => payment.wish === wish)).toHaveLength(1);
      expect(world.isDenied).toBe(false);
      expect(app.isInDoubt()).toBe(false);
    }
    app.end();
  }
  const wishes = fc.array(fc.array(press, { maxLength: 4 }), { maxLength: 4 });
  await fc.assert(fc.asyncProperty(wishes, fc.constantFrom(0, 0, 30, -30), live), { numRuns: RUNS });
});

test.each([
  ['lost after', 200, [{ wish: 1 }]],
  ['lost after', 15_500, [{ wish: 1 }]],
  ['lost before', 200, []],
] as const)(
  'who was told that nobody knows learns what became of a payment %s it arrived, when looking takes %d ms',
  async (is, reading, found) => {
    const world = createWorld();
    world.reading = reading;
    const app = world.startApp();
    const pay = app.openForm();
    const sent = await during(pay(1, { is, lag: 45_000 }));
    expect(sent).toMatchObject({
      state: 'failed',
      error: new Error(
        'Network error\n\nIt may have gone through anyway. Please check before you try again.',
      ),
    });
    await pass(40_000);
    expect(app.told).toEqual([]);
    await pass(reading + 20_000);
    expect(app.told).toMatchObject([found]);
    expect(app.isInDoubt()).toBe(false);
  },
);

test('what came since the resident last looked is told in place of a payment, which a new form makes', async () => {
  const world = createWorld();
  const app = world.startApp();
  world.record({ id: undefined });
  world.held = [...world.made]; // the home screen shows that a payment is being processed
  expect(await during(app.openForm()(1))).toMatchObject({ state: 'done' });

  world.made.length = 0;
  world.held = [];
  world.record();
  const pay = app.openForm();
  jest.setSystemTime(Date.now() + 4 * DAY);
  world.record({ isAutomatic: true });
  expect(await during(pay(2))).toMatchObject({
    state: 'found',
    found: [{ id: '0' }, { id: '1' }],
    isOther: true,
  });
  expect(await during(app.openForm()(2))).toMatchObject({ state: 'done' });
});

test.each<[string, ServerItem, Sent<number>['state']]>([
  ['last month’s rent was paid', { outcome: 'paid', date: '2026-01-02T07:00:00Z' }, 'done'],
  ['this rent was paid, and processed at once,', { outcome: 'paid' }, 'found'],
  ['a card was declined', { outcome: 'failed' }, 'done'],
])('%s on another device, which the phone learns only after the press', async (_, payment, state) => {
  const world = createWorld();
  const app = world.startApp();
  const pay = app.openForm();
  world.record(payment);
  expect(await during(pay(1))).toMatchObject({ state });
});

test('a form that was opened while a payment was in doubt tells what became of it, in place of paying again', async () => {
  const world = createWorld();
  const app = world.startApp();
  await during(app.openForm()(1, { is: 'lost after', lag: 8000, listing: 10_000 }));
  await pass(9000);
  world.held = world.list(); // the home screen shows that the payment is being processed
  const pay = app.openForm();
  await pass(MINUTE);
  expect(app.told).toEqual([[{}]]);
  expect(await during(pay(1))).toMatchObject({ state: 'found', found: [{ wish: 1 }] });
});

test('a connection that soon comes back tells at once what became of a payment', async () => {
  const world = createWorld();
  const paying = world.startApp().openForm()(1, { is: 'lost after', lag: 0 });
  void after(300).then(() => (world.isReadable = false));
  void after(3000).then(() => (world.isReadable = true));
  expect(await during(paying)).toMatchObject({ state: 'found', found: [{ wish: 1 }] });
});

test.each([
  ['an autopay’s payment', { isAutomatic: true }],
  ['one of another amount, from another device', { amounts: [5] }],
])('%s isn’t taken for the one whose answer got lost', async (_, other) => {
  const world = createWorld();
  const app = world.startApp();
  await during(app.openForm()(1, { is: 'lost before', lag: 0 }));
  world.record(other);
  await pass(MINUTE);
  expect(app.told).toEqual([[]]);
});

test('an earlier payment that comes back into the list isn’t taken for the one whose answer got lost', async () => {
  const world = createWorld();
  world.record();
  jest.setSystemTime(Date.now() + 30 * DAY);
  for (let month = 0; month < 3; month++) world.record();
  world.held = world.list(); // the newest three
  const app = world.startApp();
  await during(app.openForm()(1, { is: 'lost before', lag: 0 }));
  world.made.pop();
  await pass(MINUTE);
  expect(app.told).toEqual([[]]);
});

test('who presses again while the app is finding out is told once', async () => {
  const world = createWorld();
  const app = world.startApp();
  await during(app.openForm()(1, { is: 'lost after', lag: 8000 }));
  await pass(2000); // the app looks before the press does
  world.held = [{}]; // the home screen shows that some payment is being processed
  expect(await during(app.openForm()(1))).toMatchObject({ state: 'found' });
  await pass(MINUTE);
  expect(app.told).toEqual([]);
});

test('two presses at once send one, and without a connection nothing leaves', async () => {
  const world = createWorld();
  const app = world.startApp();
  const pay = app.openForm();
  const sent = await during(Promise.all([pay(1), pay(1)]));
  expect(sent).toEqual([{ state: 'done', result: 1 }, { state: 'busy' }]);
  world.isConnected = false;
  const offline = world.startApp();
  expect(await during(offline.openForm()(2))).toEqual({
    state: 'failed',
    error: new Error('Network error'),
  });
  expect(offline.isInDoubt()).toBe(false);
  expect(world.made).toHaveLength(1);
});

test('for what costs nothing nobody waits, but what has arrived isn’t sent again', async () => {
  const world = createWorld();
  const app = world.startApp();
  world.record({ date: '2026-01-20' });
  world.isReadable = false;
  expect(await app.invite()).toMatchObject({ state: 'done' }); // an invitation is sent even if the list can't be read
  expect(await app.invite({ is: 'lost after', lag: 0 })).toMatchObject({
    error: { message: expect.stringMatching(/It may have gone through anyway\. Please check/) },
  });
  world.isReadable = true;
  expect(await app.invite()).toMatchObject({ state: 'found', found: [{ id: '1' }, { id: '2' }] });
  const start = Date.now();
  expect(await app.invite({ is: 'lost before', lag: 0 })).toEqual({ state: 'failed', error: noAnswer() });
  expect(await app.invite()).toMatchObject({ state: 'done' });
  expect(Date.now() - start).toBeLessThan(2000);
  expect(world.made).toHaveLength(4);
});
