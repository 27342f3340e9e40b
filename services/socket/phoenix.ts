import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { WebSocketServer, type RawData, type WebSocket } from 'ws';
import type { Log } from '../controls/log';
import { refuses, type Rules } from '../controls/rules';
import type { User } from '../state/people';

type Status = 'ok' | 'error';
type Frame = [joinRef: string | null, ref: string | null, topic: string, event: string, payload: unknown];

const isFrame = (value: unknown): value is Frame =>
  Array.isArray(value) && value.length === 5 && typeof value[2] === 'string' && typeof value[3] === 'string';

function readFrame(data: RawData): Frame | undefined {
  try {
    const value: unknown = JSON.parse(String(data));
    return isFrame(value) ? value : undefined;
  } catch {
    return undefined;
  }
}

export type Channels = {
  /** Returns the user of the connection's parameters, if there is one. */
  admit: (query: URLSearchParams) => User | undefined;
  /** Both return the response. What they throw becomes the reason of an "error" reply. */
  join: (user: User, topic: string) => unknown;
  receive: (user: User, topic: string, event: string, payload: unknown) => unknown;
};

/** A server of the Phoenix channels protocol, version 2. */
export function createPhoenix(channels: Channels, log: Log, rules: Rules) {
  const server = new WebSocketServer({ noServer: true });
  const joined = new Map<WebSocket, Set<string>>();
  let refusals = 0;

  const send = (socket: WebSocket, ...frame: Frame) => socket.send(JSON.stringify(frame));

  async function carryOut(socket: WebSocket, user: User, [, , topic, event, payload]: Frame) {
    const topics = joined.get(socket);
    if (event === 'phx_join') {
      const response = await channels.join(user, topic);
      topics?.add(topic);
      return response;
    }
    if (!topics?.has(topic)) throw new Error('unmatched topic');
    if (event === 'phx_leave') return void topics.delete(topic);
    return channels.receive(user, topic, event, payload);
  }

  async function outcome(work: () => Promise<unknown>): Promise<[Status, unknown]> {
    try {
      return ['ok', await work()];
    } catch (error) {
      return ['error', { reason: error instanceof Error ? error.message : String(error) }];
    }
  }

  async function answer(socket: WebSocket, user: User, frame: Frame) {
    const [joinRef, ref, topic, event, payload] = frame;
    const reply = (status: Status, response: unknown) =>
      send(socket, joinRef, ref, topic, 'phx_reply', { status, response: response ?? {} });
    if (topic === 'phoenix') return reply('ok', {});

    const told = { method: 'MESSAGE', path: topic, query: {}, headers: {}, body: payload, operation: event };
    const effect = rules.take(log.add({ service: 'socket', ...told }));
    const [status, response] = refuses(effect)
      ? [(effect.status ?? 200) >= 400 ? ('error' as const) : ('ok' as const), {}]
      : await outcome(() => carryOut(socket, user, frame));
    await rules.wait(effect);
    if (effect.drop) return socket.terminate();
    reply(status, effect.body ?? response);
    if (event === 'phx_leave') send(socket, joinRef, ref, topic, 'phx_close', {});
  }

  function accept(socket: WebSocket, user: User) {
    joined.set(socket, new Set());
    socket.on('close', () => joined.delete(socket));
    socket.on('error', () => socket.terminate());
    socket.on('message', (data) => {
      const frame = readFrame(data);
      if (frame) void answer(socket, user, frame);
      else socket.terminate();
    });
  }

  return {
    connect(request: IncomingMessage, socket: Duplex, head: Buffer, query: URLSearchParams) {
      const user = refusals > 0 ? undefined : channels.admit(query);
      refusals = Math.max(0, refusals - 1);
      if (user) server.handleUpgrade(request, socket, head, (open) => accept(open, user));
      else socket.end('HTTP/1.1 403 Forbidden\r\nConnection: close\r\n\r\n');
      return user ? 101 : 403;
    },

    /** Sends an event to every app that has joined the topic, and returns their number. */
    broadcast(topic: string, event: string, payload: unknown): number {
      const listeners = [...joined].filter(([, topics]) => topics.has(topic));
      for (const [socket] of listeners) send(socket, null, null, topic, event, payload);
      return listeners.length;
    },

    refuse(connections: number) {
      refusals = connections;
    },

    close() {
      for (const socket of joined.keys()) socket.terminate();
    },
  };
}
export type Phoenix = ReturnType<typeof createPhoenix>;
