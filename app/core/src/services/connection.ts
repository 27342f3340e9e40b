import { Socket, type Channel as Join } from 'phoenix';
import { joinAddress } from '../api/address';
import { ApiError } from '../api/apiError';
import { messages } from '../utils/messages';

/** How long an open connection may take to answer a ping. Without a signal connections are lost unnoticed. */
const PULSE_MS = 3000;
/** How long a connection may take to open, which needs about four round trips. */
const OPENING_MS = 5000;

type Events = {
  onOpen: () => void;
  /** The connection couldn't be opened. Further attempts follow automatically. */
  onRefused: () => void;
  /** Also called after each reconnection. */
  onJoined: (topic: string) => void;
  onJoinRefused: (topic: string, response: unknown) => void;
  onMessage: (topic: string, event: string, payload: unknown) => void;
};

/**
 * Opens a connection in the Phoenix channels protocol. It always uses the same token, so a new token needs a new
 * connection.
 */
export function openConnection(address: string, token: string, events: Events) {
  const socket = new Socket(joinAddress(address, '/device'), { params: { token } });
  const joins = new Map<string, Join>();
  /** For each command without an answer the function that rejects it when the answer can't come any more. */
  const unanswered = new Set<() => void>();
  const failAll = () => unanswered.forEach((fail) => fail());
  let wasOpened = false;
  let isRetired = false;
  let isClosed = false;
  let pulse: Promise<boolean> | undefined;
  let endPulse = (_isAlive: boolean): void => {};

  socket.onOpen(() => {
    wasOpened = true;
    endPulse(true);
    events.onOpen();
  });
  socket.onClose(() => {
    endPulse(false);
    if (!wasOpened && !isClosed) events.onRefused();
    wasOpened = false;
  });
  socket.connect();

  const isOpen = () => socket.isConnected();

  function close(): void {
    isClosed = true;
    endPulse(false);
    socket.disconnect();
    failAll();
  }

  function reopen(): void {
    if (isRetired) return close();
    socket.disconnect();
    socket.connect();
  }

  async function feelPulse(): Promise<boolean> {
    const end = new Promise<boolean>((resolve) => (endPulse = resolve));
    const limit = setTimeout(
      () => {
        endPulse(false);
        reopen();
      },
      isOpen() ? PULSE_MS : OPENING_MS,
    );
    if (isOpen()) socket.ping(() => endPulse(true));
    else if (socket.connectionState() !== 'connecting') reopen();
    const isAlive = await end;
    clearTimeout(limit);
    pulse = undefined;
    return isAlive;
  }

  /** Called when a newer connection has taken over. This one is closed once its commands have their answers. */
  function retire(): void {
    isRetired = true;
    if (unanswered.size === 0) close();
  }

  return {
    token,
    isOpen,
    hasJoined: (topic: string) => isOpen() && joins.get(topic)?.state === 'joined',

    join(topic: string): void {
      const join = socket.channel(topic);
      joins.set(topic, join);
      join.onMessage = (event, payload) => {
        if (!isRetired) events.onMessage(topic, event, payload);
        return payload;
      };
      join.onError(failAll);
      join
        .join()
        .receive('ok', () => events.onJoined(topic))
        .receive('error', (response) => events.onJoinRefused(topic, response));
    },

    leave(topic: string): void {
      joins.get(topic)?.leave();
      joins.delete(topic);
    },

    /** Sends a command on a joined channel and returns the answer. */
    send(topic: string, command: object): Promise<unknown> {
      return new Promise((resolve, reject) => {
        function end(settle: () => void) {
          unanswered.delete(fail);
          settle();
          if (isRetired) retire();
        }
        const fail = () => end(() => reject(new ApiError(messages.genericTimedOutMessage)));
        unanswered.add(fail);
        joins
          .get(topic)
          ?.push('command', command)
          .receive('ok', (response) =>
            end(() => (response?.error ? reject(response.error) : resolve(response))),
          )
          .receive('error', (response) => end(() => reject(response)))
          .receive('timeout', fail);
      });
    },

    /** Returns whether the connection works. If it was lost, it is opened again immediately. */
    wake: (): Promise<boolean> => (pulse ??= feelPulse()),

    retire,
    close,
  };
}
export type Connection = ReturnType<typeof openConnection>;
