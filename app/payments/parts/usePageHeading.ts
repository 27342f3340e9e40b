import { createContext, use, useEffect, useRef } from 'react';
import type { HostInstance } from 'react-native';
import { readFrom } from '@core/platform/screenReader';

/** The name of this page of a wizard, once it is shown in the place of another one. */
export const TurnedTo = createContext('');

/** For the heading of a page, its `ref` and name: a screen reader goes on from it when a wizard turns to the page. */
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
