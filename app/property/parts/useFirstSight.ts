import { useState } from 'react';
import { useIsFocused } from '@react-navigation/native';

/**
 * Gives what was known when the screen came into sight. What is learned there waits for the next visit: nothing moves under
 * a finger.
 */
export function useFirstSight<Known>(latest: Known): Known {
  const isInSight = useIsFocused();
  const [known, setKnown] = useState(latest);
  if (!isInSight && !Object.is(known, latest)) setKnown(latest);
  return known;
}
