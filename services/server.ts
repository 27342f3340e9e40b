import { createServer, type IncomingMessage } from 'node:http';
import { servicePaths, type ServiceName } from '@core/localServices';
import { createChat } from './chat/connections';
import { controlRoutes } from './controls/controls';
import { createLog } from './controls/log';
import { createRules, refuses, type Effect } from './controls/rules';
import { carryOut, cut, orRefusal, send } from './http/answer';
import { isRecord, readBody, type Body } from './http/body';
import { corsHeaders, preflightHeaders } from './http/cors';
import { Reply } from './http/reply';
import type { Call } from './http/routes';
import { rootField } from './payments/graphql';
import { routes } from './routes';
import { createHubs } from './socket/hub';
import { createPhoenix, type Phoenix } from './socket/phoenix';
import { createWeb } from './web';
import { createWorld } from './world';

export type Services = { url: string; close: () => Promise<void> };
type Options = {
  /** 0 chooses a free port. */
  port: number;
  /** By default the services can be reached only from this computer, since callers can read and reset all data. */
  host?: string;
  /** The folder of the app's build for the browser. */
  webRoot?: string;
  /** Called with what the app reports to the error service. */
  onErrorReports?: (reports: unknown) => void;
};

const isServiceName = (name: string): name is ServiceName => name in servicePaths;
const serviceNames = Object.keys(servicePaths).filter(isServiceName);
const serviceAt = (path: string) =>
  serviceNames.find((name) => `${path}/`.startsWith(`${servicePaths[name]}/`));

const controlPath = '/__dev';
const isControl = (path: string) => path.startsWith(`${controlPath}/`);
const socketPath = `${servicePaths.socket}/device/websocket`;

function addressOf({ url = '/', headers, method = 'GET' }: IncomingMessage) {
  const [path = '/', ...search] = url.split('?');
  const origin = `http://${headers.host ?? 'localhost'}`;
  return { method, path, query: new URLSearchParams(search.join('?')), origin };
}

const paymentNames = (body: unknown) => ({
  operation: rootField(body),
  variables: isRecord(body) ? body.variables : undefined,
});

const changed = (reply: Reply, { status, headers, body }: Effect) =>
  new Reply(body === undefined ? reply.body : body, { ...reply.headers, ...headers }, status ?? reply.status);

/** Everything outside the phone, on one port. */
export async function createServices({
  port,
  host = 'localhost',
  webRoot,
  onErrorReports,
}: Options): Promise<Services> {
  const world = createWorld();
  const log = createLog();
  const rules = createRules();
  const socket: Phoenix = createPhoenix(
    createHubs(world, (...message) => socket.broadcast(...message), rules),
    log,
    rules,
  );
  const chat = createChat(world, log, rules);
  const controls = controlRoutes({ world, log, rules, socket, chat });
  const web = createWeb(webRoot);

  function callOf(request: IncomingMessage, { value, files }: Body): Call {
    const { origin, query } = addressOf(request);
    const body = isRecord(value) ? value : {};
    const list = Array.isArray(value) ? value : [];
    return { world, origin, query, headers: request.headers, body, list, files };
  }

  async function answerControl(request: IncomingMessage): Promise<Reply> {
    const { method, path } = addressOf(request);
    const call = callOf(request, await readBody(request));
    return carryOut(controls, method, path.slice(controlPath.length), call);
  }

  /** Returns nothing if a rule cuts the connection. */
  async function answerService(service: ServiceName, request: IncomingMessage): Promise<Reply | undefined> {
    const { method, path, query } = addressOf(request);
    const headers = { ...request.headers };
    const entry = log.add({ service, method, path, query: Object.fromEntries(query), headers });
    const body = await readBody(request);
    Object.assign(entry, { body: body.value, parts: body.parts });
    if (service === 'errors') onErrorReports?.(body.value);
    if (service === 'payments') Object.assign(entry, paymentNames(body.value));

    const effect = rules.take(entry);
    await rules.waitToBegin(effect);
    const inner = path.slice(servicePaths[service].length);
    const reply = refuses(effect)
      ? new Reply({})
      : await orRefusal(carryOut(routes[service] ?? [], method, inner, callOf(request, body)));
    await rules.wait(effect);
    if (effect.drop) return undefined;
    const final = changed(reply, effect);
    entry.status = final.status;
    return final;
  }

  async function answer(request: IncomingMessage): Promise<Reply | undefined> {
    const { method, path } = addressOf(request);
    if (method === 'OPTIONS') return new Reply('', preflightHeaders, 204);
    if (isControl(path)) return answerControl(request);
    const service = serviceAt(path);
    return service ? answerService(service, request) : web(request, path);
  }

  const server = createServer(async (request, response) => {
    const { path, origin } = addressOf(request);
    const reply = await orRefusal(answer(request));
    if (!reply) return cut(response);
    const headers = { ...(!isControl(path) && corsHeaders), ...reply.headers };
    send(response, new Reply(reply.body, headers, reply.status), origin);
  });

  server.on('upgrade', (request, connection, head) => {
    const { method, path, query, origin } = addressOf(request);
    if (path === servicePaths.chat) return void chat.connect(request, connection, head, origin);
    if (path !== socketPath) return connection.destroy();
    const status = socket.connect(request, connection, head, query);
    const headers = { ...request.headers };
    log.add({ service: 'socket', method, path, query: Object.fromEntries(query), headers, status });
  });

  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, host, resolve);
  });
  const address = server.address();
  const openPort = typeof address === 'object' && address ? address.port : port;

  return {
    url: `http://localhost:${openPort}`,
    async close() {
      rules.clear();
      socket.close();
      chat.setOpen(false);
      server.closeAllConnections();
      await new Promise((resolve) => server.close(resolve));
    },
  };
}
