import { createContext, use, useLayoutEffect, type ReactNode } from 'react';
import { useIsLong } from './useIsLong';

/**
 * Keeps the loader that covers the app while a view below it is loading. Call the returned function when it is done.
 */
export const CoveringLoader = createContext(() => () => {});

/** Replaces a view whose code is loading. Its children, a loader, are shown only if that takes long. */
export function LoadingPlaceholder({ children }: { children: () => ReactNode }) {
  const keepLoader = use(CoveringLoader);
  useLayoutEffect(keepLoader, [keepLoader]);
  return useIsLong() && children();
}
