import { connect } from 'node:net';
import { text } from 'node:stream/consumers';
import { startServices } from './testing';

const { call, control, signIn, url } = startServices();

it('lets other origins send every header and read the paging ones', async () => {
  const preflight = await call('/api/users/101', { method: 'OPTIONS' });
  const allowed = preflight.headers.get('access-control-allow-headers')?.split(', ');
  expect(allowed).toEqual(
    expect.arrayContaining([
      'authorization',
      'content-type',
      'x-api-version',
      'x-client-type',
      'x-client-version',
      'x-api-key',
      'internal-api-key',
    ]),
  );
  expect(preflight.headers.get('access-control-allow-methods')).toMatch(/PUT.*PATCH.*DELETE/);

  const refused = await call('/api/nowhere');
  expect(refused).toMatchObject({ status: 404, body: { error_code: 'not_found' } });
  expect(refused.headers.get('access-control-allow-origin')).toBe('*');
  expect(refused.headers.get('access-control-expose-headers')).toBe('total-pages, page-number');
});

/** Sends the path as it is. An HTTP client would normalise it first. */
async function raw(path: string) {
  const { hostname, port } = new URL(url());
  const socket = connect(Number(port), hostname);
  socket.write(`GET ${path} HTTP/1.1\r\nhost: x\r\nconnection: close\r\n\r\n`);
  return text(socket);
}

it('serves the app at its own addresses and no file beside it', async () => {
  expect((await call('/community/12')).body).toContain('<div id="root">');
  expect((await call('/missing.js')).status).toBe(404);
  for (const path of ['/../package.json', '/..%2fpackage.json', '/%2e%2e/package.json', '/%00', '/%'])
    expect(await raw(path)).not.toContain('"tolva"');
  expect((await call('/')).status).toBe(200);
});

it('keeps residents to their own records', async () => {
  const { id_token: token } = await signIn('resident@example.test');
  for (const path of [
    'users/102',
    'units/202',
    'units/202/documents',
    'properties/13/info',
    'users/102/balance',
  ])
    expect([path, (await call(`/api/${path}`, { token })).status]).toEqual([path, 403]);
});

it('shows an uploaded picture, and nothing that could run as a page', async () => {
  const { id_token: token } = await signIn('resident@example.test');
  const upload = (type: string) => {
    const body = new FormData();
    body.append('file', new File(['<svg/>'], 'me', { type }));
    return call('/api/users/101/upload', { token, body });
  };
  expect((await upload('text/html')).status).toBe(422);
  expect((await upload('image/svg+xml')).status).toBe(200);
  const { picture } = (await call('/api/users/101', { token })).body;
  const shown = await call(picture.slice(url().length));
  expect(shown.body).toBe('<svg/>');
  expect(shown.headers.get('content-security-policy')).toContain('sandbox');
});

it('changes only the given days and fields of a schedule', async () => {
  const { id_token: token } = await signIn('resident@example.test');
  const body = { schedule_items: { Monday: { home_heat_setpoint: 64 } } };
  const { schedule_items } = (await call('/api/schedules/701', { method: 'PUT', token, body })).body;
  expect(schedule_items.Monday).toMatchObject({ home_heat_setpoint: 64, home_cool_setpoint: 75 });
  expect(schedule_items.Tuesday.home_heat_setpoint).toBe(68);
});

it('keeps what the payments service is told', async () => {
  const { payment_token_info } = await signIn('resident@example.test');
  const ask = async (query: string, variables?: object) =>
    (
      await call('/payments-service/graphql', {
        token: payment_token_info?.access_token,
        body: { query, variables },
      })
    ).body;
  await ask('mutation ($input: PaymentReminderInput!) { setPaymentReminder(input: $input) { email } }', {
    input: { email: 'new@example.test', frequency: 'Q' },
  });
  const { data } = await ask('{ getPaymentReminder { email mobile frequency } }');
  expect(data.getPaymentReminder).toEqual({ email: 'new@example.test', mobile: null, frequency: 'Q' });
  const { errors } = await ask('{ getResident(id: 102) { contactEmail } }');
  expect(errors).toMatchObject([{ message: 'Resident not found', path: ['getResident'] }]);
});

it('survives a route that fails', async () => {
  const { id_token: token } = await signIn('resident@example.test');
  const report = jest.spyOn(console, 'error').mockImplementation(() => {});
  await control('state', { terms: null }, 'PATCH');
  expect((await call('/api/terms-and-conditions/latest', { token })).status).toBe(500);
  expect(report).toHaveBeenCalled();
  report.mockRestore();
});
