import type { AuthInfo } from '@core/api/types';
import type { Entry } from './controls/log';
import { demoPassword } from './demoAccounts';
import { createServices, type Services } from './server';

type Sent = { method?: string; token?: string; body?: unknown; headers?: Record<string, string> };

/** The services on a free port for the tests of one file, and a client for them. */
export function startServices() {
  let services: Services;
  beforeAll(async () => {
    services = await createServices({ port: 0, webRoot: 'public' });
  });
  beforeEach(() => call('/__dev/reset', { body: {} }));
  afterAll(() => services.close());

  async function call(path: string, { method, token, body, headers }: Sent = {}) {
    const reply = await fetch(services.url + path, {
      method: method ?? (body === undefined ? 'GET' : 'POST'),
      headers: { ...(token && { authorization: `Bearer ${token}` }), ...headers },
      body: body === undefined || body instanceof FormData ? body : JSON.stringify(body),
    });
    const text = await reply.text();
    const isJson = reply.headers.get('content-type') === 'application/json';
    return { status: reply.status, headers: reply.headers, body: isJson ? JSON.parse(text) : text };
  }

  const control = async (name: string, body?: unknown, method?: string) =>
    (await call(`/__dev/${name}`, { body, method })).body;

  return {
    call,
    control,
    url: () => services.url,
    requests: (): Promise<Entry[]> => control('requests'),
    async signIn(email: string, more: object = {}): Promise<AuthInfo> {
      const reply = await call('/api/login', {
        body: { user_or_email: email, password: demoPassword, ...more },
      });
      expect(reply.status).toBe(200);
      return reply.body;
    },
  };
}
