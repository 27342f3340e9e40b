import { createContext, use, useEffect, useLayoutEffect, useState, type ReactNode } from 'react';

/** A load that takes less shows no loader. */
const DELAY = 200;

/** Keeps a loader that covers the app, until the returned function is called: a view below it is still loading. */
export const CoveringLoader = createContext(() => () => {});

/** Stands in for a view whose code is loading. It shows its children, a loader, only when that takes long. */
export function LoadingPlaceholder({ children }: { children: () => ReactNode }) {
  const keepLoader = use(CoveringLoader);
  useLayoutEffect(keepLoader, [keepLoader]);
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLong(true), DELAY);
    return () => clearTimeout(timer);
  }, []);
  return isLong && children();
}
