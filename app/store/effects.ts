import { buffers, type SagaIterator, type TakeableChannel, type Task } from 'redux-saga';
import {
  actionChannel,
  all as allOf,
  call,
  cancel,
  getContext,
  join,
  race as raceOf,
  spawn,
  take,
} from 'typed-redux-saga';
import type { AppAction } from './state';

// Everything that workers are written with: `const unitId = yield* select(authSelector.getUnitId)`.
// The four `take…` below are watchers for a group's `defaultWatchers`. A worker that they started ends when its
// resident signs out, wherever it waits, so that no late answer reaches the next resident.
export {
  actionChannel,
  call,
  cancel,
  cancelled,
  delay,
  fork,
  join,
  put,
  select,
  take,
} from 'typed-redux-saga';

type ResultOf<Work> = Work extends Iterator<unknown, infer Result> ? Result : never;
type Works = Record<string, Iterator<unknown>> | Iterator<unknown>[];

// As the library has them. Its own types of these two don't let `call` see what a routine gives in which they stand.
export const all = allOf as <W extends Works>(
  works: W,
) => SagaIterator<{ [Name in keyof W]: ResultOf<W[Name]> }>;
export const race = raceOf as <W extends Works>(
  works: W,
) => SagaIterator<{ [Name in keyof W]?: ResultOf<W[Name]> }>;

/** The action of a type: `function* signIn({ provider }: ActionOf<'LOGIN_SOCIAL'>)`. */
export type ActionOf<Type extends AppAction['type']> = Extract<AppAction, { type: Type }>;

/** Steps that one worker hands to another, which enters them by `call`. */
export type Routine<Result> = () => SagaIterator<Result>;

/** Waits for actions for as long as the app lives. */
export type Watcher = () => Generator;
/** `workers` are the routines that other groups may call. */
export type WorkerGroup = {
  defaultWatchers: readonly Watcher[];
  workers?: Readonly<Record<string, (...args: never[]) => Generator>>;
};

/** Starts those of the group's watchers that aren't running yet. One that fails leaves the others alone. */
export function* startWatchers({ defaultWatchers }: WorkerGroup) {
  const started = yield* getContext<Set<Watcher>>('startedWatchers');
  for (const watcher of defaultWatchers) {
    if (started.has(watcher)) continue;
    started.add(watcher);
    yield* spawn(watcher);
  }
}

type Types<A extends AppAction> = A['type'] | A['type'][];
type Worker<A extends AppAction> = (action: A) => Generator;
type Options = {
  /** For the workers of sign-in: switching to another account signs the first one out on the way. */
  outlivesSignOut?: boolean;
};

function* work<A extends AppAction>(worker: Worker<A>, action: A, { outlivesSignOut }: Options) {
  if (outlivesSignOut) yield* call(worker, action);
  else yield* race([call(worker, action), take('DEAUTH')]);
}

/** What a worker does, and what comes of it. */
export type Work<Args extends unknown[], Result> = (...args: Args) => Generator<unknown, Result>;

/** Does the work for as long as its resident is signed in. Cut short, it gives nothing. */
export function* untilSignOut<Args extends unknown[], Result>(work: Work<Args, Result>, ...args: Args) {
  const { result } = yield* race({ result: call(work, ...args), end: take('DEAUTH') });
  return result;
}

/** Waits until everything that is to outlive the app is written to the phone's storage. */
export function* storeNow() {
  yield* call(yield* getContext<() => Promise<unknown>>('storeNow'));
}

/** Starts a worker outside of the workers, and gives its result unless the resident signs out first. */
export type RunWorker = <Args extends unknown[], Result>(
  work: Work<Args, Result>,
  ...args: Args
) => Promise<Result | undefined>;

/** Starts work that nobody waits for and whose failure harms nobody. It ends with the resident, like every worker. */
export function* inBackground<Args extends unknown[]>(work: Work<Args, unknown>, ...args: Args) {
  yield* spawn(untilSignOut<Args, unknown>, work, ...args);
}

/** A worker for every action, side by side. */
export function takeEvery<A extends AppAction>(
  types: Types<A>,
  worker: Worker<A>,
  options: Options = {},
): Watcher {
  return function* watchEvery() {
    while (true) {
      const action: A = yield* take(types);
      yield* spawn(work<A>, worker, action, options);
    }
  };
}

/** A newer action ends the worker of an earlier one of the same key: edits of different things run side by side. */
export function takeLatestBy<A extends AppAction>(
  types: Types<A>,
  key: (action: A) => unknown,
  worker: Worker<A>,
  options: Options = {},
): Watcher {
  return function* watchLatest() {
    const running = new Map<unknown, Task>();
    while (true) {
      const action: A = yield* take(types);
      const earlier = running.get(key(action));
      if (earlier) yield* cancel(earlier);
      for (const [ended, task] of running) if (!task.isRunning()) running.delete(ended);
      running.set(key(action), yield* spawn(work<A>, worker, action, options));
    }
  };
}

/** A newer action ends the worker of the one before. */
export function takeLatest<A extends AppAction>(
  types: Types<A>,
  worker: Worker<A>,
  options?: Options,
): Watcher {
  return takeLatestBy(types, () => 'latest', worker, options);
}

/** One worker after the other, in the order of their actions. The sign-out drops those that still wait. */
export function takeInTurn<A extends AppAction>(types: Types<A>, worker: Worker<A>): Watcher {
  return function* watchInTurn() {
    while (true) {
      const waiting = yield* actionChannel<A>(types, buffers.expanding());
      yield* untilSignOut(workOff<A>, waiting, worker);
      waiting.close();
    }
  };
}

function* workOff<A extends AppAction>(waiting: TakeableChannel<A>, worker: Worker<A>) {
  while (true) {
    const task = yield* spawn(work<A>, worker, yield* take(waiting), {});
    try {
      yield* join(task);
    } catch {
      // it has been reported, and the next one has its turn
    }
  }
}

/** Actions that come while a worker runs are dropped. */
export function takeLeading<A extends AppAction>(
  types: Types<A>,
  worker: Worker<A>,
  options: Options = {},
): Watcher {
  return function* watchLeading() {
    let running: Task | undefined;
    while (true) {
      const action: A = yield* take(types);
      if (!running?.isRunning()) running = yield* spawn(work<A>, worker, action, options);
    }
  };
}
