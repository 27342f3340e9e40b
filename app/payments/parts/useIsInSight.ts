import { createContext, use } from 'react';
import { useIsFocused } from '@react-navigation/native';

/** Of the pages of a wizard, one is shown. */
export const IsPageShown = createContext(true);

/** Whether the screen or page that asks is the one in sight: the others open nothing by themselves. */
export function useIsInSight() {
  const isFocused = useIsFocused();
  return use(IsPageShown) && isFocused;
}
