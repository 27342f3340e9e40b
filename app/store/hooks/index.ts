import type { Dispatch, Store } from 'redux';
import { useDispatch, useSelector, useStore } from 'react-redux';
import type { RunWorker } from '../effects';
import type { AppAction, RootState } from '../state';

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<Dispatch<AppAction>>();
/** `run` starts a worker for a screen that waits for its result. */
export type AppStore = Store<RootState, AppAction> & { run: RunWorker };

/** For event handlers and effects. To render something from the state, use `useAppSelector`. */
export const useAppStore = useStore.withTypes<AppStore>();
