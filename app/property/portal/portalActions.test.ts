import type { MobileSettings, PropertyItems } from '@core/api/types';
import { getActions, getRegistrationText } from './portalActions';

const inputs = {
  settings: {},
  amenityFlag: 'legacy',
  items: {},
  workOrderCount: 'Unknown',
  daysUntilDue: undefined,
  openPaymentSite: jest.fn(),
};
const titles = (more: Partial<Parameters<typeof getActions>[0]>) =>
  getActions({ ...inputs, ...more }).map(({ title }) => title);

test.each<[MobileSettings, PropertyItems, string[]]>([
  [{}, {}, ['FAQs']],
  [
    { work_order: true, access_code: true, payment: true },
    { access_code: { priority: 1 }, payment: { priority: 2 } },
    ['Maintenance', 'Building Access Code', 'Payments', 'FAQs'],
  ],
  [
    { work_order: true, access_code: true },
    { access_code: { priority: 3 }, work_order: { priority: 3 } },
    ['Building Access Code', 'Maintenance', 'FAQs'],
  ],
  [{ payment: true }, { payment: { priority: 150 } }, ['FAQs', 'Payments']],
])('%j in the order %j', (settings, items, expected) => {
  expect(titles({ settings, items })).toEqual(expected);
});

test.each([
  ['legacy', { reservation: true }, true],
  ['legacy', { amenities: true }, false],
  ['new', { amenities: true }, true],
  ['new', { reservation: true }, false],
  ['other', { amenities: true, reservation: true }, false],
])('amenities with the flag "%s" and %j: %s', (amenityFlag, settings, isThere) => {
  expect(titles({ amenityFlag, settings }).includes('Amenities')).toBe(isThere);
});

test('a count shows when it is known, also none and one in the past', () => {
  const settings = { work_order: true, payment: true };
  const statusesOf = (more: object) =>
    getActions({ ...inputs, settings, ...more }).map(({ status, statusCount }) => [status, statusCount]);
  const none = [undefined, undefined];
  expect(statusesOf({})).toEqual([none, none, none]);
  expect(statusesOf({ workOrderCount: 0, daysUntilDue: -2 })).toEqual([
    ['requests', 0],
    ['due in', -2],
    none,
  ]);
  expect(statusesOf({ daysUntilDue: 3, settings: { payment: true, native_payment: true } })).toEqual([
    none,
    none,
  ]);
});

test.each([
  [['pet', 'vehicle', 'visitor'], 'Pets, Vehicles and Visitors'],
  [['vehicle', 'visitor'], 'Vehicles and Visitors'],
  [['pet'], 'Pets'],
  [[], ''],
])('registrations of %j are called "%s"', (kinds, title) => {
  expect(getRegistrationText(Object.fromEntries(kinds.map((kind) => [`${kind}_registration`, true])))).toBe(
    title,
  );
});
