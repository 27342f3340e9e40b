import * as fc from 'fast-check';
import { applyMiddleware, createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { ApiError } from '@core/api';
import { call } from '../effects';
import type { RootState } from '../state';
import type { UnansweredAction } from './actions';
import { unansweredReducer } from './reducer';
import { type Kept, type Sent, sendOnce } from './sendOnce';

const DAY = 24 * 60 * 60 * 1000;
const noAnswer = () => new ApiError('Network error');
/** In the service's own time zone, without a time. */
const getDay = (time: number) => new Date(time - 8 * 60 * 60 * 1000).toISOString().slice(0, 10);

/** A service that takes payments, and a phone that pays there and can end its app at any moment. */
function createWorld() {
  let now = Date.parse('2026-02-01T07:00:00Z');
  jest.spyOn(Date, 'now').mockImplementation(() => now);
  const made: (Kept & { wish: number })[] = [];
  let stored: RootState['unanswered'] = { owner: 'Ada', person: ['Ada'], of: {} };
  /** The payments that the app shows: those it has read, and those it was told of. */
  const shown = new Map<string, Kept>();
  const show = (payments: readonly Kept[]) => payments.forEach((one) => shown.set(one.id, one));

  /** `faults` tells what happens to one request after the other; 'end' ends the app while it waits. */
  function press(wish: number, known: readonly Kept[] | undefined, faults: string[]) {
    const context = { storeNow: async () => (stored = store.getState().unanswered) };
    const sagas = createSagaMiddleware({ context });
    const store = createStore(
      (state: Pick<RootState, 'unanswered'> = { unanswered: stored }, action: UnansweredAction) => ({
        unanswered: unansweredReducer(state.unanswered, action),
      }),
      applyMiddleware(sagas),
    );
    return new Promise<Sent<string> | 'ended'>((resolve) => {
      const end = () => {
        task.cancel();
        resolve('ended');
        return new Promise<never>(() => undefined);
      };
      async function read() {
        await Promise.resolve();
        const fault = faults.shift();
        if (fault === 'end') return end();
        if (fault) throw noAnswer();
        const page = made.slice(-3);
        show(page);
        return page;
      }
      async function send() {
        await Promise.resolve();
        const fault = faults.shift();
        if (fault === 'refused') throw new ApiError('No', { statusCode: 400 });
        if (fault === 'lost before') throw noAnswer();
        const id = `${made.length}`;
        made.push({ id, date: getDay(now), wish });
        if (fault === 'end') return end();
        if (fault) throw noAnswer();
        return id;
      }
      const options = { known, read: () => call(read), send: () => call(send) };
      const task = sagas.run(sendOnce<string>, 'payment', options);
      void task.toPromise().then((sent) => {
        if (sent?.state === 'done') show(made.filter(({ id }) => id === sent.result));
        if (sent) resolve(sent);
      });
    });
  }
  return { made, press, show, shown, wait: (ms: number) => (now += ms) };
}

const fault = fc.constantFrom('', '', 'end', 'refused', 'lost before', 'lost after');
const wish = fc.record({
  /** Whether the home could read the payments before the resident opened the form. */
  isHomeCurrent: fc.boolean(),
  presses: fc.array(fc.array(fault, { maxLength: 4 }), { minLength: 1, maxLength: 4 }),
  pause: fc.constantFrom(0, 60_000, 31 * DAY),
});

test('whatever gets lost on the way, nothing is sent twice, and nothing is taken for an earlier one', async () => {
  const life = fc.asyncProperty(fc.array(wish, { minLength: 1, maxLength: 6 }), async (wishes) => {
    const { made, press, show, shown, wait } = createWorld();
    const seen = new Set<string>(); // payments that the resident knows of
    const openForm = (isHomeCurrent: boolean) => {
      if (isHomeCurrent) show(made);
      for (const id of shown.keys()) seen.add(id);
      return [...shown.values()];
    };

    for (const [number, { isHomeCurrent, presses, pause }] of wishes.entries()) {
      wait(pause);
      let known = openForm(isHomeCurrent);
      for (const faults of presses) {
        const unseen = made.filter(({ id }) => !seen.has(id));
        const before = made.length;
        const sent = await press(number, known, [...faults]);
        // While a payment is there that the resident doesn't know of, none is added to it.
        if (unseen.length > 0) expect(made).toHaveLength(before);
        if (sent === 'ended') {
          known = openForm(isHomeCurrent); // the app starts again
          if (made.some((one) => one.wish === number && seen.has(one.id))) break;
          continue;
        }
        if (sent.state === 'done') {
          expect(made.at(-1)).toMatchObject({ id: sent.result, wish: number });
          seen.add(sent.result);
          break;
        }
        if (sent.state !== 'found') continue;
        for (const { id } of sent.found) {
          expect(seen.has(id)).toBe(false);
          seen.add(id);
        }
        break;
      }
    }
  });
  await fc.assert(life, { numRuns: 500 });
});

test('two presses at once send one', async () => {
  const { made, press } = createWorld();
  const [first, second] = await Promise.all([press(1, [], []), press(1, [], [])]);
  expect([first, second]).toEqual([{ state: 'done', result: '0' }, { state: 'busy' }]);
  expect(made).toHaveLength(1);
});

test('without a doubt from before, one who can’t read what is there isn’t kept from sending', async () => {
  const { made, press } = createWorld();
  expect(await press(1, undefined, ['unread'])).toEqual({ state: 'done', result: '0' });
  expect(await press(2, undefined, ['', 'lost before'])).toMatchObject({ mayHaveArrived: false });
  expect(await press(2, undefined, ['', 'lost before', 'unread'])).toMatchObject({ mayHaveArrived: true });
  expect(await press(2, undefined, ['unread'])).toMatchObject({ state: 'failed', mayHaveArrived: true });
  expect(made).toHaveLength(1);
});

afterEach(() => jest.restoreAllMocks());
