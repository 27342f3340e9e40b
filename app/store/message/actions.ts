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
  /** One short text at the top of the screen, in its turn after the messages before it. */
  showMessage,
  /** What was entered can't be sent like this. */
  showFormMessage: (message: string, type: MessageType = 'warning') =>
    showMessage(message, { type, isAnswer: true, givesWay: true }),
};

export type MessageAction = ActionsOf<typeof messageAction>;
