import { useCallback } from 'react';
import { useFocusEffect } from '@react-navigation/native';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { mimoAction } from '../state/info/actions';
import { mimoSelector } from '../state/info/selectors';

/** Asks for the state of the move-in checklist each time the resident comes to the screen. */
export function useFreshChecklistInfo() {
  const dispatch = useAppDispatch();
  const hasChecklist = useAppSelector(mimoSelector.getChecklistAccess) !== undefined;
  useFocusEffect(
    useCallback(() => {
      if (hasChecklist) dispatch(mimoAction.fetchChecklistInfo());
    }, [dispatch, hasChecklist]),
  );
  return useAppSelector(mimoSelector.getChecklistInfo);
}
