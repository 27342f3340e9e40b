import type { ServerResponse } from 'node:http';
import { pipeline, Readable } from 'node:stream';
import { completing } from '../addresses';
import { corsHeaders } from './cors';
import { Refusal, Reply } from './reply';
import { findRoute, type Call, type Route } from './routes';

function refusalOf(error: unknown): Refusal {
  if (error instanceof Refusal) return error;
  if (error instanceof URIError) return new Refusal(400, 'This address is not valid.', 'bad_address');
  console.error(error);
  return new Refusal(500, 'Something went wrong.', 'server_error');
}

/** Turns every error into an error reply. */
export const orRefusal = <Answer>(work: Promise<Answer>): Promise<Answer | Reply> =>
  work.catch((error: unknown) => refusalOf(error).reply);

export async function carryOut(routes: Route[], method: string, path: string, call: Call): Promise<Reply> {
  const found = findRoute(routes, method, path);
  if (!found) throw new Refusal(404, 'There is nothing at this address.', 'not_found');
  const answer = await found.route.handle(call, ...found.params);
  return answer instanceof Reply ? answer : new Reply(answer ?? {});
}

const isRaw = (body: unknown): body is string | Buffer => typeof body === 'string' || Buffer.isBuffer(body);

export function send(response: ServerResponse, { status, headers, body }: Reply, origin: string) {
  const raw = isRaw(body);
  if (body instanceof Readable) {
    response.writeHead(status, headers);
    return void pipeline(body, response, () => {}); // the stream ends when either side disconnects
  }
  response.writeHead(status, { ...(!raw && { 'content-type': 'application/json' }), ...headers });
  response.end(raw ? body : JSON.stringify(body, completing(origin)));
}

/**
 * Cuts the connection in the middle of a reply. If nothing had been sent, a browser would repeat the request by itself,
 * and tests couldn't tell one payment from two.
 */
export function cut(response: ServerResponse) {
  response.writeHead(200, { ...corsHeaders, 'content-length': 2 });
  response.write(' ', () => response.destroy());
}
