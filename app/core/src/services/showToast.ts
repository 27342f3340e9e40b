import { createLiveValue, useLiveValue } from '../hooks/liveValue';

export type Toast = { text: string };

const shown = createLiveValue<Toast | undefined>(undefined);

/** A short note over the app, callable from anywhere. A new one takes the place of the one before. */
export const showToast = (text: string): void => shown.set({ text });

export const hideToast = (toast: Toast): void => {
  if (toast === shown.get()) shown.set(undefined);
};

export const useToast = () => useLiveValue(shown);
