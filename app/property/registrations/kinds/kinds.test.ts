import { api } from '@core/api';
import type { PetRegistration, VehicleRegistration, VisitorRegistration } from '@core/api/types';
import { kinds } from '.';
import type { Values } from './fields';

jest.mock('@core/api', () => ({ api: {} }));

const owner = { userId: 101, unitId: 201, propertyId: 11, userName: 'Ada King' };
const pet: PetRegistration = {
  id: 1,
  name: 'Rex',
  status: 'rejected',
  color: ['black'],
  weight: 12,
};
const vehicle: VehicleRegistration = { id: 2, plate_number: 'KLM 1', type: 'car', year: 2019 };
const visitor: VisitorRegistration = {
  visitor_id: 3,
  visitor_first_name: 'maria',
  visitor_last_name: 'Ortiz',
  visitor_phone: '+15125550188',
  details: { description: 'Mother', photo: 'https://pictures.test/3' },
};

const answer = (operations: Partial<Record<keyof typeof api, (...sent: never[]) => unknown>>) =>
  Object.assign(api, operations);

beforeEach(() =>
  answer({
    getPetRegistration: async () => pet,
    getVehicleRegistration: async () => vehicle,
    getVisitor: async () => visitor,
  }),
);

const sent = jest.fn();
const keep = async ({ body }: { body: object }) => sent(body) ?? {};

test.each<[keyof typeof kinds, Values, object | undefined]>([
  ['pet', {}, undefined],
  ['pet', { weight: '12.0', breed: '' }, undefined],
  ['pet', { weight: '' }, { weight: '' }],
  ['pet', { weight: '12 lbs' }, { weight: '12 lbs' }],
  ['pet', { weight: '12,0' }, undefined],
  ['pet', { weight: '12,5' }, { weight: '12.5' }],
  ['pet', { color: [], owner: 'Somebody' }, { color: [] }],
  ['pet', { color: ['black', 'white'], therapy: 'false' }, { color: ['black', 'white'], therapy: 'false' }],
  ['vehicle', { type: 'truck', year: '2019' }, { type: 'truck' }],
  ['vehicle', { year: '2020', plate_number: 'klm 1' }, { year: '2020', plate_number: 'klm 1' }],
  ['visitor', { visitor_phone: '(512) 555-0188' }, undefined],
  ['visitor', { visitor_phone: '(512) 555-0189' }, { visitor_phone: '(512) 555-0189' }],
  ['visitor', { visitor_phone: '+51 2555 0188' }, { visitor_phone: '+51 2555 0188' }], // in Peru
  ['visitor', { name: 'Maria Ortiz' }, { visitor_first_name: 'Maria', visitor_last_name: 'Ortiz' }],
  ['visitor', { name: ' Maria ' }, { visitor_first_name: 'Maria', visitor_last_name: '' }],
  ['visitor', { description: '' }, { details: { description: '', photo: 'https://pictures.test/3' } }],
])('a %s with %j: %j is sent', async (type, entered, body) => {
  sent.mockReset();
  answer({ updatePet: keep, updateVehicle: keep, updateVisitor: keep });
  const stored = await kinds[type].get(owner, 7);
  const changed = await stored.update(owner, { ...stored.values, ...entered }, {});
  expect(sent.mock.calls).toEqual(body ? [[body]] : []);
  expect(changed === stored).toBe(!body);
});

test.each<[keyof typeof kinds, Values, object]>([
  [
    'pet',
    { weight: '12.7', housebroken: 'false' },
    { weight: 12, housebroken: 'false', color: [], unit_id: 201 },
  ],
  ['pet', { weight: 'heavy', name: 'Rex' }, { name: 'Rex', color: [], unit_id: 201 }],
  ['vehicle', { make: 'Saab' }, { make: 'Saab', unit_id: 201, property_id: 11 }],
])('a new %s with %j is sent as %j', async (type, entered, body) => {
  sent.mockReset();
  answer({ createPet: keep, createVehicle: keep });
  const kind = kinds[type];
  await kind.create(owner, { ...kind.getNewValues(owner), ...entered }, {});
  expect(sent).toHaveBeenCalledWith({ ...body, resident_user_id: 101 });
});

test('a visitor without a name has an empty field, and visits whoever is signed in', async () => {
  answer({ getVisitor: async () => ({}) });
  expect((await kinds.visitor.get(owner, 3)).values.name).toBe('');
  expect(kinds.visitor.getNewValues(owner)).toMatchObject({ name: '', visiting: 'Ada King' });
  const createVisitor = jest.fn(async () => ({ visitor_id: 9 }));
  answer({ createVisitor });
  const id = await kinds.visitor.create(owner, { ...kinds.visitor.getNewValues(owner), name: 'Bo' }, {});
  expect(id).toBe(9);
  expect(createVisitor.mock.calls[0]).toMatchObject([
    { visitor_first_name: 'Bo', resident_first_name: 'Ada', resident_last_name: 'King' },
  ]);
});

test('what the service has no value for is empty, but who or what it is has a name to press', async () => {
  answer({
    getPetRegistration: async () => ({ type: 'guinea_pig' }),
    getVehicleRegistration: async () => ({ plate_number: '', model: 'Outback' }),
    getVisitor: async () => ({ visitor_first_name: 'Bo' }),
  });
  const shown = await Promise.all(Object.values(kinds).map((kind) => kind.get(owner, 1)));
  expect(shown.map(({ row, secondaryText, values }) => [row, secondaryText, values.name])).toEqual([
    [['Unknown', 'Guinea pig', ''], 'Guinea pig', ''],
    [['Unknown', '', 'Outback'], 'Outback', undefined],
    [['Bo', ''], '', 'Bo'],
  ]);
});

test.each<[keyof typeof kinds, Values, Values, boolean]>([
  ['vehicle', { plate_number: 'klm 1 ' }, { plate_number: 'KLM 1' }, true],
  ['pet', { name: 'Rex', breed: 'Pug' }, { name: 'Rex', breed: '' }, true],
  [
    'visitor',
    { name: 'Cher ', start_date: '2026-05-01T12:00:00Z' },
    { name: 'cher', start_date: '2026-05-01' },
    true,
  ],
  ['visitor', { name: 'Cher', end_date: '2026-05-02' }, { name: 'Cher', end_date: '2026-05-03' }, false],
])('whether this %s is the other one: %j, %j', (type, typed, stored, isSame) => {
  const { identify } = kinds[type];
  expect(identify(typed) === identify(stored)).toBe(isSame);
});

test('only a rejected pet is sent again, whole but for its status', async () => {
  sent.mockReset();
  answer({ createPet: keep });
  await (await kinds.pet.get(owner, 1)).resend?.(owner);
  const { status: _, ...body } = pet;
  expect(sent.mock.calls).toEqual([[body]]);
  answer({ getPetRegistration: async () => ({ ...pet, status: 'pending' }) });
  expect((await kinds.pet.get(owner, 1)).resend).toBeUndefined();
});
