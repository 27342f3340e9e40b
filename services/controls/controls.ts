import type { ChatService } from '../chat/connections';
import { textOf } from '../http/body';
import { Refusal } from '../http/reply';
import { anyone, type Route } from '../http/routes';
import { merged } from '../state/merge';
import { resetWorld, type World } from '../world';
import type { Phoenix } from '../socket/phoenix';
import type { Log } from './log';
import type { Rules } from './rules';

type Controlled = { world: World; log: Log; rules: Rules; socket: Phoenix; chat: ChatService };

/** `/__dev`: lets browser tests, and developers who want to see failures, read and control the services. */
export const controlRoutes = ({ world, log, rules, socket, chat }: Controlled): Route[] => [
  anyone.post('/reset', () => {
    resetWorld(world);
    rules.clear();
    socket.refuse(0);
    chat.setOpen(true);
    log.clear();
    return {};
  }),

  anyone.get('/state', () => world.state),
  anyone.patch('/state', ({ body }) => (world.state = merged(world.state, body))),

  anyone.get('/requests', () => log.all()),

  anyone.post('/rules', ({ body }) => rules.add(body)),
  anyone.post('/release', ({ body }) => ({ released: rules.release(textOf(body.hold)) })),

  anyone.post('/expire', ({ body }) => {
    if (body.token !== 'id' && body.token !== 'payment')
      throw new Refusal(400, 'The token is "id" or "payment".', 'invalid_token');
    world.tokens.expire(body.token);
    return {};
  }),

  anyone.post('/socket', ({ body: { topic, event, payload, close, refuse } }) => {
    if (refuse !== undefined) socket.refuse(Number(refuse));
    if (close) socket.close();
    return topic ? { delivered: socket.broadcast(textOf(topic), textOf(event), payload ?? {}) } : {};
  }),

  anyone.post('/chat', ({ body }) => {
    if (typeof body.open === 'boolean') chat.setOpen(body.open);
    return body.channel ? chat.write(body) : {};
  }),

  // only a tapped notification has an effect in the app
  anyone.post('/push', ({ body: { tapped, ...push } }) => {
    if (tapped) world.taps.add(push.notification ?? push);
    return {};
  }),
];
