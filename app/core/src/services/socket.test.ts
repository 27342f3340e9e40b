import { once } from 'node:events';
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { WebSocket, WebSocketServer } from 'ws';
import { until } from '../utils/until';
import { socket } from './socket';

type Reply = { status: 'ok' | 'error'; response: object } | undefined;

const TOPIC = 'device:hub-1';
const ok: Reply = { status: 'ok', response: {} };

/** A server of the Phoenix channels protocol that answers as each test says. */
const hub = {
  server: undefined as Server | undefined,
  tokens: [] as (string | null)[],
  joins: 0,
  clients: new Set<WebSocket>(),
  answer: (_event: string, _payload: object): Reply | Promise<Reply> => ok,
  admits: (_token: string | null) => true,
  opening: Promise.resolve(),

  async open(port = 0): Promise<number> {
    const sockets = new WebSocketServer({ noServer: true });
    hub.server = createServer();
    hub.server.on('upgrade', async (request, stream, head) => {
      const token = new URL(request.url ?? '', 'http://hub').searchParams.get('token');
      hub.tokens.push(token);
      if (!hub.admits(token)) return stream.end('HTTP/1.1 403 Forbidden\r\n\r\n');
      await hub.opening;
      sockets.handleUpgrade(request, stream, head, (client) => {
        hub.clients.add(client);
        client.on('close', () => hub.clients.delete(client));
        client.on('message', async (text) => {
          const [joinRef, ref, topic, event, payload] = JSON.parse(String(text));
          if (event === 'phx_join') hub.joins++;
          const reply = await hub.answer(event, payload);
          if (reply) client.send(JSON.stringify([joinRef, ref, topic, 'phx_reply', reply]));
        });
      });
    });
    hub.server.listen(port);
    await once(hub.server, 'listening');
    return (hub.server.address() as AddressInfo).port;
  },

  tell: (event: string, payload: object) =>
    hub.clients.forEach((client) => client.send(JSON.stringify([null, null, TOPIC, event, payload]))),

  async close(): Promise<void> {
    hub.clients.forEach((client) => client.terminate());
    await new Promise((closed) => hub.server?.close(closed));
  },
};

const timers = jest.spyOn(global, 'setTimeout');
beforeAll(() => Object.assign(globalThis, { WebSocket }));
afterAll(() => timers.mock.results.forEach(({ value }) => clearTimeout(value))); // of commands without an answer

beforeEach(async () => {
  Object.assign(hub, {
    tokens: [],
    joins: 0,
    answer: () => ok,
    admits: () => true,
    opening: Promise.resolve(),
  });
  socket.url(`ws://localhost:${await hub.open()}`);
});

afterEach(async () => {
  socket.disconnect();
  await hub.close();
});

test('a channel joined before the first connection succeeds waits for a later one', async () => {
  const { port } = hub.server?.address() as AddressInfo;
  await hub.close();
  await socket.connect('first');
  const joining = socket.joinChannel(TOPIC);
  await new Promise((resolve) => setTimeout(resolve, 50));
  await hub.open(port);
  expect((await joining).topic).toBe(TOPIC);
});

test('a new token replaces the connection and keeps the channels with their listeners', async () => {
  await socket.connect('first');
  await socket.connect('first');
  const channel = await socket.joinChannel(TOPIC);
  const listener = jest.fn();
  channel.on('update', listener);

  await socket.connect('second');
  await until(() => hub.joins === 2 && hub.clients.size === 1); // the first connection is closed
  hub.tell('update', { id: 7 });
  await until(() => listener.mock.calls.length > 0);

  expect(listener.mock.calls.map(([payload]) => payload)).toEqual([{ id: 7 }]);
  expect(hub.tokens).toEqual(['first', 'second']);
  await expect(socket.pushMessage(TOPIC, {})).resolves.toEqual({});
});

/** Keeps the answer to a command back until it is released. */
function holdCommand() {
  let release = () => {};
  const held = new Promise<Reply>((resolve) => (release = () => resolve(ok)));
  const receive = jest.fn(() => held);
  hub.answer = (event) => (event === 'command' ? receive() : ok);
  return { receive, release };
}

test('a command that is under way while the token is renewed gets its answer, also when signing out ends it', async () => {
  await socket.connect('first');
  await socket.joinChannel(TOPIC);
  const { receive, release } = holdCommand();
  const command = socket.pushMessage(TOPIC, {});
  await until(() => receive.mock.calls.length === 1);
  await socket.connect('second');
  await until(() => hub.joins === 2);
  expect(hub.clients.size).toBe(2);
  release();
  await expect(command).resolves.toEqual({});
  await until(() => hub.clients.size === 1);

  holdCommand();
  const last = socket.pushMessage(TOPIC, {});
  socket.disconnect();
  await expect(last).rejects.toThrow('Communication with server timed out');
  await until(() => hub.clients.size === 0);
});

test('a lost connection fails the command under way at once, and the next one goes out when it is back', async () => {
  await socket.connect('first');
  const channel = await socket.joinChannel(TOPIC);
  const joined = jest.fn();
  channel.on('joined', joined);
  const { receive } = holdCommand();
  const command = socket.pushMessage(TOPIC, {});
  await until(() => receive.mock.calls.length === 1);
  hub.clients.forEach((client) => client.terminate());
  await expect(command).rejects.toThrow('Communication with server timed out');
  hub.answer = () => ok;
  await expect(socket.pushMessage(TOPIC, {})).resolves.toEqual({});
  expect(joined).toHaveBeenCalledTimes(1);
});

test('a refused connection is told of, and its token is given up for the next one', async () => {
  hub.admits = (token) => token !== 'expired';
  const refused = jest.fn();
  const stop = socket.onRefused(refused);
  await socket.connect('expired');
  await until(() => refused.mock.calls.length > 0);
  await socket.connect('renewed');
  await socket.joinChannel(TOPIC);
  const knocked = hub.tokens.length;
  await new Promise((wait) => setTimeout(wait, 400));
  expect(hub.tokens.slice(knocked)).toEqual([]);
  stop();
});

test('a command never lies in a connection that has died unnoticed: it goes out once, over the next one', async () => {
  await socket.connect('first');
  await socket.joinChannel(TOPIC);
  const receive = jest.fn(() => ok);
  hub.answer = (event) => (event === 'command' ? receive() : ok);
  const dead = [...hub.clients];
  dead.forEach((client) => client.pause());
  await expect(socket.pushMessage(TOPIC, {})).resolves.toEqual({});
  dead.forEach((client) => client.resume()); // what was sent meanwhile arrives after all
  await until(() => hub.clients.size === 1);
  expect([receive.mock.calls.length, hub.joins]).toEqual([1, 2]);
});

test('a connection that follows a dead one has the time that a weak signal takes to open it', async () => {
  await socket.connect('first');
  await socket.joinChannel(TOPIC);
  hub.clients.forEach((client) => client.pause());
  let admit = () => {};
  hub.opening = new Promise((resolve) => (admit = resolve));
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'] });
  const command = socket.pushMessage(TOPIC, {});
  await jest.advanceTimersByTimeAsync(3000); // the dead connection is given up
  while (hub.tokens.length < 2) await new Promise((next) => setImmediate(next));
  await jest.advanceTimersByTimeAsync(4000);
  admit();
  await expect(command).resolves.toEqual({});
  expect(hub.tokens).toHaveLength(2);
  jest.useRealTimers();
});

test('after signing out the next resident joins no channel of the last one', async () => {
  await socket.connect('first');
  await socket.joinChannel(TOPIC);
  socket.disconnect();
  await socket.connect('second');
  await socket.joinChannel('device:hub-2');
  expect(hub.joins).toBe(2);
  expect(socket.findChannel(TOPIC)).toBeUndefined();
});

test('of several joins one succeeds, and a refused one can be tried again', async () => {
  await socket.connect('first');
  hub.answer = () => ({ status: 'error', response: { reason: 'not yours' } });
  await expect(socket.joinChannel(TOPIC)).rejects.toEqual({ reason: 'not yours' });
  hub.answer = () => ok;
  const joins = await Promise.allSettled([socket.joinChannel(TOPIC), socket.joinChannel(TOPIC)]);
  expect(joins).toEqual([
    { status: 'fulfilled', value: socket.findChannel(TOPIC) },
    { status: 'rejected', reason: new Error('already joined') },
  ]);
});

test.each<[string, Reply, unknown]>([
  ['an answer that holds an error', { status: 'ok', response: { error: 'jammed' } }, 'jammed'],
  ['a refusal', { status: 'error', response: { reason: 'offline' } }, { reason: 'offline' }],
  ['no answer in time', undefined, new Error('Communication with server timed out')],
])('a command fails with %s', async (_case, reply, failure) => {
  await socket.connect('first');
  await socket.joinChannel(TOPIC);
  const receive = jest.fn(() => reply);
  hub.answer = (event) => (event === 'command' ? receive() : ok);
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'] });
  const command = expect(socket.pushMessage(TOPIC, { type: 'lock' })).rejects.toEqual(failure);
  while (receive.mock.calls.length === 0) await new Promise((next) => setImmediate(next));
  if (!reply) jest.advanceTimersByTime(10_000);
  await command;
  jest.useRealTimers();
});

test('a command for a channel that was never joined sends nothing', async () => {
  await expect(socket.pushMessage(TOPIC, {})).rejects.toEqual(new Error('No channel found'));
});
