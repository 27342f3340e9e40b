import type { Dispatch } from 'redux';
import { useDispatch, useSelector } from 'react-redux';
import type { AppAction } from '../rootReducer';
import type { RootState } from '../state';

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<Dispatch<AppAction>>();
