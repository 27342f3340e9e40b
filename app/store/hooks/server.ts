import { use, useCallback, useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { NavigationContext, useFocusEffect } from '@react-navigation/native';
import type { Id } from '@core/api/types';
import { useAsync } from '@core/hooks/useAsync';
import { useFetch } from '@core/hooks/useFetch';
import { watchState } from '@core/store/watchState';
import { quietly } from '../effects';
import { messageAction, type MessageConfig } from '../message/actions';
import type { AppAction, RootState } from '../state';
import { useAppDispatch, useAppSelector, useAppStore } from '.';

// How a screen reads its data and runs the work of a press. Changes, and several requests in a row, belong in a worker:
// it continues when the resident leaves the screen, and ends when they sign out.

/**
 * Calls `readAgain` when data may be out of date: after a long absence, a tapped notification or a link. With
 * `hasFailed`, also after a short absence. A covered view waits until it is shown. `readAgain` should hide failures,
 * since the resident didn't ask for it.
 */
export function useNews(readAgain: () => void, hasFailed = false): void {
  const store = useAppStore();
  const screen = use(NavigationContext); // undefined outside of the screens
  const seen = useRef(store.getState().appstate);
  const look = useEffectEvent(() => {
    if (screen?.isFocused() === false) return;
    const now = store.getState().appstate;
    const isOld = now.news !== seen.current.news || (hasFailed && now.returns !== seen.current.returns);
    seen.current = now;
    if (isOld) readAgain();
  });
  useEffect(() => {
    const ends = [
      watchState(store, ({ appstate }) => appstate.news + appstate.returns, look),
      screen?.addListener('focus', look),
    ];
    return () => ends.forEach((end) => end?.());
  }, [store, screen]);
}

/**
 * For data that other screens change: reads it whenever this screen is shown, and when it may be out of date.
 * `useVisits((ask) => ask(mimoAction.fetchChecklistInfo()))`
 */
export function useVisits(read: (ask: (action: AppAction) => void) => void): void {
  const dispatch = useAppDispatch();
  useFocusEffect(() => void read(dispatch));
  useNews(() => read((action) => dispatch(quietly(action))));
}

/** Returns the message that the resident sees after a failure. */
type Explain = (error: Error) => string;

function useExplain(explain: Explain | undefined, config?: Partial<MessageConfig>) {
  const dispatch = useAppDispatch();
  return (error: Error) => void (explain && dispatch(messageAction.showMessage(explain(error), config)));
}

/** Data from a server, read by a screen or kept in the store. `WhenLoaded` renders them. */
export type ServerData<Data> = {
  /** `undefined` until they were read. An empty list means that the server has none. */
  data?: Data;
  /** The last reading has failed. Older data may still be there. */
  hasFailed: boolean;
  refetch: () => void;
};

/** For a press that needs the data: tries again if they couldn't be read. */
export function readAgain({ data, hasFailed, refetch }: ServerData<unknown>) {
  if (data === undefined && hasFailed) refetch();
}

/**
 * Loads when the view is first shown:
 * `useServerData(() => api.getSinglePackage(id), appMessages.failedToFetchSinglePackage)`.
 * Loads again whenever `reason` changes to another value than `undefined`.
 */
export function useServerData<Data>(ask: () => Promise<Data>, explain?: Explain, reason?: string | number) {
  const tell = useExplain(explain);
  const isQuiet = useRef(false);
  const { refetch: read, ...answer } = useFetch({
    promiseFn: ask,
    onReject: (error) => isQuiet.current || tell(error),
  });
  const refetch = useCallback(() => {
    isQuiet.current = false;
    return read();
  }, [read]);
  useNews(() => {
    isQuiet.current = true;
    void read();
  }, !!answer.error);
  const lastReason = useRef(reason);
  useEffect(() => {
    if (lastReason.current === reason) return;
    lastReason.current = reason;
    if (reason !== undefined) void refetch();
  }, [reason, refetch]);
  const hasFailed = !answer.isLoading && (!!answer.error || answer.data === undefined);
  return { ...answer, hasFailed, refetch };
}

type Visit = { isFocused?: boolean; id?: Id | null };

export type StoreData<Data> = {
  /** Returns `undefined` until the data were read. */
  get: (state: RootState) => Data | undefined;
  hasFailed: (state: RootState) => boolean;
  fetch: () => AppAction;
  /** Set it if old data would mislead: they are then hidden while new ones are fetched. */
  isFetching?: (state: RootState) => boolean;
};

const never = () => false;

/** Returns data that workers keep in the store, in the form of `useServerData`. Doesn't fetch them by itself. */
export function useStoreData<Data>(source: StoreData<Data>): ServerData<Data> {
  const { get, hasFailed, fetch, isFetching = never } = source;
  const dispatch = useAppDispatch();
  return {
    data: useAppSelector((state) => (isFetching(state) ? undefined : get(state))),
    hasFailed: useAppSelector(hasFailed),
    refetch: () => dispatch(fetch()),
  };
}

/** `useStoreData` that fetches at each visit: when the view appears, its tab is selected, or it shows another `id`. */
export function useFreshStoreData<Data>(source: StoreData<Data>, { isFocused = true, id }: Visit = {}) {
  const answer = useStoreData(source);
  const refetch = useEffectEvent(answer.refetch);
  const dispatch = useAppDispatch();
  useNews(() => void (isFocused && dispatch(quietly(source.fetch()))), answer.hasFailed);
  // A layout effect runs before the first paint, which would otherwise show old data or a failure from the last visit.
  useLayoutEffect(() => {
    if (isFocused) refetch();
  }, [isFocused, id]);
  return answer;
}

type ActionOptions<Data> = {
  explain?: Explain;
  onDone?: (data: Data) => void;
};

/**
 * Runs a worker for a press and tells whether it is under way:
 * `const [send, isSending] = useServerAction((draft) => run(submitWorkOrder, draft), { onDone: close })`.
 * A second press does nothing meanwhile. Workers explain their failures themselves; `explain` is for what only reads.
 */
export function useServerAction<Args extends unknown[], Data>(
  ask: (...args: Args) => Promise<Data>,
  { explain, onDone }: ActionOptions<Data> = {},
) {
  const isBusy = useRef(false);
  const { run, isLoading } = useAsync<Data, Args>({
    async deferFn(...args) {
      try {
        return await ask(...args);
      } finally {
        isBusy.current = false;
      }
    },
    onResolve: onDone,
    onReject: useExplain(explain, { isAnswer: true }),
  });
  const press = useCallback(
    (...args: Args) => {
      if (isBusy.current) return;
      isBusy.current = true;
      void run(...args);
    },
    [run],
  );
  return [press, isLoading] as const;
}
