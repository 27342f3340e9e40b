import { createContext, use, useEffect, useRef } from 'react';
import type { HostInstance } from 'react-native';
import { readFrom } from '@core/platform/screenReader';

/** The page's name, once a wizard has turned to the page. Empty while the page is hidden, and when the wizard opens. */
export const TurnedTo = createContext('');

/**
 * Returns the `ref` for a page's heading, and the page's name. When a wizard turns to the page, screen readers continue
 * at the heading.
 */
export function usePageHeading() {
  const heading = useRef<HostInstance>(null);
  const name = use(TurnedTo);
  useEffect(() => {
    if (name && heading.current) readFrom(heading.current);
  }, [name]);
  const setHeading = (view: HostInstance | null) => {
    heading.current = view;
  };
  return [setHeading, name] as const;
}
