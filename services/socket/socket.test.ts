import { once } from 'node:events';
import { WebSocket } from 'ws';
import { startServices } from '../testing';

const { control, requests, signIn, url } = startServices();
const hub = 'device:HUB-201';
const unlock = { command: { device_address: 'HUB-201-1', state: 'unlocked' } };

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
    /** Gives the payload of the reply. */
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
