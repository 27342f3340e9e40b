import * as fc from 'fast-check';
import { applyMiddleware, combineReducers, createStore, type Reducer } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { ApiError } from '@core/api';
import { appstateAction } from '../appstate/actions';
import { appstateReducer } from '../appstate/reducer';
import { authAction } from '../authorization/actions';
import { editsReducer } from '../edits/reducer';
import { call, untilSignOut, type Work } from '../effects';
import { networkAction } from '../network/actions';
import { networkReducer } from '../network/reducer';
import type { AppAction, RootState } from '../state';
import type { SentText } from './actions';
import { textsReducer } from './reducer';
import { textsSelector } from './selectors';
import { type Delivery, goOnSending, sendText } from './sendText';

const field = 'conversation office';
const reducer = combineReducers({
  texts: textsReducer,
  edits: editsReducer,
  network: networkReducer,
  appstate: appstateReducer,
}) as unknown as Reducer<RootState, AppAction>;

/** What happens to a request: after how many seconds its text arrives, and the error if it fails. */
type Outcome = { delay?: number; isLost?: boolean; answer?: Error; endsApp?: boolean };
const faults = {
  refused: { isLost: true, answer: new ApiError('No', { statusCode: 400 }) },
  'broken before': { isLost: true, answer: new ApiError('Oops', { statusCode: 500 }) },
  'broken after': { answer: new ApiError('Oops', { statusCode: 500 }) },
  'lost before': { isLost: true, answer: new ApiError('Network error') },
  'lost after': { answer: new ApiError('Network error') },
  'lost while at work': { delay: 49, answer: new ApiError('Network error') },
  'never left': { isLost: true, answer: new Error('Not connected') },
  slow: { delay: 49 },
  'end of the app': { endsApp: true },
} satisfies Record<string, Outcome>;
type Fault = keyof typeof faults;

const wait = (seconds: number) => jest.advanceTimersByTimeAsync(1000 * seconds);

/**
 * A phone whose app can end at any moment, and an office that reads what arrives. `next`: the faults of its requests.
 */
function createPhone(readingTime = 0) {
  const arrived: string[] = [];
  const refused = new Set<string>();
  const next: Fault[] = [];
  let stored: RootState['texts'] | undefined;

  async function receive(words: string) {
    const fault = next.shift();
    const { delay = 0, isLost, answer, endsApp }: Outcome = fault ? faults[fault] : {};
    if (answer instanceof ApiError && answer.statusCode) refused.add(words);
    if (delay > 0) setTimeout(() => arrived.push(words), 1000 * delay);
    else if (!isLost) arrived.push(words);
    if (endsApp) restart();
    if (answer) throw answer;
    await new Promise((done) => setTimeout(done, 1000 * delay));
  }
  async function read(words: string) {
    const isThere = arrived.includes(words);
    await new Promise((done) => setTimeout(done, 1000 * readingTime));
    return isThere;
  }
  const deliver = (words: string): Delivery => ({
    ask: () => call(receive, words),
    verify: () => call(read, words),
  });

  function startApp() {
    const storeNow = async () => void (app.store === store && (stored = store.getState().texts));
    const sagas = createSagaMiddleware({ context: { storeNow } });
    const store = createStore(reducer, { texts: stored } as RootState, applyMiddleware(sagas));
    store.subscribe(() => setTimeout(storeNow, 10)); // stores a moment after each change
    store.dispatch(authAction.resumeAuth('Ada'));
    return {
      store,
      run: (work: Work<[SentText, Delivery], void>, text: SentText) =>
        sagas.run(untilSignOut<[SentText, Delivery], void>, work, text, deliver(text.words)),
    };
  }
  let app = startApp();

  function restart() {
    const { store } = app;
    app = startApp();
    store.dispatch(authAction.deauth()); // ends the old app's workers; it doesn't store anything any more
    const waiting = textsSelector.getSent(app.store.getState());
    for (const text of [...waiting, ...waiting]) app.run(goOnSending, text); // workers can be started twice
  }
  return {
    arrived,
    refused,
    next,
    restart,
    write: (words: string) =>
      app.run(sendText, { id: words, field, words, change: appstateAction.onFirstRun() }),
    connect(isConnected: boolean) {
      app.store.dispatch(networkAction.networkStateChange(isConnected));
      if (isConnected) app.store.dispatch(networkAction.onInternetReconnected());
    },
    isHeldUp: () => textsSelector.isHeldUp(app.store.getState(), field),
    countWaiting: () => textsSelector.getSent(app.store.getState()).length,
    getField: () => textsSelector.getDraft(app.store.getState(), field).words.split('\n').filter(Boolean),
  };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const step = fc.record({
  event: fc.constantFrom('write', 'write', 'connect', 'disconnect', 'restart'),
  fault: fc.option(fc.constantFrom(...(Object.keys(faults) as Fault[]))),
  pause: fc.constantFrom(0.1, 5, 30, 60),
});

test('whatever gets lost, what was written arrives once and in order, or was refused and is back in its field', async () => {
  const life = fc.asyncProperty(
    fc.constantFrom(0, 10),
    fc.array(step, { minLength: 1 }),
    async (reading, steps) => {
      const phone = createPhone(reading);
      const written: string[] = [];
      for (const { event, fault, pause } of steps) {
        if (fault) phone.next.push(fault);
        if (event === 'write') {
          written.push(`Text ${written.length}`);
          phone.write(written.at(-1) ?? '');
        } else if (event === 'restart') phone.restart();
        else phone.connect(event === 'connect');
        await wait(pause);
      }
      phone.next.length = 0;
      phone.connect(true);
      await wait(600);
      const returned = phone.getField();
      expect(phone.countWaiting()).toBe(0);
      expect(phone.arrived).toEqual(written.filter((words) => !returned.includes(words)));
      for (const words of returned) expect(phone.refused).toContain(words);
    },
  );
  await fc.assert(life, { numRuns: 1000 });
});

test('without a connection a text waits and says so, and goes out as soon as the phone is connected again', async () => {
  const phone = createPhone();
  phone.connect(false);
  phone.write('My heating is off');
  await wait(3600);
  expect([phone.isHeldUp(), phone.arrived]).toEqual([true, []]);
  phone.next.push('never left'); // the chat connects a moment later than the phone
  phone.connect(true);
  await wait(2);
  expect([phone.countWaiting(), phone.arrived]).toEqual([0, ['My heating is off']]);
});
