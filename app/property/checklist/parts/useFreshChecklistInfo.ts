import { useEffect } from 'react';
import { useIsFocused } from '@react-navigation/native';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { mimoAction } from '../state/info/actions';
import { mimoSelector } from '../state/info/selectors';

/** Asks for the state of the move-in checklist each time the resident comes to the screen. */
export function useFreshChecklistInfo() {
  const dispatch = useAppDispatch();
  const isShown = useIsFocused();
  const hasChecklist = useAppSelector(mimoSelector.getChecklistAccess) !== undefined;
  useEffect(() => {
    if (isShown && hasChecklist) dispatch(mimoAction.fetchChecklistInfo());
  }, [dispatch, isShown, hasChecklist]);
  return useAppSelector(mimoSelector.getChecklistInfo);
}
