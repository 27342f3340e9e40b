import type { MessageType } from './actions';

export type BarMessage = { text: string; type: MessageType };

let shown: BarMessage | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;
const listeners = new Set<() => void>();

function set(message: BarMessage | undefined): void {
  clearTimeout(timer);
  shown = message;
  listeners.forEach((listener) => listener());
}

/**
 * What the message bar shows right now; its view reads it with `useSyncExternalStore(subscribe, getMessage, getMessage)`.
 * To show a message, dispatch `messageAction.showMessage`: it waits for its turn.
 */
export const messageBar = {
  showMessage(message: BarMessage, { duration }: { duration: number }): void {
    set(message);
    timer = setTimeout(messageBar.hideMessage, duration);
  },
  hideMessage: () => set(undefined),
  getMessage: () => shown,
  /** By its time, or by the resident. */
  whenHidden: () =>
    new Promise<void>((resolve) => {
      if (!shown) return resolve();
      const stop = messageBar.subscribe(() => {
        if (shown) return;
        stop();
        resolve();
      });
    }),
  subscribe(listener: () => void): () => void {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};
