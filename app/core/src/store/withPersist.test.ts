import { AppState } from 'react-native';
import { createStore, type Reducer } from 'redux';
import { persistStore } from 'redux-persist';
import { notStored } from '../services/signals';
import { withPersist } from './withPersist';

type State = { words: string };
type Write = { type: 'WRITE'; words: string };

const reducer: Reducer<State, Write> = (state = { words: '' }, action) =>
  action.type === 'WRITE' ? { words: action.words } : state;

const told = jest.fn();
notStored.listen(told);

beforeEach(() => {
  jest.useFakeTimers();
  told.mockClear();
});
afterEach(() => jest.useRealTimers());

async function startFull() {
  const phone = { isFull: false, stored: '' };
  const storage = {
    getItem: async () => null,
    removeItem: async () => undefined,
    async setItem(_: string, value: string) {
      if (phone.isFull) throw new Error('The disk is full');
      phone.stored = value;
    },
  };
  const store = createStore(withPersist<State>({ key: 'words', storage, keep: ['words'] })(reducer));
  persistStore(store);
  await jest.advanceTimersByTimeAsync(1000);
  phone.isFull = true;
  return { phone, write: (words: string) => store.dispatch({ type: 'WRITE', words }) };
}

test('a phone that was busy for a moment stores it later, and nobody is told', async () => {
  const { phone, write } = await startFull();
  write('Hello');
  await jest.advanceTimersByTimeAsync(1000);
  phone.isFull = false;
  await jest.advanceTimersByTimeAsync(60_000);
  expect(phone.stored).toContain('Hello');
  expect(told).not.toHaveBeenCalled();
});

test('a full phone is told, and stores only the latest once there is room', async () => {
  const { phone, write } = await startFull();
  write('Hello');
  await jest.advanceTimersByTimeAsync(1000);
  write('Hello Ada');
  await jest.advanceTimersByTimeAsync(60_000);
  expect(told).toHaveBeenCalled();
  phone.isFull = false;
  await jest.advanceTimersByTimeAsync(60_000);
  expect(phone.stored).toContain('Hello Ada');
});

test.each([
  ['is read once it is unlocked, although not at once', 1, 'Hello'],
  ['starts empty if its file is broken', Infinity, ''],
])('a phone that could not be read all night %s', async (_, failuresInSight, words) => {
  let failures = 0;
  const storage = {
    async getItem() {
      if (AppState.currentState === 'background' || failures++ < failuresInSight)
        throw new Error('unable to open database file');
      return JSON.stringify({ words: '"Hello"' });
    },
    removeItem: async () => undefined,
    setItem: async () => undefined,
  };
  AppState.currentState = 'background';
  const store = createStore(withPersist<State>({ key: 'words', storage, keep: ['words'] })(reducer));
  const persistor = persistStore(store);
  await jest.advanceTimersByTimeAsync(3600_000);
  expect(persistor.getState().bootstrapped).toBe(false);
  AppState.currentState = 'active';
  await jest.advanceTimersByTimeAsync(60_000);
  expect(persistor.getState().bootstrapped).toBe(true);
  expect(store.getState().words).toBe(words);
});
