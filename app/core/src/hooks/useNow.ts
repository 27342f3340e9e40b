import { useSyncExternalStore } from 'react';

const PERIOD_MS = 30_000;

function subscribe(onTick: () => void) {
  const timer = setInterval(onTick, PERIOD_MS);
  return () => clearInterval(timer);
}
const getNow = () => Math.floor(Date.now() / PERIOD_MS) * PERIOD_MS;

/**
 * The time in milliseconds, at most half a minute old, for texts that change as it passes. A view that reads the clock
 * itself would say "a few seconds ago" for as long as its screen is open.
 */
export const useNow = (): number => useSyncExternalStore(subscribe, getNow, getNow);
