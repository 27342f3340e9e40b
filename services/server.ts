import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import { servicePaths, type ServiceName } from '@core/localServices';
import { completing } from './addresses';
import { controlRoutes } from './controls/controls';
import { createLog, type Entry } from './controls/log';
import { createRules, refuses, type Effect } from './controls/rules';
import { isRecord, readBody, type Body } from './http/body';
import { corsHeaders, preflightHeaders } from './http/cors';
import { Refusal, Reply } from './http/reply';
import { findRoute, type Call, type Route } from './http/routes';
import { routes } from './routes';
import { createWeb } from './web';
import { createWorld } from './world';

export type Services = { url: string; close: () => Promise<void> };
type Options = {
  /** 0 takes a free one. */
  port: number;
  /** The folder of the app's build for the browser. */
  webRoot?: string;
};

const isServiceName = (name: string): name is ServiceName => name in servicePaths;
const serviceNames = Object.keys(servicePaths).filter(isServiceName);
const serviceOf = (path: string) =>
  serviceNames.find((name) => `${path}/`.startsWith(`${servicePaths[name]}/`));

const notFound = () => new Refusal(404, 'There is nothing at this address.', 'not_found');

async function carryOut(available: Route[], method: string, path: string, call: Call): Promise<Reply> {
  const found = findRoute(available, method, path);
  if (!found) throw notFound();
  const answer = await found.route.handle(call, ...found.params);
  return answer instanceof Reply ? answer : new Reply(answer ?? {});
}

function refusalOf(error: unknown): Refusal {
  if (error instanceof Refusal) return error;
  if (error instanceof URIError) return new Refusal(400, 'This address is not valid.', 'bad_address');
  console.error(error);
  return new Refusal(500, 'Something went wrong.', 'server_error');
}

const isRaw = (body: unknown): body is string | Buffer => typeof body === 'string' || Buffer.isBuffer(body);

function send(response: ServerResponse, { status, headers, body }: Reply, origin: string) {
  const raw = isRaw(body);
  response.writeHead(status, { ...(!raw && { 'content-type': 'application/json' }), ...headers });
  response.end(raw ? body : JSON.stringify(body, completing(origin)));
}

const changed = (reply: Reply, { status, headers, body }: Effect) =>
  new Reply(body === undefined ? reply.body : body, { ...reply.headers, ...headers }, status ?? reply.status);

/** Everything outside the phone, on one port. */
export async function createServices({ port, webRoot }: Options): Promise<Services> {
  const world = createWorld();
  const log = createLog();
  const rules = createRules();
  const controls = controlRoutes({ world, log, rules });
  const web = createWeb(webRoot);

  async function serve(request: IncomingMessage, response: ServerResponse) {
    const method = request.method ?? 'GET';
    const [path = '/', search = ''] = (request.url ?? '/').split(/\?(.*)/s);
    const origin = `http://${request.headers.host ?? 'localhost'}`;
    const query = new URLSearchParams(search);

    const callWith = ({ value, files }: Body): Call => ({
      world,
      origin,
      headers: request.headers,
      query,
      body: isRecord(value) ? value : {},
      files,
    });

    async function answerControl(): Promise<Reply> {
      const call = callWith(await readBody(request));
      return carryOut(controls, method, path.slice('/__dev'.length), call);
    }

    async function answerService(service: ServiceName) {
      const headers = { ...request.headers };
      const entry: Entry = log.add({ service, method, path, query: Object.fromEntries(query), headers });
      const body = await readBody(request);
      Object.assign(entry, { body: body.value, parts: body.parts });
      const effect = rules.take(entry);
      const inner = path.slice(servicePaths[service].length);
      const reply = refuses(effect)
        ? new Reply({})
        : await carryOut(routes[service] ?? [], method, inner, callWith(body)).catch(
            (error: unknown) => refusalOf(error).reply,
          );
      await rules.wait(effect);
      if (effect.drop) return request.socket.destroy();
      const final = changed(reply, effect);
      entry.status = final.status;
      send(response, new Reply(final.body, { ...corsHeaders, ...final.headers }, final.status), origin);
    }

    const service = serviceOf(path);
    if (method === 'OPTIONS') send(response, new Reply('', preflightHeaders, 204), origin);
    else if (path.startsWith('/__dev/')) send(response, await answerControl(), origin);
    else if (service) await answerService(service);
    else send(response, await web(request, path), origin);
  }

  const server = createServer((request, response) => {
    serve(request, response).catch((error: unknown) => {
      if (response.headersSent) response.destroy();
      else send(response, refusalOf(error).reply, '');
    });
  });

  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, resolve);
  });
  const address = server.address();
  const actualPort = typeof address === 'object' && address ? address.port : port;

  return {
    url: `http://localhost:${actualPort}`,
    async close() {
      rules.clear();
      server.closeAllConnections();
      await new Promise((resolve) => server.close(resolve));
    },
  };
}
