import { useState } from 'react';
import { useIsFocused } from '@react-navigation/native';

/** Returns what was known when the screen came into view. Changes count from the next visit on. */
export function useFirstSight(latest: boolean): boolean {
  const isInSight = useIsFocused();
  const [known, setKnown] = useState(latest);
  if (!isInSight && known !== latest) setKnown(latest);
  return known;
}
