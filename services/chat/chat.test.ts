import { WebSocket } from 'ws';
import { startServices } from '../testing';

const { control, signIn, url } = startServices();

type Reply = { id?: number; result?: Record<string, unknown>; error?: { message: string } };

/** A connection to the chat service, and what it has received. */
async function connect() {
  const socket = new WebSocket(`${url().replace('http', 'ws')}/chat-service`);
  const told: Reply[] = [];
  let lastId = 0;
  socket.onmessage = ({ data }) => void told.push(JSON.parse(String(data)));
  await new Promise((open) => (socket.onopen = open));
  return {
    close: () => socket.close(),
    async ask(op: string, args: object): Promise<Reply> {
      const id = ++lastId;
      socket.send(JSON.stringify({ id, op, args }));
      while (true) {
        const reply = told.find((one) => one.id === id);
        if (reply) return reply;
        await new Promise((next) => setTimeout(next, 5));
      }
    },
  };
}

it('lets residents into their own conversations only, and only with their own token', async () => {
  const { sendbird_token: token } = await signIn('resident@example.test');
  const chat = await connect();
  const refused = { error: expect.anything() };
  const sayHello = (channelUrl: string) =>
    chat.ask('sendTextMessage', { channelUrl, message: 'Hello', data: '' });
  expect(await sayHello('management-101')).toMatchObject(refused);
  expect(await chat.ask('connect', { userId: '102', token })).toMatchObject(refused);
  expect(await chat.ask('connect', { userId: '101', token })).toMatchObject({ result: { userId: '101' } });
  expect(await sayHello('management-101')).toMatchObject({ result: { message: 'Hello' } });
  for (const channelUrl of ['management-103', 'announcements-101', 'constructor'])
    expect(await sayHello(channelUrl)).toMatchObject(refused);
  expect(await chat.ask('constructor', {})).toMatchObject(refused);
  expect((await control('state')).chat.entries['management-103']).toHaveLength(128);
  chat.close();
});
