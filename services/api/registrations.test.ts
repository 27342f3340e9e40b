import { startServices } from '../testing';

const { call, signIn } = startServices();

const form = (fields: [name: string, value: string][], files: Record<string, File> = {}) => {
  const body = new FormData();
  for (const [name, value] of fields) body.append(name, value);
  for (const [name, file] of Object.entries(files)) body.append(name, file);
  return body;
};

it('reads lists, records, numbers and pictures from a form, and answers a change with the whole record', async () => {
  const { id_token: token } = await signIn('resident@example.test');
  const fields: [string, string][] = [
    ['id', '33'],
    ['name', 'Rex'],
    ['weight', '12'],
    ['color[]', 'black'],
    ['photo_url', 'old'],
  ];
  const photo = new File(['<svg/>'], 'rex.svg', { type: 'image/svg+xml' });
  const body = form(fields, { photo });
  const created = (await call('/api/properties/11/registration/pet', { token, body })).body;
  expect(created).toMatchObject({ name: 'Rex', weight: 12, color: ['black'], status: 'pending' });
  expect(created.id).not.toBe('33');
  expect(created.photo_url).toContain('/uploads/');

  const change = { method: 'PUT', token, body: form([['color[]', '']]) };
  const { body: changed } = await call(`/api/pets/${created.id}/registration/pet`, change);
  expect(changed).toEqual({ ...created, color: [] });
});

it('shows nobody the registrations and packages of others', async () => {
  const { id_token: token } = await signIn('linked@example.test');
  for (const path of [
    'pets/31/registration/pet',
    'visitors/51',
    'users/103/registration/vehicle/41',
    'packages/7',
  ])
    expect([path, (await call(`/api/${path}`, { token })).status]).toEqual([path, 404]);
});
