import { useLayoutEffect, useState } from 'react';

/** A shorter wait shows no loader, which would only flash. */
const DELAY = 200;

let lastShown = -Infinity;

/**
 * Whether a loader should be shown because the wait is long. If another loader has just been visible, it is shown
 * immediately.
 */
export function useIsLong(): boolean {
  const [isLong, setLong] = useState(false);
  // A layout effect runs after the previous loader was removed, and before the first paint.
  useLayoutEffect(() => {
    let isShown = false;
    const show = () => {
      isShown = true;
      lastShown = Date.now();
      setLong(true);
    };
    if (Date.now() - lastShown < DELAY) show();
    const timer = setTimeout(show, DELAY);
    return () => {
      clearTimeout(timer);
      if (isShown) lastShown = Date.now();
    };
  }, []);
  return isLong;
}
