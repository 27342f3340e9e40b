import type { Choices, PetRegistration, VehicleRegistration, VisitorRegistration } from '@core/api/types';
import { addressOf } from '../addresses';
import { byId } from './records';
import { moment } from './dates';

export type Pet = PetRegistration & { id: number };
export type Vehicle = VehicleRegistration & { id: number };
export type Visitor = VisitorRegistration & { visitor_id: number };

const picture = (kind: string, name: string) => addressOf('pages', `/pictures/${kind}/${name}`);
const resident = {
  resident_user_id: 101,
  resident_first_name: 'Jordan',
  resident_last_name: 'Rivera',
  unit_id: 201,
};

const pets = (): Pet[] => [
  {
    id: 31,
    name: 'Biscuit',
    ...resident,
    status: 'pending',
    type: 'dog',
    birthday: '2021-04-09',
    breed: 'Corgi',
    color: ['brown', 'white'],
    weight: 24,
    size: 'small',
    last_vaccination_date: '2025-03-12',
    last_vaccination_length: 3,
    vaccination_record_url: addressOf('pages', '/documents/vaccination-record.pdf'),
    photo_url: picture('pet', 'Biscuit'),
    housebroken: 'true',
    therapy: 'false',
  },
  {
    id: 32,
    name: 'Miso',
    ...resident,
    status: 'approved',
    type: 'cat',
    birthday: '2019-11-30',
    breed: '',
    color: ['black'],
    weight: 9,
    size: 'small',
    photo_url: picture('pet', 'Miso'),
    housebroken: 'true',
    therapy: 'false',
  },
  {
    id: 33,
    name: 'Noodle',
    ...resident,
    status: 'rejected',
    type: 'other',
    breed: 'Corn snake',
    color: [],
    weight: 1,
    size: 'medium',
  },
];

const vehicles = (): Vehicle[] => [
  {
    id: 41,
    ...resident,
    property_id: 11,
    owner: 'Jordan Rivera',
    plate_number: 'KLM 4821',
    permit_number: 'P-117',
    type: 'car',
    make: 'Subaru',
    model: 'Outback',
    year: 2019,
    state: 'TX',
    color: 'green',
    photos: { main: picture('vehicle', 'KLM-4821') },
  },
];

const visitors = (): Visitor[] => [
  {
    visitor_id: 51,
    ...resident,
    property_id: 11,
    visitor_first_name: 'Maria',
    visitor_last_name: 'del Carmen Ortiz',
    visitor_phone: '+15125550188',
    start_date: moment({ days: 2 }),
    end_date: moment({ days: 9 }),
    details: { description: 'My mother. She has the spare key.', photo: picture('person', 'Maria-Ortiz') },
  },
];

/** What the properties let residents choose from. */
const choices = (): Record<string, Record<string, Choices>> => ({
  pet: {
    types: { dog: 'Dog', cat: 'Cat', bird: 'Bird', other: 'Other' },
    colors: {
      black: 'Black',
      white: 'White',
      brown: 'Brown',
      gray: 'Gray',
      golden: 'Golden',
      spotted: 'Spotted',
    },
    sizes: { small: 'Small', medium: 'Medium', large: 'Large' },
  },
  vehicle: {
    types: { car: 'Car', truck: 'Truck', motorcycle: 'Motorcycle', rv: 'RV' },
    colors: { black: 'Black', white: 'White', silver: 'Silver', blue: 'Blue', red: 'Red', green: 'Green' },
    states: { CA: 'California', LA: 'Louisiana', NM: 'New Mexico', OK: 'Oklahoma', TX: 'Texas' },
  },
});

export const seedRegistrations = () => ({
  pets: byId(pets()),
  vehicles: byId(vehicles()),
  visitors: Object.fromEntries(visitors().map((visitor) => [visitor.visitor_id, visitor])),
  registration_choices: choices(),
});
