import { useSyncExternalStore } from 'react';

const PERIOD_MS = 30_000;

function subscribe(onTick: () => void) {
  const timer = setInterval(onTick, PERIOD_MS);
  return () => clearInterval(timer);
}

/**
 * For texts that change as time passes: `useClock(() => timeSince(date))`. The view is drawn again when `read` gives
 * another answer; without it "a few seconds ago" would stand there for as long as the screen does.
 */
export const useClock = <Answer extends string | number>(read: () => Answer): Answer =>
  useSyncExternalStore(subscribe, read, read);
