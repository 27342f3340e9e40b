import { buffers, type SagaIterator, type TakeableChannel, type Task } from 'redux-saga';
import {
  actionChannel,
  all as allOf,
  call,
  cancel,
  getContext,
  join,
  race as raceOf,
  select as selectOf,
  setContext,
  spawn,
  take,
} from 'typed-redux-saga';
import type { AppAction, RootState } from './state';

// Everything that workers are written with: `const unitId = yield* select(authSelector.getUnitId)`. The `take…`
// functions below make watchers for a group's `defaultWatchers`. Workers that they start are cancelled at the sign-out,
// so that no late answer reaches the next resident.
export { actionChannel, call, cancel, cancelled, delay, fork, join, put, take } from 'typed-redux-saga';

type ResultOf<Work> = Work extends Iterator<unknown, infer Result> ? Result : never;
type Works = Record<string, Iterator<unknown>> | Iterator<unknown>[];

// The library's functions with better types: with its own, `call` can't infer the result of a routine that uses them.
export const all = allOf as <W extends Works>(
  works: W,
) => SagaIterator<{ [Name in keyof W]: ResultOf<W[Name]> }>;
export const race = raceOf as <W extends Works>(
  works: W,
) => SagaIterator<{ [Name in keyof W]?: ResultOf<W[Name]> }>;
/** Takes selectors of the app's state. Those written in place need no types. */
export const select = selectOf as <Args extends unknown[], Result>(
  selector: (state: RootState, ...args: Args) => Result,
  ...args: Args
) => SagaIterator<Result>;

/** The action of a type: `function* signIn({ provider }: ActionOf<'LOGIN_SOCIAL'>)`. */
export type ActionOf<Type extends AppAction['type']> = Extract<AppAction, { type: Type }>;

/** Steps that one worker passes to another, which runs them with `call`. */
export type Routine<Result> = () => SagaIterator<Result>;

/** Waits for actions for as long as the app lives. */
export type Watcher = () => Generator;
/** `workers` are the routines that other groups may call. */
export type WorkerGroup = {
  defaultWatchers: readonly Watcher[];
  workers?: Readonly<Record<string, (...args: never[]) => Generator>>;
};

/** Starts the group's watchers unless they run already. The failure of one doesn't affect the others. */
export function* startWatchers({ defaultWatchers }: WorkerGroup) {
  const started = yield* getContext<Set<Watcher>>('startedWatchers');
  for (const watcher of defaultWatchers) {
    if (started.has(watcher)) continue;
    started.add(watcher);
    yield* spawn(watcher);
  }
}

/**
 * For an action that the resident didn't ask for: its workers don't report failures, since the data on the screen
 * stays.
 */
export const quietly = <A extends AppAction>(action: A): A => ({ ...action, isQuiet: true });

/** Whether the worker was started by an action from `quietly`. */
export const isQuiet = () => getContext<boolean | undefined>('isQuiet');

type Types<A extends AppAction> = A['type'] | A['type'][];
type Worker<A extends AppAction> = (action: A) => Generator;
type Options = {
  /** The sign-out doesn't cancel the worker. Switching accounts needs this, because it signs out of the first one. */
  outlivesSignOut?: boolean;
};

function* work<A extends AppAction>(worker: Worker<A>, action: A, { outlivesSignOut }: Options) {
  if ('isQuiet' in action) yield* setContext({ isQuiet: true }); // also for the workers that it starts
  if (outlivesSignOut) yield* call(worker, action);
  else yield* race([call(worker, action), take('DEAUTH')]);
}

/** A worker with its arguments and result. */
export type Work<Args extends unknown[], Result> = (...args: Args) => Generator<unknown, Result>;

/** Runs the worker until the resident signs out, which cancels it. Then there is no result. */
export function* untilSignOut<Args extends unknown[], Result>(work: Work<Args, Result>, ...args: Args) {
  const { result } = yield* race({ result: call(work, ...args), end: take('DEAUTH') });
  return result;
}

/** Waits until the state that outlives the app is written to the phone's storage. */
export function* storeNow() {
  yield* call(yield* getContext<() => Promise<unknown>>('storeNow'));
}

/** Starts a worker from a screen. Resolves to its result, or to undefined if the resident signs out first. */
export type RunWorker = <Args extends unknown[], Result>(
  work: Work<Args, Result>,
  ...args: Args
) => Promise<Result | undefined>;

/**
 * Starts a worker that nobody waits for and whose failure can be ignored. The sign-out cancels it like every worker.
 */
export function* inBackground<Args extends unknown[], Result>(work: Work<Args, Result>, ...args: Args) {
  return yield* spawn(untilSignOut<Args, Result>, work, ...args);
}

/** Starts a worker for every action; they run in parallel. */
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

/** An action cancels the running worker of an earlier one with the same key. Different keys run in parallel. */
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

/** An action cancels the running worker of the one before. */
export function takeLatest<A extends AppAction>(
  types: Types<A>,
  worker: Worker<A>,
  options?: Options,
): Watcher {
  return takeLatestBy(types, () => 'latest', worker, options);
}

/** Runs one worker after another, in the order of their actions. The sign-out drops those still waiting. */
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
      // already reported; go on with the next action
    }
  }
}

/** Ignores actions that arrive while a worker is running. */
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
