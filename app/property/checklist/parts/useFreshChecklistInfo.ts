import { useAppSelector } from '@/store/hooks';
import { useVisits } from '@/store/hooks/server';
import { mimoAction } from '../state/info/actions';
import { mimoSelector } from '../state/info/selectors';

/** Fetches the checklist info each time the screen gets the focus: the property manager may have changed it. */
export function useFreshChecklistInfo() {
  useVisits((ask) => ask(mimoAction.fetchChecklistInfo()));
  return useAppSelector(mimoSelector.getChecklistInfo);
}
