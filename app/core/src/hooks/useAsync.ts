import { useCallback, useEffect, useRef, useState } from 'react';

export type AsyncOptions<Data, Args extends unknown[] = []> = {
  /** Starts when the view is first shown, and again only through `reload`. */
  promiseFn?: () => Promise<Data>;
  /** Starts only through `run`, with the arguments given there. */
  deferFn?: (...args: Args) => Promise<Data>;
  onResolve?: (data: Data) => void;
  onReject?: (error: Error) => void;
  initialValue?: Data;
};

type AsyncState<Data> = {
  /** The last result. It is kept while a new run is under way. */
  data: Data | undefined;
  error: Error | undefined;
  isLoading: boolean;
  /** How many runs were started. */
  counter: number;
  startedAt?: Date;
  finishedAt?: Date;
};

const asError = (reason: unknown) => (reason instanceof Error ? reason : new Error(String(reason)));

/**
 * Runs a view's asynchronous work and tells its state. Each run uses the functions of the latest render. If runs
 * overlap, only the last one counts. After the view is removed, none does.
 */
export function useAsync<Data, Args extends unknown[] = []>(options: AsyncOptions<Data, Args>) {
  const [state, setState] = useState<AsyncState<Data>>({
    data: options.initialValue,
    error: undefined,
    isLoading: !!options.promiseFn,
    counter: 0,
  });
  const latest = useRef(options);
  const lastRun = useRef(0);
  const lastArgs = useRef<Args>(undefined);
  useEffect(() => {
    latest.current = options;
  });

  const change = useCallback(
    (next: Partial<AsyncState<Data>>) => setState((current) => ({ ...current, ...next })),
    [],
  );

  const start = useCallback(
    async (args?: Args) => {
      const { promiseFn, deferFn } = latest.current;
      const work = args ? deferFn && (() => deferFn(...args)) : promiseFn;
      if (!work) return;
      lastArgs.current = args;
      const run = ++lastRun.current;
      setState((current) => ({
        ...current,
        isLoading: true,
        counter: current.counter + 1,
        startedAt: new Date(),
      }));
      const finish = (outcome: Partial<AsyncState<Data>>) =>
        change({ ...outcome, isLoading: false, finishedAt: new Date() });

      let data: Data;
      try {
        data = await work();
      } catch (reason) {
        if (run !== lastRun.current) return;
        const error = asError(reason);
        finish({ error });
        latest.current.onReject?.(error);
        return;
      }
      if (run !== lastRun.current) return;
      finish({ data, error: undefined });
      latest.current.onResolve?.(data);
    },
    [change],
  );

  const abandon = useCallback(() => void lastRun.current++, []);
  const cancel = useCallback(() => {
    abandon();
    change({ isLoading: false });
  }, [abandon, change]);
  const run = useCallback((...args: Args) => start(args), [start]);
  const reload = useCallback(() => start(lastArgs.current), [start]);
  const setData = useCallback((data: Data | undefined) => change({ data }), [change]);
  const setError = useCallback((error: Error | undefined) => change({ error }), [change]);

  useEffect(() => {
    void start();
    return abandon;
  }, [start, abandon]);

  return {
    ...state,
    initialValue: options.initialValue,
    hasRunMoreThanOnce: state.counter > 1,
    run,
    reload,
    cancel,
    setData,
    setError,
  };
}
