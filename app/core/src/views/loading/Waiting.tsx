import { createContext, use, useEffect, useLayoutEffect, useState, type ReactNode } from 'react';

/** Long enough that a quick load shows no sign of itself. */
const PATIENCE = 200;

/** A loader that covers the views below is told that one of them waits, until the returned routine is called. */
export const LoaderAbove = createContext(() => () => {});

/** Keeps the place of a view that isn't there yet. After a while its children say so. */
export function Waiting({ children }: { children: () => ReactNode }) {
  const keepLoader = use(LoaderAbove);
  useLayoutEffect(keepLoader, [keepLoader]);
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLong(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  return isLong && children();
}
