import type { PackageHistoryEntry, PackageRecord } from '@core/api/types';
import { addressOf } from '../addresses';
import { moment } from './dates';

export type KeptPackage = PackageRecord & { id: number; user_id: number; history: PackageHistoryEntry[] };

const photo = (name: string) => addressOf('pages', `/pictures/parcel/${name}`);

const step = (data: string, days: number, [first, last]: [string, string] = ['Dana', 'Whitlock']) => ({
  inserted_at: moment({ days: -days, hours: -2 }),
  details: { data },
  modifying_user_first_name: first,
  modifying_user_last_name: last,
});

function parcel(id: number, given: Partial<KeptPackage> & Pick<KeptPackage, 'history'>): KeptPackage {
  return {
    id,
    user_id: 101,
    status: given.history[0]?.details?.data,
    deliver_to_first_name: 'Jordan',
    deliver_to_last_name: 'Rivera',
    tracking_number: `1Z9992${String(id * 7919).padStart(8, '0')}`,
    vendor: 'UPS',
    carrier_type: 'UPS',
    size: 'medium',
    condition: 'good',
    received_by_first_name: 'Dana',
    received_by_last_name: 'Whitlock',
    unit_name: '4B',
    photos: {},
    ...given,
  };
}

const parcels = () => [
  parcel(7, {
    access_code: '804 226',
    size: 'extra_large',
    notes: 'Locker 12, lower row. The locker opens when you hold the code before its camera.',
    history: [step('received', 1)],
  }),
  parcel(8, {
    carrier_type: 'FedEx',
    vendor: 'FedEx',
    photos: { front: photo('Front'), label: photo('Label') },
    history: [step('received', 0)],
  }),
  parcel(5, {
    deliver_to_first_name: 'Alex',
    condition: 'slightly_damaged',
    notes: 'One corner is dented. Please open it at the office.',
    history: [step('hold', 2), step('received', 3)],
  }),
  parcel(3, { history: [step('delivered', 20, ['Luis', 'Ortega']), step('received', 22)] }),
  parcel(2, { size: 'small', history: [step('returned', 41), step('hold', 55), step('received', 56)] }),
];

/** The packages that the staff has received for residents. */
export const seedPackages = () => ({ packages: Object.fromEntries(parcels().map((one) => [one.id, one])) });
