import { config } from '../config';
import { messages } from '../utils/messages';
import { openConnection, type Connection } from './connection';
import { log } from './logger';
import { asked } from './signals';

/** How long a command waits for a working connection. */
const PATIENCE_MS = 10_000;

type Listener = (payload: unknown) => void;
/** Returns the function that ends the subscription. */
type Subscribe<Args extends unknown[]> = (...args: Args) => () => void;

export type Channel = {
  readonly topic: string;
  /** The event "joined" comes after every join, also after those that follow a lost connection. */
  on: Subscribe<[event: string, listener: Listener]>;
};

/** A topic that the app listens to. Its listeners stay when the connection is replaced. */
function createChannel(topic: string) {
  const listeners = new Set<[event: string, listener: Listener]>();
  let waiting: { resolve: () => void; reject: (reason: unknown) => void }[] = [];
  const settle = (outcome: 'resolve' | 'reject', reason?: unknown) => {
    const all = waiting;
    waiting = [];
    for (const one of all) one[outcome](reason);
  };
  const channel = {
    topic,
    wasJoined: false,
    on(event: string, listener: Listener) {
      const entry: [string, Listener] = [event, listener];
      listeners.add(entry);
      return () => void listeners.delete(entry);
    },
    tell(event: string, payload?: unknown): void {
      for (const [wanted, listener] of [...listeners]) if (wanted === event) listener(payload);
    },
    untilJoined: () => new Promise<void>((resolve, reject) => waiting.push({ resolve, reject })),
    onJoined(): void {
      channel.wasJoined = true;
      settle('resolve');
      channel.tell('joined');
    },
    end: (reason: unknown) => settle('reject', reason),
  };
  return channel;
}

/** The app's connection to the unit's hub. Channels stay when the actual connection is lost or replaced. */
function createSocket() {
  let address = config.SOCKET_URL;
  const channels = new Map<string, ReturnType<typeof createChannel>>();
  /** The newest last. Those before it are in use until it has joined every channel. */
  let connections: Connection[] = [];
  const refusalListeners = new Set<() => void>();

  const findJoined = (topic: string) => connections.findLast((connection) => connection.hasJoined(topic));

  function closeUnless(isKept: (connection: Connection) => boolean): void {
    const closed = connections.filter((connection) => !isKept(connection));
    connections = connections.filter(isKept);
    for (const connection of closed) connection.close();
  }

  /** Replaces the older connections once this one has joined every channel. */
  function takeOver(connection: Connection): void {
    if (![...channels.keys()].every(connection.hasJoined)) return;
    const former = connections.slice(0, connections.indexOf(connection));
    connections = connections.slice(former.length);
    for (const one of former) one.retire();
  }

  function leaveChannel(topic: string, reason: unknown = new Error('left')): void {
    channels.get(topic)?.end(reason);
    channels.delete(topic);
    for (const connection of connections) connection.leave(topic);
  }

  function open(token: string): void {
    const connection: Connection = openConnection(address, token, {
      onOpen: () => takeOver(connection),
      onRefused: () => refusalListeners.forEach((tell) => tell()),
      onJoined(topic) {
        takeOver(connection);
        channels.get(topic)?.onJoined();
      },
      onJoinRefused(topic, response) {
        if (!channels.get(topic)?.wasJoined) leaveChannel(topic, response); // otherwise it is joined again by itself
      },
      onMessage: (topic, event, payload) => channels.get(topic)?.tell(event, payload),
    });
    connections.push(connection);
    for (const topic of channels.keys()) connection.join(topic);
  }

  /**
   * Returns a connection that has joined the channel and has just proved to work. In one that was lost unnoticed a
   * command would wait until the phone has a signal again: the door would open long after the app said that it doesn't.
   */
  async function findLiving(topic: string): Promise<Connection> {
    const end = Date.now() + PATIENCE_MS;
    while (channels.has(topic)) {
      const known = findJoined(topic);
      const isAlive = await (known ? known.wake() : untilJoined(topic, end - Date.now()));
      if (Date.now() >= end) break; // also when the phone slept meanwhile
      const connection = findJoined(topic);
      if (isAlive && connection && (!known || connection === known)) return connection;
    }
    throw new Error(messages.genericTimedOutMessage);
  }

  /** Returns whether the channel was joined in time, which proves that the connection works. */
  async function untilJoined(topic: string, patience: number): Promise<boolean> {
    void connections.at(-1)?.wake();
    let limit: ReturnType<typeof setTimeout> | undefined;
    const tooLong = new Promise<boolean>((wait) => (limit = setTimeout(wait, patience, false)));
    const joined = channels
      .get(topic)
      ?.untilJoined()
      .then(() => true);
    return Promise.race([joined ?? false, tooLong]).finally(() => clearTimeout(limit));
  }

  return {
    url(given: string): void {
      address = given;
    },

    /**
     * Opens a connection, or checks the one that already has this token. A connection with a new token takes over once
     * it is ready, so that no command and no event is lost.
     */
    async connect(token: string): Promise<void> {
      if (!address)
        throw new Error(
          'Url must be set before initializing websocket. Set url like this: Socket.url(socketUrl)',
        );
      const newest = connections.at(-1);
      if (newest?.token === token) return void newest.wake();
      log('connecting to the socket');
      closeUnless((connection) => connection.isOpen()); // others would keep trying with their old token
      open(token);
    },

    /** Closes all connections and leaves all channels, because the next resident has another hub. */
    disconnect(): void {
      closeUnless(() => false);
      for (const topic of [...channels.keys()]) leaveChannel(topic);
    },

    /** Calls back when a connection can't be opened. Further attempts follow automatically, but with the same token. */
    onRefused: ((listener) => {
      refusalListeners.add(listener);
      return () => void refusalListeners.delete(listener);
    }) satisfies Subscribe<[listener: () => void]>,

    /** Joins the channel on this connection and all later ones, until it is left. */
    async joinChannel(topic: string): Promise<Channel> {
      if (channels.has(topic)) throw new Error('already joined');
      const channel = createChannel(topic);
      channels.set(topic, channel);
      connections.at(-1)?.join(topic);
      await channel.untilJoined();
      return channel;
    },
    leaveChannel: (topic: string): void => leaveChannel(topic),
    findChannel: (topic: string): Channel | undefined => channels.get(topic),

    /** Sends a command to the hub and returns its answer. */
    async pushMessage(topic: string, command: object): Promise<unknown> {
      asked.tell();
      if (!channels.has(topic)) throw new Error(messages.noSocketChannelFound);
      return (await findLiving(topic)).send(topic, command);
    },
  };
}

export const socket = createSocket();
