import { Socket, type Channel as Join } from 'phoenix';
import { joinAddress } from '../api/address';
import { ApiError } from '../api/apiError';
import { messages } from '../utils/messages';

/** Where there is no signal a connection dies unnoticed, and none opens. It has so long to show that it lives. */
const PULSE_MS = 3000;
/** Opening one takes some four round trips. */
const OPENING_MS = 5000;

type Events = {
  onOpen: () => void;
  /** It couldn't be opened, and is tried again and again. */
  onRefused: () => void;
  /** Told after every reconnection too. */
  onJoined: (topic: string) => void;
  onJoinRefused: (topic: string, response: unknown) => void;
  onMessage: (topic: string, event: string, payload: unknown) => void;
};

/**
 * Opens a connection in the Phoenix channels protocol. It keeps the token that it was opened with: another token takes
 * another connection.
 */
export function openConnection(address: string, token: string, events: Events) {
  const socket = new Socket(joinAddress(address, '/device'), { params: { token } });
  const joins = new Map<string, Join>();
  /** For each command under way what ends it when its answer can't come any more. */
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

  /** Another one has taken over: it only stays for the answers that are still to come. */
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

    /** Gives the answer to a command on a channel that was joined. */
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

    /** Gives whether it lives. It is opened again at once when it was lost, also when nobody has noticed yet. */
    wake: (): Promise<boolean> => (pulse ??= feelPulse()),

    retire,
    close,
  };
}
export type Connection = ReturnType<typeof openConnection>;
