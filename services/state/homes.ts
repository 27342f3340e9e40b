import type {
  AccessCode,
  AuthInfo,
  BalanceInfo,
  PropertyBasicInfo,
  PropertyItems,
  Schedule,
  ScheduleItem,
  StaffMember,
  UnitDocuments,
  UnitProperty,
  UnitRecord,
  Weekday,
} from '@core/api/types';
import { thermModes } from '@/vocabulary/devices';
import { addressOf } from '../addresses';
import { byId } from './records';

export type Branding = Pick<
  AuthInfo,
  'primary_color' | 'accent_color' | 'cool_color' | 'heat_color' | 'error_color' | 'logo_file_url'
>;

export type Property = UnitProperty & {
  id: number;
  name: string;
  info: PropertyBasicInfo;
  staff: StaffMember[];
  items: PropertyItems;
  access_code: AccessCode;
  branding?: Branding;
};

export type Unit = Omit<UnitRecord, 'property'> & {
  id: number;
  name: string;
  property_id: number;
  schedule?: Schedule;
  documents: UnitDocuments;
  balance: BalanceInfo;
};

const company = {
  company_id: 7,
  company_uuid: '0d4c7c0e-52b1-4b7f-9c55-9a8a6d1f0007',
  company_name: 'Fernhill Living',
  company_pms_id: 70,
};

const picture = (name: string) => addressOf('pages', `/pictures/person/${name.replace(' ', '-')}`);
const staffMember = (name: string, title: string, bio: string): StaffMember => ({
  name,
  title,
  bio,
  picture: picture(name),
});

const staff = () => [
  staffMember('Morgan Bell', 'Community Manager', 'Twelve years at Larkspur Commons. My door is open.'),
  staffMember('Dana Whitlock', 'Leasing Consultant', 'Renewals, transfers and new keys.'),
  staffMember('Luis Ortega', 'Maintenance Supervisor', 'If it drips, squeaks or hums, tell me.'),
];

const items = (): PropertyItems => ({
  access_code: { priority: 1 },
  payment: { priority: 2 },
  work_order: { priority: 3 },
  amenities: { priority: 4 },
  reservation: { priority: 5 },
  registration: { priority: 6 },
});

const officeHours = 'Monday to Friday\n9:00 AM to 6:00 PM\nSaturday\n10:00 AM to 4:00 PM\nSunday closed';

type Place = {
  id: number;
  name: string;
  street: string;
  city: string;
  state: string;
  zip: string;
  pms?: string;
};

const property = ({ id, name, street, city, state, zip, pms = 'yardi' }: Place): Property => ({
  id,
  uuid: `5b1f1f4e-3c59-4c1e-8f0b-2f64c8d000${id}`,
  name,
  phone_number: `51255501${id + 50}`,
  emergency_phone_number: `51255501${id + 60}`,
  ...company,
  info: {
    name,
    office_address_line_1: street,
    office_address_line_2: 'Leasing office',
    office_address_city: city,
    office_address_state: state,
    office_address_zip: zip,
    phone_number: `51255501${id + 50}`,
    office_hours: officeHours,
    pms,
  },
  staff: staff(),
  items: items(),
  access_code: {
    access_code: `${id}47#`,
    access_code_message: 'Enter the code at the front gate, then press #.',
  },
});

const branding = (): Branding => ({
  primary_color: '#1F5C4D',
  accent_color: '#D98E04',
  cool_color: '#3A7CA5',
  heat_color: '#C8553D',
  error_color: '#B3261E',
  logo_file_url: addressOf('pages', '/pictures/logo/Juniper-Court'),
});

const weekdays: Weekday[] = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];

const dayItem: ScheduleItem = {
  home_thermostat_mode: thermModes.AUTO,
  home_heat_setpoint: 68,
  home_cool_setpoint: 75,
  away_thermostat_mode: thermModes.AUTO,
  away_heat_setpoint: 62,
  away_cool_setpoint: 80,
};

export const newSchedule = (id: number, name: string): Schedule => ({
  id,
  name,
  enabled: true,
  schedule_items: Object.fromEntries(weekdays.map((weekday) => [weekday, { ...dayItem }])),
});

const documents = (): UnitDocuments => ({
  'Lease agreement': addressOf('pages', '/documents/lease-agreement.pdf'),
  'Community rules': addressOf('pages', '/documents/community-rules.pdf'),
  'Move-in guide': addressOf('pages', '/documents/move-in-guide.pdf'),
});

const unit = (id: number, name: string, propertyId: number): Unit => ({
  id,
  name,
  property_id: propertyId,
  cell_notification: true,
  schedule_state: 'home',
  schedule: newSchedule(id + 500, 'nine-to-five'),
  documents: documents(),
  balance: { balance: 1485.5, days_until_due: 6 },
});

const larkspur = { street: '2100 Larkspur Way', city: 'Austin', state: 'TX', zip: '78701' };
const harbor = { street: '18 Harbor Row', city: 'Galveston', state: 'TX', zip: '77550' };
const juniper = { street: '7 Juniper Court', city: 'Santa Fe', state: 'NM', zip: '87501', pms: 'domivo' };

export const seedHomes = () => ({
  properties: byId([
    property({ id: 11, name: 'Larkspur Commons', ...larkspur }),
    property({ id: 12, name: 'Harbor Row', ...harbor }),
    { ...property({ id: 13, name: 'Juniper Court', ...juniper }), branding: branding() },
  ]),
  units: byId([
    unit(201, '4B', 11),
    unit(202, '2A', 11),
    unit(203, '1C', 11),
    unit(301, '305', 12),
    unit(401, '12', 13),
  ]),
});
