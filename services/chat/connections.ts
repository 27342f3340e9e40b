import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { WebSocketServer, type RawData, type WebSocket } from 'ws';
import { completing } from '../addresses';
import type { Log } from '../controls/log';
import { refuses, type Rules } from '../controls/rules';
import { isRecord, textOf, type Fields } from '../http/body';
import { lookUp } from '../state/records';
import type { World } from '../world';
import { createRooms, type Happening, type Operation } from './rooms';

type Request = { id: number; op: string; args: Fields };
/** A connected app. `member` is known once it has sent "connect". */
type Connection = { socket: WebSocket; origin: string; member?: string };

function readRequest(data: RawData): Request | undefined {
  try {
    const value: unknown = JSON.parse(String(data));
    if (!isRecord(value) || typeof value.id !== 'number' || typeof value.op !== 'string') return undefined;
    return { id: value.id, op: value.op, args: isRecord(value.args) ? value.args : {} };
  } catch {
    return undefined;
  }
}

/**
 * The chat service. It answers `{id, op, args}` with `{id, result}` or `{id, error}`, and sends what others do as
 * events.
 */
export function createChat(world: World, log: Log, rules: Rules) {
  const server = new WebSocketServer({ noServer: true });
  const connections = new Set<Connection>();
  let isOpen = true;

  const send = ({ socket, origin }: Connection, message: object) =>
    socket.send(JSON.stringify(message, completing(origin)));

  function tell({ room, entry, except }: Happening) {
    for (const connection of connections) {
      const { member } = connection;
      if (member === undefined || !(member in room.read_until)) continue;
      const channel = rooms.channelOf(room, member);
      if (entry && connection !== except)
        send(connection, { event: 'message_received', channel, message: rooms.messageOf(room, entry) });
      send(connection, { event: 'channel_changed', channel });
    }
  }
  const rooms = createRooms(world, tell);

  function connect(connection: Connection, { userId, token }: Fields) {
    if (world.tokens.read('chat', textOf(token)) !== textOf(userId)) throw new Error('Wrong user or token');
    connection.member = textOf(userId);
    return rooms.userOf(connection.member);
  }

  function carryOut(connection: Connection, { op, args }: Request): unknown {
    if (op === 'connect') return connect(connection, args);
    const operation: Operation | undefined = lookUp<Operation>(rooms.operations, op);
    if (!operation || connection.member === undefined) throw new Error('Unknown operation');
    return operation(connection.member, args, connection);
  }

  async function answer(connection: Connection, request: Request) {
    const { id, op, args } = request;
    const path = textOf(args.channelUrl);
    const entry = { service: 'chat', method: 'MESSAGE', path, query: {}, headers: {}, operation: op };
    const effect = rules.take(log.add({ ...entry, body: args }));
    let reply: object;
    try {
      if (refuses(effect)) throw new Error('The chat service refused');
      reply = { id, result: carryOut(connection, request) ?? {} };
    } catch (error) {
      reply = { id, error: { message: error instanceof Error ? error.message : String(error) } };
    }
    await rules.wait(effect);
    if (effect.drop) connection.socket.terminate();
    else send(connection, reply);
  }

  return {
    connect(request: IncomingMessage, socket: Duplex, head: Buffer, origin: string) {
      if (!isOpen) return socket.destroy();
      server.handleUpgrade(request, socket, head, (open) => {
        const connection: Connection = { socket: open, origin };
        connections.add(connection);
        open.on('close', () => connections.delete(connection));
        open.on('error', () => open.terminate());
        open.on('message', (data) => {
          const asked = readRequest(data);
          if (asked) void answer(connection, asked);
          else open.terminate();
        });
      });
    },

    /** Writes a message as the user with the id `from` or, without it, as the service itself. */
    write({ channel, from, message, data }: Fields) {
      const room = rooms.find(channel);
      if (!room) throw new Error('There is no such channel');
      const text = textOf(message);
      const own = from === undefined ? undefined : textOf(from);
      return rooms.write(room, {
        from: own,
        text,
        data: isRecord(data) ? JSON.stringify(data) : textOf(data),
      });
    },

    /** Closing the service cuts every connection and refuses new ones. */
    setOpen(open: boolean) {
      isOpen = open;
      if (!open) for (const { socket } of connections) socket.terminate();
    },
  };
}
export type ChatService = ReturnType<typeof createChat>;
