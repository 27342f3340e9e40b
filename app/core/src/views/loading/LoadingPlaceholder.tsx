import { createContext, use, useLayoutEffect, type ReactNode } from 'react';
import { useIsLong } from './useIsLong';

/** Keeps a loader that covers the app, until the returned function is called: a view below it is still loading. */
export const CoveringLoader = createContext(() => () => {});

/** Stands in for a view whose code is loading. It shows its children, a loader, only when that takes long. */
export function LoadingPlaceholder({ children }: { children: () => ReactNode }) {
  const keepLoader = use(CoveringLoader);
  useLayoutEffect(keepLoader, [keepLoader]);
  return useIsLong() && children();
}
