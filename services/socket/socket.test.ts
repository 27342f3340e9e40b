import { once } from 'node:events';
import { WebSocket } from 'ws';
import type { DeviceEvent } from '@core/api/types';
import { commands } from '@/vocabulary/hubCommands';
import { startServices } from '../testing';

const { call, control, requests, signIn, url } = startServices();
const hub = 'device:HUB-201';
const unlock = commands.lock.unlock('HUB-201-1');

let sockets: WebSocket[] = [];
afterEach(() => {
  for (const socket of sockets) socket.terminate();
  sockets = [];
});

function open(token: string) {
  const address = `${url().replace('http', 'ws')}/socket/device/websocket?vsn=2.0.0&token=${token}`;
  const socket = new WebSocket(address);
  sockets.push(socket);
  return socket;
}

async function connect() {
  const socket = open((await signIn('resident@example.test')).id_token);
  const frames: unknown[][] = [];
  socket.on('message', (data) => frames.push(JSON.parse(String(data))));
  await once(socket, 'open');
  let ref = 0;
  return {
    socket,
    frames,
    /** Returns the payload of the reply. */
    async push(topic: string, event: string, payload: object = {}) {
      const own = String(++ref);
      socket.send(JSON.stringify(['1', own, topic, event, payload]));
      for (;;) {
        const reply = frames.find((frame) => frame[1] === own);
        if (reply) return reply[4];
        await once(socket, 'message');
      }
    },
  };
}

it('joins the hub of the own home only, and tells what a command changed', async () => {
  const { push, frames } = await connect();
  expect(await push(hub, 'command', unlock)).toMatchObject({ status: 'error' });
  expect(await push('device:HUB-203', 'phx_join')).toMatchObject({ status: 'error' });
  expect(await push(hub, 'phx_join')).toMatchObject({ status: 'ok' });
  expect(await push(hub, 'command', unlock)).toEqual({ status: 'ok', response: {} });
  expect(frames).toContainEqual([null, null, hub, 'update', { body: { id: 2011, state: 'unlocked' } }]);
  expect((await control('state')).devices[2011].last_state.data.state).toBe('unlocked');
  expect((await requests()).at(-1)).toMatchObject({ service: 'socket', operation: 'command', body: unlock });
});

it.each([
  [{ body: { error: 'jammed' } }, { status: 'ok', response: { error: 'jammed' } }],
  [{ status: 500 }, { status: 'error', response: {} }],
])('answers a command as the rule %j says, without carrying it out', async (rule, reply) => {
  const { push } = await connect();
  await push(hub, 'phx_join');
  await control('rules', { event: 'command', ...rule });
  expect(await push(hub, 'command', unlock)).toEqual(reply);
  expect((await control('state')).devices[2011].last_state.data.state).toBe('locked');
});

it.each<[string, object[], string[]]>([
  ['answers, then tells of it', [], ['success', 'event 1800']],
  ['tells of it before a slow answer', [{ delay: 500 }], ['event 1800', 'success']],
  ['keeps silent when it has to', [{ drop: true }], ['event 1800']],
])('keeps a new door code, and %s', async (_case, rules, expected) => {
  const { push, frames, socket } = await connect();
  await push(hub, 'phx_join');
  for (const rule of rules) await control('rules', { event: 'answer', ...rule });
  const code = { code: '1234', type: 'resident', unitId: 201 };
  const command = commands.lock.createCode('HUB-201-1', code);
  expect(await push(hub, 'command', command)).toEqual({ status: 'ok', response: {} });
  const getTold = () =>
    frames.flatMap(([, , , event, payload]) => (event === 'update' ? [payload as DeviceEvent] : []));
  while (getTold().length < expected.length) await once(socket, 'message');
  expect(getTold().map(({ status, event_code }) => status ?? `event ${event_code}`)).toEqual(expected);
  expect((await control('state')).lock_codes[2011]).toContainEqual(expect.objectContaining({ code: '1234' }));
});

it('creates no door code when it has to refuse', async () => {
  const { push, frames } = await connect();
  await push(hub, 'phx_join');
  await control('rules', { event: 'answer', status: 500 });
  const code = { code: '1234', type: 'resident', unitId: 201 };
  await push(hub, 'command', commands.lock.createCode('HUB-201-1', code));
  const getAnswer = () => frames.map((frame) => frame[4] as DeviceEvent).find(({ tag }) => tag);
  while (!getAnswer()) await push('phoenix', 'heartbeat');
  expect(getAnswer()?.status).toBe('error');
  expect((await control('state')).lock_codes[2011]).toHaveLength(2);
});

it('finds what waits to be found, and keeps the name that it is given', async () => {
  const { push, frames } = await connect();
  await push(hub, 'phx_join');
  await push(hub, 'command', commands.hub.include('HUB-201'));
  const find = () =>
    frames.map((frame) => frame[4] as DeviceEvent).find(({ event_code }) => event_code === 1);
  while (!find()) await push('phoenix', 'heartbeat');
  const { id_token: token } = await signIn('resident@example.test');
  const id = find()?.resource?.id;
  await call(`/api/devices/${id}`, { method: 'PUT', token, body: { name: 'Plug' } });
  const { body } = await call('/api/devices?unit_id=201', { token });
  expect(body).toContainEqual(expect.objectContaining({ id, name: 'Plug', type: 'switch' }));
});

it('gives the history in pages, of all devices or of one kind', async () => {
  const { id_token: token } = await signIn('resident@example.test');
  const pages = async (more: string) => {
    const { body, headers } = await call(`/api/events?unit_id=201&page=2&page_size=50&${more}`, { token });
    return [body.length, headers.get('page-number'), headers.get('total-pages')];
  };
  expect(await pages('')).toEqual([50, '2', '3']);
  expect(await pages('device_type=door_lock')).toEqual([22, '2', '2']);
  expect(await pages('inserted_at%20%3E%202999-01-01T00:00:00.000Z')).toEqual([0, '2', '1']);
});

it('pushes, cuts and refuses on demand', async () => {
  const { socket, frames, push } = await connect();
  await push(hub, 'phx_join');
  const message = { topic: hub, event: 'update', payload: { event_code: 1 } };
  expect(await control('socket', message)).toEqual({ delivered: 1 });
  await push('phoenix', 'heartbeat');
  expect(frames).toContainEqual([null, null, hub, 'update', { event_code: 1 }]);

  const closed = once(socket, 'close');
  await control('socket', { close: true, refuse: 1 });
  await closed;
  const { id_token } = await signIn('resident@example.test');
  expect(await once(open(id_token), 'error')).toMatchObject([{ message: expect.stringContaining('403') }]);
  await once(open(id_token), 'open');
});

it('refuses an expired token', async () => {
  const { id_token } = await signIn('resident@example.test');
  await control('expire', { token: 'id' });
  expect(await once(open(id_token), 'error')).toMatchObject([{ message: expect.stringContaining('403') }]);
});
