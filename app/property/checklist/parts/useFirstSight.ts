import { useState } from 'react';
import { useIsFocused } from '@react-navigation/native';

/**
 * Returns the value that was known when the screen came into view. Newer ones are used from the next visit on, so that
 * nothing moves while the resident is about to press something.
 */
export function useFirstSight<Known>(latest: Known): Known {
  const isInSight = useIsFocused();
  const [known, setKnown] = useState(latest);
  if (!isInSight && !Object.is(known, latest)) setKnown(latest);
  return known;
}
