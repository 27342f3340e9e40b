import { type DependencyList, useEffect } from 'react';
import { log } from '../services/logger';

/** An effect that nobody waits for: what it started finishes on its own. */
export function useEffectAsync(effect: () => Promise<unknown>, dependencies?: DependencyList): void {
  useEffect(() => {
    effect().catch((error: unknown) => log('an effect failed', error));
    // eslint-disable-next-line react-hooks/exhaustive-deps -- the caller's list
  }, dependencies);
}
