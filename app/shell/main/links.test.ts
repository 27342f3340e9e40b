import type { InitialState } from '@react-navigation/native';
import type { MobileSettings } from '@core/api/types';
import { addressOf, findWay, stateOf } from '@core/services/screenTable';
import { createScreenTable } from './links';
import type { ScreenName } from './routes';

const settings = { chat: true, groupon_marketplace: true };
const tableFor = (more: MobileSettings) =>
  createScreenTable({ ...settings, ...more }, more.experience === 'payment_only');
const tables = {
  resident: tableFor({
    tolva_smart_allowed: true,
    community_feed: true,
    access_code: true,
    pet_registration: true,
    move_in_checklist: true,
  }),
  'resident without smart home': tableFor({ community_feed: true, payment: true }),
  payer: tableFor({ experience: 'payment_only' }),
};
type Who = keyof typeof tables;

/** The names of the open screens, from the tab to the topmost one. */
function read(state: InitialState | undefined): string | undefined {
  return state?.routes
    .map(
      ({ name, params, state: inner }) =>
        read(inner) ?? (params ? `${name} ${JSON.stringify(params)}` : name),
    )
    .join(' > ');
}

const packageSeven = 'Property > Packages > Package {"packageId":"7"}';

test.each<[who: Who, address: string, screens: string | undefined]>([
  ['resident', 'property/packages/7', packageSeven],
  ['resident', 'property/access-code', 'Property > AccessCode'],
  ['resident', 'property/work-order', 'Property > WorkOrder'],
  ['resident', 'property/registration', 'Property > Registration'],
  ['resident', 'property/move-in-checklist-instructions', 'Property > ChecklistInstructions'],
  ['resident', 'property/payments', 'Property > Payments'],
  ['resident', 'smart/add-device', 'Home > AddDevice'],
  ['resident', 'market/deals', 'Market > Groupon'],
  ['resident', 'chat?CHAT_TAB_INDEX=1', 'ChatTabs {"CHAT_TAB_INDEX":1}'],
  ['resident', 'users', 'DrawerNavigator > Users'],
  ['resident', 'profile/lease', 'DrawerNavigator > Profile > LeaseDetails'],
  ['resident', 'payments', undefined],
  ['resident', 'sign-up', undefined],
  ['resident', 'spoof', undefined],
  ['resident without smart home', 'smart/add-device', undefined],
  ['resident without smart home', 'property/payments', 'Property'], // the rent is paid on a web page
  ['resident without smart home', 'property/access-code', 'Property'],
  ['resident without smart home', 'property/registration', 'Property'],
  ['resident without smart home', 'property/move-in-checklist-instructions', 'Property'],
  ['payer', 'payments', 'Payments'],
  ['payer', 'notifications', 'Notifications'],
  ['payer', 'property/packages/7', undefined],
  ['payer', 'users', undefined],
  ['payer', 'documents', undefined],
])('the link of a %s to %s', (who, address, screens) => {
  expect(read(stateOf(tables[who], address))).toBe(screens);
});

test.each<[way: string, params: object, address: string]>([
  ['DrawerNavigator BottomTab Property Property Packages Package', { packageId: 7 }, '/property/packages/7'],
  ['DrawerNavigator BottomTab Property Payments PaymentReceipt', { method: {} }, '/property/payments'],
  ['DrawerNavigator BottomTab Chat NotInTheTable', { text: 'private' }, '/chat'],
  ['UserProfile', { user: { userId: 7, name: 'Alex Rivera' } }, '/'],
])('the address of %s with %j', (way, params, address) => {
  const state = way
    .split(' ')
    .reduceRight<InitialState | undefined>(
      (inner, name) => ({ routes: [inner ? { name, state: inner } : { name, params }] }),
      undefined,
    );
  expect(state && addressOf(tables.resident, state)).toBe(address);
});

test.each<[who: Who, name: ScreenName, way: string]>([
  ['resident', 'Payments', 'Property Payments Payments'],
  ['resident', 'OneTimePayment', 'Property Payments OneTimePayment'],
  ['resident', 'WorkOrder', 'Property Property WorkOrder WorkOrder'],
  ['resident', 'Property', 'Property Property Property'],
  ['resident', 'RegistrationDetails', 'Property Property Registration RegistrationDetails'],
  ['resident', 'ChecklistInstructions', 'Property Mimo ChecklistInstructions'],
  ['resident', 'ChatView', 'Chat ChatView'],
  ['resident without smart home', 'AddDevice', ''],
  ['payer', 'Payments', 'Payments Payments'],
  ['payer', 'OneTimePayment', 'Payments OneTimePayment'],
  ['payer', 'Notification', 'Notifications Notification'],
  ['payer', 'WorkOrder', ''],
])('the way of a %s to %s', (who, name, way) => {
  const steps = findWay(tables[who], undefined, name).map((step) => step.name);
  expect(steps.join(' ').replace('DrawerNavigator BottomTab ', '')).toBe(way);
});
