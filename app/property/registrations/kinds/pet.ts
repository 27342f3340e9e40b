import { api } from '@core/api';
import type { PetRegistration } from '@core/api/types';
import { browser } from '@core/services/browser';
import { formatter } from '@core/utils/formatter';
import { string } from '@core/utils/string';
import { petStatuses, registrationTypes } from '@/vocabulary/appConstants';
import { createKind } from './createKind';
import { getDate } from './getDate';

const { capitalizeFirstLetter, humanizeString } = string;

const years = { 1: '1 year', 2: '2 years', 3: '3 years', 4: '4 years', 5: '5 years' };
const getVaccinationLength = (length?: number) =>
  length ? `${length} ${length > 1 ? 'years' : 'year'}` : 'N/A';
const yesOrNo = (answer?: string) => (answer === 'true' ? 'Yes' : 'No');
const getOwner = (pet: Partial<PetRegistration>) =>
  formatter.formatName(pet.resident_first_name, pet.resident_last_name);

export const pet = createKind<PetRegistration>({
  type: registrationTypes.PET,
  plural: 'pets',
  icon: 'paw',
  fields: [
    { name: 'name', label: 'Pet Name', kind: 'text' },
    { name: 'owner', label: 'Owner', kind: 'fixed' },
    { name: 'type', label: 'Type', kind: 'choice', load: async (id) => (await api.getPetTypes(id)).types },
    { name: 'birthday', label: 'Birthday', kind: 'date' },
    { name: 'breed', label: 'Breed', kind: 'text' },
    {
      name: 'color',
      label: 'Color',
      kind: 'choices',
      load: async (id) => (await api.getPetColors(id)).colors,
    },
    { name: 'weight', label: 'Weight (lbs)', kind: 'text', isNumber: true, keyboardType: 'numeric' },
    { name: 'size', label: 'Size', kind: 'choice', load: async (id) => (await api.getPetSizes(id)).sizes },
    { name: 'last_vaccination_date', label: 'Vaccination Date', kind: 'date' },
    {
      name: 'last_vaccination_length',
      label: 'Vaccination Expires',
      kind: 'choice',
      load: async () => years,
    },
    { name: 'vaccination_record', label: 'Vaccination Records', kind: 'document' },
    { name: 'housebroken', label: 'Housebroken?', kind: 'yesNo' },
    { name: 'therapy', label: 'Therapy/Service Animal?', kind: 'yesNo' },
  ],
  identifiedBy: ['name'],
  getId: ({ id }) => id,
  getImage: ({ photo_url }) => photo_url,
  getDocument: ({ vaccination_record_url }) => vaccination_record_url,

  show(stored) {
    const { type, breed = '', status, color = [], vaccination_record_url: record } = stored;
    const name = formatter.formatName(stored.name, undefined);
    return {
      row: [name, humanizeString(type), capitalizeFirstLetter(status)],
      primaryText: name,
      secondaryText: humanizeString(`${type ?? ''} ${breed}`.trim()),
      details: [
        { text: 'Status', value: capitalizeFirstLetter(status) },
        { text: 'Owner', value: getOwner(stored) },
        { text: 'Birthday', value: getDate(stored.birthday) },
        { text: 'Color', value: humanizeString(color.join(', ')) },
        { text: 'Weight (lbs)', value: stored.weight ?? undefined },
        { text: 'Size', value: humanizeString(stored.size) },
        { text: 'Vaccination Date', value: getDate(stored.last_vaccination_date) },
        { text: 'Vaccination Expires', value: getVaccinationLength(stored.last_vaccination_length) },
        record
          ? {
              text: 'Vaccination Records',
              value: 'On File',
              icon: 'open-outline',
              onPress: () => browser.open(record),
            }
          : { text: 'Vaccination Records', value: 'N/A' },
        { text: 'Housebroken', value: yesOrNo(stored.housebroken) },
        { text: 'Therapy/Service Animal', value: yesOrNo(stored.therapy) },
      ],
    };
  },

  getValues: (stored) => ({ owner: getOwner(stored) }),
  /** The service takes a new pet's weight in whole pounds only. */
  toBody: (values, stored) => (stored ? values : { ...values, weight: parseInt(String(values.weight), 10) }),
  ownerField: 'owner',
  getOwnership: ({ userId, unitId }) => ({ resident_user_id: userId, unit_id: unitId }),
  getResendBody: ({ status, ...whole }) => (status === petStatuses.REJECTED ? whole : undefined),

  async list({ userId }) {
    const pets = await api.getPetRegistrationDetails('users', userId);
    return pets.sort((a, b) => ((a.status ?? '') < (b.status ?? '') ? -1 : Number(a.status !== b.status)));
  },
  get: (_, id) => api.getPetRegistration(id),
  create: ({ propertyId }, change) =>
    api.createPet({ resource: 'properties', resourceId: propertyId, ...change }),
  update: (_, petId, change) => api.updatePet({ petId, ...change }),
  remove: (_, petId) => api.deletePet(petId),
});
