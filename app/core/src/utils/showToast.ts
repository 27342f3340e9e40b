import { useSyncExternalStore } from 'react';

export type Toast = { text: string };

let shown: Toast | undefined;
const listeners = new Set<() => void>();

function change(next: Toast | undefined): void {
  shown = next;
  listeners.forEach((listener) => listener());
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** A short note over the app, callable from anywhere. A new one takes the place of the one before. */
export const showToast = (text: string): void => change({ text });

export const hideToast = (toast: Toast): void => {
  if (toast === shown) change(undefined);
};

export const useToast = (): Toast | undefined =>
  useSyncExternalStore(
    subscribe,
    () => shown,
    () => shown,
  );
