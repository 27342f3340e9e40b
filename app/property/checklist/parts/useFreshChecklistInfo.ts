import { useFocusEffect } from '@react-navigation/native';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { mimoAction } from '../state/info/actions';
import { mimoSelector } from '../state/info/selectors';

/** Fetches the checklist info each time the screen gets the focus: the office may have changed it. */
export function useFreshChecklistInfo() {
  const dispatch = useAppDispatch();
  useFocusEffect(() => void dispatch(mimoAction.fetchChecklistInfo()));
  return useAppSelector(mimoSelector.getChecklistInfo);
}
