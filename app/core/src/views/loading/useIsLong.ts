import { useLayoutEffect, useState } from 'react';

/** A wait that takes less shows no loader: it would only blink. */
const DELAY = 200;

let lastShown = -Infinity;

/** Whether the wait takes so long that a loader is shown. Where one has just been shown, the next goes on at once. */
export function useIsLong(): boolean {
  const [isLong, setLong] = useState(false);
  // A layout effect: the loader before has gone by then, and nothing is painted yet.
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
