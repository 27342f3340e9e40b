import type { PickedFile } from '@core/platform/pickedFile';
import { rest } from './configuration';
import { createForm, type FormFields } from './form';
import { get, getList, post, put, send } from './http';
import { type Schema, record } from './schema';
import { Choices, type Id, PetRegistration, VehicleRegistration, VisitorRegistration } from './types';

/** Whose registrations: "users" with a resident's id, "properties" with a property's. */
type Owner = { resource: 'users' | 'properties'; resourceId: Id | undefined };
type Change = { body: FormFields; photo?: PickedFile | null };
type PetChange = Change & { vaccinationRecord?: PickedFile | null };

const choices =
  <const Name extends string>(kind: 'pet' | 'vehicle', name: Name) =>
  (propertyId: Id) =>
    get(
      record({ [name]: Choices }) as Schema<Partial<Record<Name, Choices>>>,
      rest`/properties/${propertyId}/registration/${kind}/${name}`,
    );

/** A vaccination record is sent as it was scanned, which takes minutes on a weak signal. */
const limit = { timeout: 5 * 60_000 };
const create: typeof post = (schema, url, form) => post(schema, url, form, limit);
const update: typeof put = (schema, url, form) => put(schema, url, form, limit);

const petForm = ({ body, photo, vaccinationRecord }: PetChange) =>
  createForm(body, { photo, vaccination_record: vaccinationRecord });
const vehicleForm = ({ body, photo }: Change) => createForm(body, { 'files[main]': photo });
const visitorForm = ({ body, photo }: Change) => createForm(body, { file: photo });

export const registrations = {
  getPetTypes: choices('pet', 'types'),
  getPetColors: choices('pet', 'colors'),
  getPetSizes: choices('pet', 'sizes'),
  getVehicleColors: choices('vehicle', 'colors'),
  getVehicleTypes: choices('vehicle', 'types'),
  getVehicleStates: choices('vehicle', 'states'),

  getPetRegistrationDetails: (resource: Owner['resource'], resourceId: Owner['resourceId']) =>
    getList(PetRegistration, rest`/${resource}/${resourceId}/registration/pet/summary`),
  getPetRegistration: (petId: Id) => get(PetRegistration, rest`/pets/${petId}/registration/pet`),
  createPet: ({ resource, resourceId, ...change }: Owner & PetChange) =>
    create(PetRegistration, rest`/${resource}/${resourceId}/registration/pet`, petForm(change)),
  updatePet: ({ petId, ...change }: { petId: Id } & PetChange) =>
    update(PetRegistration, rest`/pets/${petId}/registration/pet`, petForm(change)),
  deletePet: (petId: Id) => send('DELETE', rest`/pets/${petId}/registration/pet`),

  getVehicleRegistrationDetails: (resource: Owner['resource'], resourceId: Owner['resourceId']) =>
    getList(VehicleRegistration, rest`/${resource}/${resourceId}/registration/vehicle`),
  getVehicleRegistration: (resource: Owner['resource'], resourceId: Owner['resourceId'], vehicleId: Id) =>
    get(VehicleRegistration, rest`/${resource}/${resourceId}/registration/vehicle/${vehicleId}`),
  createVehicle: ({ resource, resourceId, ...change }: Owner & Change) =>
    create(VehicleRegistration, rest`/${resource}/${resourceId}/registration/vehicle`, vehicleForm(change)),
  updateVehicle: ({ resource, resourceId, vehicleId, ...change }: Owner & { vehicleId: Id } & Change) =>
    update(
      VehicleRegistration,
      rest`/${resource}/${resourceId}/registration/vehicle/${vehicleId}`,
      vehicleForm(change),
    ),
  deleteVehicle: ({ resource, resourceId, vehicleId }: Owner & { vehicleId: Id }) =>
    send('DELETE', rest`/${resource}/${resourceId}/registration/vehicle/${vehicleId}`),

  getVisitorRegistrationDetails: (resource: Owner['resource'], resourceId: Owner['resourceId']) =>
    getList(VisitorRegistration, rest`/${resource}/${resourceId}/visitors`),
  getVisitor: (visitorId: Id) => get(VisitorRegistration, rest`/visitors/${visitorId}`),
  createVisitor: (body: FormFields, photo?: PickedFile | null) =>
    create(VisitorRegistration, rest`/visitors`, visitorForm({ body, photo })),
  updateVisitor: ({ visitorId, ...change }: { visitorId: Id } & Change) =>
    update(VisitorRegistration, rest`/visitors/${visitorId}`, visitorForm(change)),
  deleteVisitor: (visitorId: Id) => send('DELETE', rest`/visitors/${visitorId}`),
};
