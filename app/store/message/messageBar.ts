import { asked, pressed } from '@core/services/signals';
import type { MessageAction, MessageType } from './actions';

export type BarMessage = { text: string; type: MessageType };

/** The first message is shown, or waits for its `initialDelay`. */
let queue: MessageAction[] = [];
let shown: BarMessage | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;
/** The messages that were waiting or shown at the last press. */
let earlier: readonly MessageAction[] = [];
const listeners = new Set<() => void>();

function set(message: BarMessage | undefined): void {
  shown = message;
  listeners.forEach((listener) => listener());
}

function change(next: MessageAction[]): void {
  const [before, first] = [queue[0], next[0]];
  queue = next;
  if (first === before) return;
  clearTimeout(timer);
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

/** What the message bar shows right now. To show a message, dispatch `messageAction.showMessage`. */
export const messageBar = {
  /**
   * Shows messages one after another. An answer to a press goes first, and the message that it interrupts is shown
   * again after it. A repeated text isn't shown twice but stays longer, since it may answer another press.
   */
  showMessage(message: MessageAction): void {
    const { isAnswer } = message.config;
    const ahead = isAnswer ? queue.filter(({ config }) => config.isAnswer && !config.givesWay) : queue;
    const behind = isAnswer ? queue.filter(({ config }) => !config.isAnswer) : [];
    const isRepeated = ahead.at(-1)?.message === message.message;
    change([...(isRepeated ? ahead.slice(0, -1) : ahead), message, ...behind]);
  },
  hideMessages: () => change([]),
  /** Called when the message's time is over or the resident closes it. */
  closeMessage: () => change(queue.slice(1)),
  /**
   * Removes failures of the screen that is left. One that came after the last press stays: either the app itself has
   * changed the screen, or the resident had left before the failure was known.
   */
  leaveScreen(): void {
    const isLeft = (message: MessageAction) =>
      message.config.givesWay || (message.config.type !== 'success' && earlier.includes(message));
    change(queue.filter((message) => !isLeft(message)));
  },
  getMessage: () => shown,
  subscribe(listener: () => void): () => void {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};

pressed.listen(() => {
  earlier = queue;
});
// When a press sends a request, older messages are removed. They would cover the result.
asked.listen(() => change(queue.filter((message) => !earlier.includes(message))));
