import { ApiError } from '../api/apiError';

/** If a request has no answer after this time, the connection counts as lost. */
const PATIENCE_MS = 10_000;
const FIRST_PAUSE_MS = 500;
const LONGEST_PAUSE_MS = 10_000;

type Answer = { id: number; result?: unknown; error?: { message: string } };
type Waiting = { settle: (answer: Answer) => void; fail: (error: Error) => void };
type Options<Event> = {
  address: string;
  /** The first message, by which the service knows the resident. */
  greeting: object;
  onEvent: (event: Event) => void;
  /** "ended": the service doesn't let this resident in any more. */
  onStateChange: (state: 'connecting' | 'connected' | 'ended') => void;
};

/** The service itself refused the request, so there is no point in trying again. */
class Refusal extends ApiError {
  constructor(message: string) {
    super(message, { statusCode: 400 });
  }
}

const isAnswer = (told: object): told is Answer => 'id' in told;

/**
 * A connection to the chat service that is restored when it is lost. `{id, op, args}` is answered by `{id, result}` or
 * `{id, error}`.
 */
export async function openChatSocket<Welcome, Event extends object>(options: Options<Event>) {
  const { address, greeting, onEvent, onStateChange } = options;
  const unanswered = new Map<number, Waiting>();
  let socket: WebSocket;
  let lastId = 0;
  let isClosed = false;
  /** Resolves once a lost connection is open again. */
  let isOpen: Promise<unknown> | undefined;
  let endPause = () => {};

  function send<Result>(op: string, args: object): Promise<Result> {
    const id = ++lastId;
    const limit = setTimeout(() => socket.close(), PATIENCE_MS);
    const answered = new Promise<Result>((resolve, reject) => {
      const settle = ({ result, error }: Answer) =>
        error ? reject(new Refusal(error.message)) : resolve(result as Result);
      unanswered.set(id, { settle, fail: reject });
      socket.send(JSON.stringify({ id, op, args }));
    });
    return answered.finally(() => {
      clearTimeout(limit);
      unanswered.delete(id);
    });
  }

  function receive({ data }: MessageEvent<string>): void {
    const told: Answer | Event = JSON.parse(data);
    if (isAnswer(told)) unanswered.get(told.id)?.settle(told);
    else onEvent(told);
  }

  function open(): Promise<Welcome> {
    return new Promise((resolve, reject) => {
      let wasOpen = false;
      socket = new WebSocket(address);
      socket.onmessage = receive;
      socket.onopen = () =>
        send<Welcome>('connect', greeting).then((welcome) => {
          wasOpen = true;
          resolve(welcome);
        }, reject);
      socket.onclose = () => {
        reject(new Error('The chat could not be reached'));
        const lost = new ApiError('The connection to the chat was lost');
        for (const { fail } of [...unanswered.values()]) fail(lost);
        if (wasOpen && !isClosed) isOpen = reopen();
      };
    });
  }

  const pause = (milliseconds: number) =>
    new Promise<void>((over) => {
      const timer = setTimeout(over, milliseconds);
      endPause = () => {
        clearTimeout(timer);
        over();
      };
    });

  async function reopen(): Promise<void> {
    onStateChange('connecting');
    for (let wait = FIRST_PAUSE_MS; !isClosed; wait = Math.min(2 * wait, LONGEST_PAUSE_MS)) {
      try {
        await open();
        return onStateChange('connected');
      } catch (error) {
        if (error instanceof Refusal) {
          isClosed = true;
          return onStateChange('ended');
        }
        await pause(wait);
      }
    }
  }

  return {
    welcome: await open(),
    /** Waits for a lost connection to come back, but only for a limited time. */
    async ask<Result>(op: string, args: object): Promise<Result> {
      if (isOpen) await Promise.race([isOpen, new Promise((over) => setTimeout(over, PATIENCE_MS))]);
      if (socket.readyState !== WebSocket.OPEN) throw new Error('There is no connection to the chat');
      return send(op, args);
    },
    /** Tries to restore a lost connection immediately. */
    wake: () => endPause(),
    close(): void {
      isClosed = true;
      endPause();
      socket.close();
    },
  };
}
