import { useSyncExternalStore } from 'react';

type Listener = () => void;
export type LiveValue<T> = {
  get: () => T;
  set: (next: T) => void;
  subscribe: (listener: Listener) => () => void;
};

/** A value outside the views, which any code may change and any view follow. */
export function createLiveValue<T>(initial: T): LiveValue<T> {
  let value = initial;
  const listeners = new Set<Listener>();
  return {
    get: () => value,
    set(next) {
      value = next;
      listeners.forEach((listener) => listener());
    },
    subscribe(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

export const useLiveValue = <T>({ subscribe, get }: LiveValue<T>) =>
  useSyncExternalStore(subscribe, get, get);
