import type { IncomingHttpHeaders } from 'node:http';
import type { User } from '../state/people';
import type { World } from '../world';
import type { Fields, UploadedFile } from './body';
import { Refusal } from './reply';

/** A request on its way through a route. */
export type Call = {
  world: World;
  /** Where the caller reached these services; addresses in replies begin with it. */
  origin: string;
  headers: IncomingHttpHeaders;
  query: URLSearchParams;
  /** The fields of a JSON or form body. */
  body: Fields;
  /** The entries of a body that is a list. */
  list: unknown[];
  files: UploadedFile[];
};
export type UserCall = Call & { user: User };

export type Route = {
  method: string;
  segments: string[];
  handle: (call: Call, ...params: string[]) => unknown;
};

function bearer(call: Call, kind: 'id' | 'payment'): UserCall {
  const token = call.headers.authorization?.replace(/^Bearer\s*/i, '') ?? '';
  const id = call.world.tokens.read(kind, token);
  const user = id === undefined ? undefined : call.world.state.users[id];
  if (!user || user.status === 'closed') throw new Refusal(401, 'Please sign in again.', 'unauthorized');
  return { ...call, user };
}

const segmentsOf = (path: string) => path.split('/').filter(Boolean);

/** `handle` gets the call and then the values of the path's `:name` segments. A last segment `*` matches any rest. */
function verbs<Admitted>(admit: (call: Call) => Admitted) {
  const verb =
    (method: string) =>
    (path: string, handle: (call: Admitted, ...params: string[]) => unknown): Route => ({
      method,
      segments: segmentsOf(path),
      handle: (call, ...params) => handle(admit(call), ...params),
    });
  return {
    get: verb('GET'),
    post: verb('POST'),
    put: verb('PUT'),
    patch: verb('PATCH'),
    delete: verb('DELETE'),
    any: verb('*'),
  };
}

export const anyone = verbs((call) => call);
export const resident = verbs((call) => bearer(call, 'id'));
export const payer = verbs((call) => bearer(call, 'payment'));

const isParameter = (segment: string) => segment.startsWith(':');

function match({ segments }: Route, given: string[]): string[] | undefined {
  const open = segments.at(-1) === '*';
  if (open ? given.length < segments.length - 1 : given.length !== segments.length) return undefined;
  const fits = segments.every(
    (segment, i) => segment === '*' || isParameter(segment) || segment === given[i],
  );
  return fits ? given.filter((_, i) => isParameter(segments[i] ?? '')) : undefined;
}

/** If several routes match, the one with the fewest parameters is used. */
export function findRoute(routes: Route[], method: string, path: string) {
  const given = segmentsOf(path).map(decodeURIComponent);
  return routes
    .filter((route) => route.method === method || route.method === '*')
    .flatMap((route) => {
      const params = match(route, given);
      return params ? [{ route, params }] : [];
    })
    .sort((a, b) => a.params.length - b.params.length)[0];
}
