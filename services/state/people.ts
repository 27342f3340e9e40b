import type { FeatureSwitch, MobileSettings, Survey, TermsType, UserRecord } from '@core/api/types';
import { addressOf } from '../addresses';
import { demoPassword } from '../demoAccounts';
import { sealed } from '../passwords';
import { byId } from './records';
import { endOfMonth, firstOfMonth, moment } from './dates';

export type User = UserRecord & {
  id: number;
  first_name: string;
  last_name: string;
  email: string;
  login: string;
  phone_number: string;
  picture: string;
  role: 'resident' | 'designated_payer' | 'property_staff';
  title?: string;
  status: 'current' | 'invited' | 'closed' | 'not_migrated';
  unit_id?: number;
  /** The account that this one is linked to. */
  parent_id?: number;
  password?: string;
  accepted_terms: number[];
};

const password = sealed(demoPassword);

type Person = Pick<User, 'id' | 'first_name' | 'last_name' | 'email'> & Partial<User>;

function person(given: Person): User {
  return {
    login: given.email.split('@')[0] ?? '',
    phone_number: `51255501${String(given.id % 100).padStart(2, '0')}`,
    picture: addressOf('pages', `/pictures/person/${given.first_name}-${given.last_name}`),
    role: 'resident',
    status: 'current',
    password,
    accepted_terms: [1],
    user_metadata: { bio: '', contact_methods: ['email', 'push'] },
    pms_user: { data: { isIntegrated: true } },
    lease_start_date: firstOfMonth(-7),
    lease_end_date: endOfMonth(4),
    move_in_date: firstOfMonth(-7),
    account_activated_time: moment({ months: -7 }),
    last_active_time: moment({ hours: -3 }),
    pms_primary_account_number: `t00${given.id}`,
    ...given,
  };
}

const people = (): User[] => [
  person({
    id: 101,
    first_name: 'Jordan',
    last_name: 'Rivera',
    email: 'resident@example.test',
    unit_id: 201,
    user_metadata: { bio: 'Plant collector, early riser, third floor.', contact_methods: ['email', 'push'] },
  }),
  person({
    id: 102,
    first_name: 'Sam',
    last_name: 'Okafor',
    email: 'payments@example.test',
    role: 'designated_payer',
    unit_id: 202,
  }),
  person({ id: 103, first_name: 'Priya', last_name: 'Shah', email: 'linked@example.test', unit_id: 203 }),
  person({
    id: 104,
    first_name: 'Priya',
    last_name: 'Shah',
    email: 'linked.harbor@example.test',
    unit_id: 301,
    parent_id: 103,
  }),
  person({
    id: 105,
    first_name: 'Noah',
    last_name: 'Lindqvist',
    email: 'branded@example.test',
    unit_id: 401,
  }),
  person({
    id: 106,
    first_name: 'Alex',
    last_name: 'Rivera',
    email: 'alex.rivera@example.test',
    unit_id: 201,
    user_metadata: { bio: 'Ask me about the rooftop garden.', contact_methods: ['email'] },
  }),
  person({
    id: 107,
    first_name: 'Casey',
    last_name: 'Moreno',
    email: 'casey.moreno@example.test',
    unit_id: 202,
    status: 'invited',
    password: undefined,
    accepted_terms: [],
  }),
  person({
    id: 108,
    first_name: 'Robin',
    last_name: 'Vance',
    email: 'moved@example.test',
    status: 'not_migrated',
  }),
  person({
    id: 109,
    first_name: 'Morgan',
    last_name: 'Bell',
    email: 'staff@example.test',
    role: 'property_staff',
    title: 'Community Manager',
    user_metadata: { bio: 'Twelve years at Larkspur Commons. My door is open.', contact_methods: ['email'] },
  }),
];

// Without `standalone_work_orders`, which would replace what `work_order` offers.
const switches: FeatureSwitch[] = [
  'access_code',
  'amenities',
  'chat',
  'community_feed',
  'device_marketplace',
  'engage',
  'groupon_marketplace',
  'move_in_checklist',
  'native_payment',
  'packages',
  'payment',
  'pet_registration',
  'reservation',
  'service_marketplace',
  'tolva_smart',
  'tolva_smart_allowed',
  'vehicle_registration',
  'visitor_registration',
  'work_order',
];

const everything = (): MobileSettings => ({
  experience: 'full_resident',
  default: 'tolva_smart',
  work_order_api_url: addressOf('workOrders', ''),
  move_in_checklist_contact: 'office@example.test',
  ...Object.fromEntries(switches.map((name) => [name, true])),
});

const paymentsOnly = (): MobileSettings => ({
  experience: 'payment_only',
  default: 'payment',
  payment: true,
  native_payment: true,
  chat: true,
  service_marketplace: true,
});

/** An activation link that a resident was sent, by its token. */
export type Invitation = { user_id: number };

export const seedPeople = () => ({
  users: byId(people()),
  settings: { 102: paymentsOnly(), 107: paymentsOnly() } as Record<string, MobileSettings>,
  default_settings: everything(),
  invitations: { 'tolva-welcome': { user_id: 107 } } as Record<string, Invitation>,
  /** Tokens of the property's single sign-on, typed into the password field without an e-mail address. */
  okta_tokens: { 'tolva-okta': 101 } as Record<string, number>,
  terms: {
    resident: { id: 1, body: addressOf('pages', '/terms') },
    level_credit: { id: 2, body: addressOf('pages', '/terms/credit-reporting') },
  } as Record<TermsType, { id: number; body: string }>,
  surveys: {
    101: [{ id: 1, type: { message: 'How likely are you to recommend Larkspur Commons to a friend?' } }],
  } as Record<string, Survey[]>,
});
