import { createContext, use } from 'react';
import { useIsFocused } from '@react-navigation/native';

/** Whether this page of a wizard is the one that is shown. */
export const IsPageShown = createContext(true);

/** Whether the calling screen or wizard page is visible. Hidden ones must not open anything by themselves. */
export function useIsInSight() {
  const isFocused = useIsFocused();
  return use(IsPageShown) && isFocused;
}
