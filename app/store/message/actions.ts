import type { ActionsOf } from '@core/store/actionCreator';

export type MessageType = 'success' | 'warning' | 'error';
/** Times in milliseconds. */
export type MessageConfig = {
  type: MessageType;
  duration: number;
  initialDelay: number;
  /** Somebody has pressed and looks for it now: it doesn't wait behind news that nobody asked for. */
  isAnswer: boolean;
};

export const messageAction = {
  /** One short text at the top of the screen, in its turn after the messages before it. */
  showMessage: (
    message: string,
    { type = 'error', duration = 4000, initialDelay = 0, isAnswer = false }: Partial<MessageConfig> = {},
  ) => ({ type: 'SHOW_MESSAGE', message, config: { type, duration, initialDelay, isAnswer } }) as const,
};

export type MessageAction = ActionsOf<typeof messageAction>;
