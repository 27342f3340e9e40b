import { startServices } from '../testing';

const { call, control, requests, signIn } = startServices();

describe('rules', () => {
  const statuses = async (count: number) => {
    const seen: number[] = [];
    for (let i = 0; i < count; i++) seen.push((await call('/versions/api/v1/versions/check')).status);
    return seen;
  };

  it.each([
    ['once', {}, [503, 401, 401]],
    ['a number of times', { times: 2 }, [503, 503, 401]],
    ['without end', { times: 0 }, [503, 503, 503]],
    ['only for its path', { path: '/versions/*/other' }, [401, 401, 401]],
    ['only for its method', { method: 'post' }, [401, 401, 401]],
  ])('apply %s', async (_name, rule, expected) => {
    await control('rules', { path: '/versions/*', status: 503, ...rule });
    expect(await statuses(3)).toEqual(expected);
  });

  it('use counted rules one after the other, over the endless ones', async () => {
    await control('rules', { headers: { 'x-always': 'yes' }, times: 0 });
    await control('rules', { status: 500 });
    await control('rules', { status: 502, body: { friendly_error: 'Down' } });
    expect((await call('/api/ping')).status).toBe(500);
    const second = await call('/api/ping');
    expect(second).toMatchObject({ status: 502, body: { friendly_error: 'Down' } });
    expect(second.headers.get('x-always')).toBe('yes');
  });

  it('refuse a field that no rule has', async () => {
    expect((await call('/__dev/rules', { body: { pth: '/api/*' } })).status).toBe(400);
  });

  const renamed = async (rule: object) => {
    const { id, id_token } = await signIn('resident@example.test');
    await control('rules', { method: 'PUT', ...rule });
    const change = call(`/api/users/${id}`, { method: 'PUT', token: id_token, body: { login: 'jr' } });
    const outcome = await change.then(
      ({ status }) => status,
      () => 'no reply',
    );
    return [outcome, (await control('state')).users[id].login];
  };

  it.each([
    ['cut after the request was carried out', { drop: true }, ['no reply', 'jr']],
    ['cut before it', { drop: 'before' }, ['no reply', 'resident']],
    ['answered with a failure', { status: 500 }, [500, 'resident']],
    ['slow', { delay: 20 }, [200, 'jr']],
    ['slow to begin', { lag: 20 }, [200, 'jr']],
  ])('leave the state as a server would when the reply is %s', async (_name, rule, expected) => {
    expect(await renamed(rule)).toEqual(expected);
  });

  it('hold a reply back until its gate opens', async () => {
    await control('rules', { path: '/flags', hold: 'flags' });
    let isThere = false;
    const held = call('/flags', { body: {} }).then(() => (isThere = true));
    await call('/flags', { body: {} });
    expect(isThere).toBe(false);
    await control('release', { hold: 'flags' });
    await held;
  });
});

it('changes the state record by record: null removes, lists are replaced', async () => {
  await control(
    'state',
    { users: { 101: { title: 'Captain', pms_user: null, accepted_terms: [] } } },
    'PATCH',
  );
  const { users } = await control('state');
  expect(users[101]).toMatchObject({ title: 'Captain', email: 'resident@example.test', accepted_terms: [] });
  expect(users[101]).not.toHaveProperty('pms_user');
  await control('reset', {});
  expect((await control('state')).users[101].accepted_terms).toEqual([1]);
});

it('lists what the services were sent', async () => {
  const form = new FormData();
  form.append('name', 'Rex');
  form.append('color[]', 'brown');
  form.append('color[]', 'white');
  form.append('details[description]', 'Good dog');
  form.append('photo', new File(['12345'], 'rex.png', { type: 'image/png' }));
  await call('/api/community/NDI%3D/like?page=2', { body: form });
  await call('/payments-service/graphql', {
    body: { query: 'query Mine($id: ID!) { getResident(id: $id) { userId } }', variables: { id: 1 } },
  });

  const [first, second] = await requests();
  expect(first).toMatchObject({
    n: 1,
    service: 'api',
    method: 'POST',
    path: '/api/community/NDI%3D/like',
    query: { page: '2' },
    body: { name: 'Rex', color: ['brown', 'white'], details: { description: 'Good dog' } },
    status: 401,
  });
  expect(first?.parts?.at(-1)).toEqual({ name: 'photo', filename: 'rex.png', type: 'image/png', size: 5 });
  expect(second).toMatchObject({ operation: 'getResident', variables: { id: 1 }, status: 401 });
});
