import { isRecord, type Fields, type UploadedFile } from '../http/body';
import { Refusal } from '../http/reply';
import { resident, type UserCall } from '../http/routes';
import { lookUp } from '../state/records';
import type { Pet, Vehicle, Visitor } from '../state/registrations';
import { keepFile, keepPicture } from '../uploads';
import { fullName, ownRecord } from './people';
import { ownProperty } from './properties';

const numbers = ['weight', 'year', 'last_vaccination_length'];

/** Forms contain only texts, so numbers are converted. Ids can't be changed. */
const readFields = ({ id: _, visitor_id: __, ...fields }: Fields): Fields =>
  Object.fromEntries(
    Object.entries(fields).map(([name, value]) => [name, numbers.includes(name) ? toNumber(value) : value]),
  );
const toNumber = (value: unknown) => (value === '' ? null : Number(value));

const fileNamed = ({ files }: UserCall, name: string): UploadedFile | undefined =>
  files.find((file) => file.name === name);

function pictureNamed(call: UserCall, name: string) {
  const file = fileNamed(call, name);
  return file && keepPicture(call.world, file);
}

type Owned = { resident_user_id?: unknown };

function own<Record extends Owned>(call: UserCall, records: { [id: string]: Record }, id: string): Record {
  const record = lookUp(records, id);
  if (String(record?.resident_user_id) !== String(call.user.id) || !record)
    throw new Refusal(404, 'There is no such registration.', 'not_found');
  return record;
}

const listOwn = <Record extends Owned>({ user }: UserCall, records: { [id: string]: Record }) =>
  Object.values(records).filter(({ resident_user_id }) => String(resident_user_id) === String(user.id));

const nextId = (records: object) => Math.max(100, ...Object.keys(records).map(Number)) + 1;

function petFields(call: UserCall): Partial<Pet> {
  const photo = pictureNamed(call, 'photo');
  const paper = fileNamed(call, 'vaccination_record');
  return {
    ...readFields(call.body),
    ...(photo && { photo_url: photo }),
    ...(paper && { vaccination_record_url: keepFile(call.world, paper) }),
  };
}

function vehicleFields(call: UserCall): Partial<Vehicle> {
  const photo = pictureNamed(call, 'files[main]');
  return { ...readFields(call.body), ...(photo && { photos: { main: photo } }) };
}

function visitorFields(call: UserCall, before: Partial<Visitor> = {}): Partial<Visitor> {
  const photo = pictureNamed(call, 'file');
  const given = isRecord(call.body.details) ? call.body.details : before.details;
  return { ...readFields(call.body), details: { ...given, ...(photo && { photo }) } };
}

const ownership = ({ user }: UserCall) => ({
  resident_user_id: user.id,
  resident_first_name: user.first_name,
  resident_last_name: user.last_name,
});

const choices = (kind: 'pet' | 'vehicle') =>
  resident.get(`/properties/:id/registration/${kind}/:name`, (call, id, name) => {
    ownProperty(call, id);
    return { [name]: lookUp(call.world.state.registration_choices[kind] ?? {}, name) ?? {} };
  });

const petRoutes = [
  resident.get('/users/:id/registration/pet/summary', (call, id) => {
    ownRecord(call, id);
    return listOwn(call, call.world.state.pets);
  }),
  resident.post('/properties/:id/registration/pet', (call, propertyId) => {
    ownProperty(call, propertyId);
    const { pets } = call.world.state;
    const id = nextId(pets);
    return (pets[id] = { ...petFields(call), ...ownership(call), status: 'pending', id });
  }),
  resident.get('/pets/:id/registration/pet', (call, id) => own(call, call.world.state.pets, id)),
  resident.put('/pets/:id/registration/pet', (call, id) =>
    Object.assign(own(call, call.world.state.pets, id), petFields(call)),
  ),
  resident.delete('/pets/:id/registration/pet', (call, id) => {
    delete call.world.state.pets[own(call, call.world.state.pets, id).id];
  }),
];

const vehicleRoutes = [
  resident.get('/users/:id/registration/vehicle', (call, id) => {
    ownRecord(call, id);
    return listOwn(call, call.world.state.vehicles);
  }),
  resident.post('/users/:id/registration/vehicle', (call, userId) => {
    ownRecord(call, userId);
    const { vehicles } = call.world.state;
    const id = nextId(vehicles);
    return (vehicles[id] = { ...vehicleFields(call), ...ownership(call), owner: fullName(call.user), id });
  }),
  resident.get('/users/:user/registration/vehicle/:id', (call, _, id) =>
    own(call, call.world.state.vehicles, id),
  ),
  resident.put('/users/:user/registration/vehicle/:id', (call, _, id) =>
    Object.assign(own(call, call.world.state.vehicles, id), vehicleFields(call)),
  ),
  resident.delete('/users/:user/registration/vehicle/:id', (call, _, id) => {
    delete call.world.state.vehicles[own(call, call.world.state.vehicles, id).id];
  }),
];

const visitorRoutes = [
  resident.get('/users/:id/visitors', (call, id) => {
    ownRecord(call, id);
    return listOwn(call, call.world.state.visitors);
  }),
  resident.post('/visitors', (call) => {
    const { visitors } = call.world.state;
    const id = nextId(visitors);
    return (visitors[id] = { ...visitorFields(call), ...ownership(call), visitor_id: id });
  }),
  resident.get('/visitors/:id', (call, id) => own(call, call.world.state.visitors, id)),
  resident.put('/visitors/:id', (call, id) => {
    const visitor = own(call, call.world.state.visitors, id);
    return Object.assign(visitor, visitorFields(call, visitor));
  }),
  resident.delete('/visitors/:id', (call, id) => {
    delete call.world.state.visitors[own(call, call.world.state.visitors, id).visitor_id];
  }),
];

export const registrationRoutes = [
  choices('pet'),
  choices('vehicle'),
  ...petRoutes,
  ...vehicleRoutes,
  ...visitorRoutes,
];
