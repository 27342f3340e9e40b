import { api } from '@core/api';
import type { VehicleRegistration } from '@core/api/types';
import { string } from '@core/utils/string';
import { registrationTypes } from '@/vocabulary/appConstants';
import { createKind, type Owner } from './createKind';

const { capitalizeFirstLetter, humanizeString, toUpperCase } = string;
const of = ({ userId }: Owner) => ({ resource: 'users', resourceId: userId }) as const;

export const vehicle = createKind<VehicleRegistration>({
  type: registrationTypes.VEHICLE,
  plural: 'vehicles',
  icon: 'car',
  fields: [
    { name: 'plate_number', label: 'License Plate', kind: 'text' },
    { name: 'permit_number', label: 'Parking Permit', kind: 'text' },
    { name: 'owner', label: 'Owner', kind: 'fixed' },
    {
      name: 'type',
      label: 'Type',
      kind: 'choice',
      load: async (id) => (await api.getVehicleTypes(id)).types,
    },
    {
      name: 'state',
      label: 'State',
      kind: 'choice',
      load: async (id) => (await api.getVehicleStates(id)).states,
    },
    { name: 'make', label: 'Make', kind: 'text' },
    { name: 'model', label: 'Model', kind: 'text' },
    { name: 'year', label: 'Year', kind: 'text', isNumber: true },
    {
      name: 'color',
      label: 'Color',
      kind: 'choice',
      load: async (id) => (await api.getVehicleColors(id)).colors,
    },
  ],
  identifiedBy: ['plate_number'],
  getId: ({ id }) => id,
  getImage: ({ photos }) => Object.values(photos ?? {})[0],

  show: ({ plate_number, permit_number, make = '', model = '', owner, state, color }) => ({
    row: [plate_number || 'unknown', make, model].map(capitalizeFirstLetter),
    primaryText: toUpperCase(plate_number) || 'Unknown',
    secondaryText: `${model} ${make}`.trim(),
    details: [
      { text: 'Parking Permit', value: permit_number },
      { text: 'Owner', value: owner },
      { text: 'State', value: state },
      { text: 'Color', value: humanizeString(color) },
    ],
  }),

  getValues: () => ({}),
  ownerField: 'owner',
  getOwnership: ({ userId, unitId, propertyId }) => ({
    resident_user_id: userId,
    unit_id: unitId,
    property_id: propertyId,
  }),

  list: ({ userId }) => api.getVehicleRegistrationDetails('users', userId),
  get: ({ userId }, id) => api.getVehicleRegistration('users', userId, id),
  create: (owner, change) => api.createVehicle({ ...of(owner), ...change }),
  update: (owner, vehicleId, change) => api.updateVehicle({ ...of(owner), vehicleId, ...change }),
  remove: (owner, vehicleId) => api.deleteVehicle({ ...of(owner), vehicleId }),
});
