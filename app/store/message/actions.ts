import type { ActionsOf } from '@core/store/actionCreator';

export type MessageType = 'success' | 'warning' | 'error';
/** Times in milliseconds. */
export type MessageConfig = {
  type: MessageType;
  duration: number;
  initialDelay: number;
  /** The answer to a press: it is shown ahead of other messages. */
  isAnswer: boolean;
  /** The next answer replaces it, as with a form's error or "Deactivating Credit Reporting". */
  givesWay: boolean;
};

const showMessage = (
  message: string,
  {
    type = 'error',
    duration = 4000,
    initialDelay = 0,
    isAnswer = false,
    givesWay = false,
  }: Partial<MessageConfig> = {},
) =>
  ({ type: 'SHOW_MESSAGE', message, config: { type, duration, initialDelay, isAnswer, givesWay } }) as const;

export const messageAction = {
  /** Shows a short text at the top of the screen, after the messages that came before it. */
  showMessage,
  /** Tells the resident why their input can't be sent. */
  showFormMessage: (message: string, type: MessageType = 'warning') =>
    showMessage(message, { type, isAnswer: true, givesWay: true }),
};

export type MessageAction = ActionsOf<typeof messageAction>;
