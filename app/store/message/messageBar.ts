import type { MessageAction, MessageType } from './actions';

export type BarMessage = { text: string; type: MessageType };

/** The first one has its turn: it is shown, or waits for its own delay. */
let queue: MessageAction[] = [];
let shown: BarMessage | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;
const listeners = new Set<() => void>();

function set(message: BarMessage | undefined): void {
  shown = message;
  listeners.forEach((listener) => listener());
}

function change(next: MessageAction[]): void {
  clearTimeout(timer);
  queue = next;
  const [first] = queue;
  if (!first) return set(undefined);
  const { type, duration, initialDelay } = first.config;
  const show = () => {
    set({ text: first.message, type });
    timer = setTimeout(messageBar.closeMessage, duration);
  };
  if (!initialDelay) return show();
  set(undefined);
  timer = setTimeout(show, initialDelay);
}

/**
 * What the message bar shows right now; its view reads it with `useSyncExternalStore(subscribe, getMessage, getMessage)`.
 * To show a message, dispatch `messageAction.showMessage`.
 */
export const messageBar = {
  /**
   * News is shown in turn. An answer comes at once and replaces the answer before it; the news that it interrupts
   * comes again afterwards. A text that is repeated isn't shown a second time but stands longer: it may be the answer to
   * another press.
   */
  showMessage(message: MessageAction): void {
    const isRepeated = queue.at(-1)?.message === message.message;
    if (message.config.isAnswer) {
      const news = queue.filter((other) => !other.config.isAnswer && other.message !== message.message);
      change([message, ...news]);
    } else if (!isRepeated) queue.length ? queue.push(message) : change([message]);
    else if (queue.length === 1) change(queue);
  },
  /** For a press that sends something: whatever was said before it would lie over what comes of it. */
  hideMessage: () => change([]),
  /** Its time is over, or the resident has read it. */
  closeMessage: () => change(queue.slice(1)),
  /** What is wrong with a form goes with its screen. */
  leaveForm: () => void (queue[0]?.config.isOfForm && messageBar.closeMessage()),
  getMessage: () => shown,
  subscribe(listener: () => void): () => void {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};
