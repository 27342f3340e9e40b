import { textOf } from '../http/body';
import { Refusal } from '../http/reply';
import { anyone, type Route } from '../http/routes';
import { merged } from '../state/merge';
import { resetWorld, type World } from '../world';
import type { Log } from './log';
import type { Rules } from './rules';

type Controlled = { world: World; log: Log; rules: Rules };

/** `/__dev`: what the browser checks, and whoever wants to see a bad day, may ask of and tell the services. */
export const controlRoutes = ({ world, log, rules }: Controlled): Route[] => [
  anyone.post('/reset', () => {
    resetWorld(world);
    rules.clear();
    log.clear();
    return {};
  }),

  anyone.get('/state', () => world.state),
  anyone.patch('/state', ({ body }) => Object.assign(world.state, merged(world.state, body))),

  anyone.get('/requests', () => log.all()),

  anyone.post('/rules', ({ body }) => rules.add(body)),
  anyone.post('/release', ({ body }) => ({ released: rules.release(textOf(body.hold)) })),

  anyone.post('/expire', ({ body }) => {
    if (body.token !== 'id' && body.token !== 'payment')
      throw new Refusal(400, 'The token is "id" or "payment".', 'invalid_token');
    world.tokens.expire(body.token);
    return {};
  }),
];
