import type { Dispatch } from 'redux';
import { useDispatch, useSelector, useStore } from 'react-redux';
import type { AppStore } from '../configureStore';
import type { AppAction } from '../rootReducer';
import type { RootState } from '../state';

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<Dispatch<AppAction>>();
/** For what happens outside of drawing. What is drawn comes from `useAppSelector`. */
export const useAppStore = useStore.withTypes<AppStore>();
