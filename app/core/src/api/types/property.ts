import { date, either, type Infer, mapOf, number, record, required, text } from '../schema';
import { Id } from './common';

export const PropertyBasicInfo = record({
  name: text,
  office_address_line_1: text,
  office_address_line_2: text,
  office_address_city: text,
  office_address_state: text,
  office_address_zip: text,
  phone_number: text,
  office_hours: text,
  /** The property's management system: "yardi", "domivo", another or none. */
  pms: text,
});
export type PropertyBasicInfo = Infer<typeof PropertyBasicInfo>;

export const StaffMember = record({ name: text, title: text, picture: text, bio: text });
export type StaffMember = Infer<typeof StaffMember>;

const item = record({ priority: required(number) });
export const PropertyItems = record({
  access_code: item,
  work_order: item,
  payment: item,
  reservation: item,
  amenities: item,
  registration: item,
});
export type PropertyItems = Infer<typeof PropertyItems>;
export type PropertyItemName = keyof PropertyItems;

export const BalanceInfo = record({ balance: either(number, text), days_until_due: number });
export type BalanceInfo = Infer<typeof BalanceInfo>;

export const AccessCode = record({ access_code: text, access_code_message: text });
export type AccessCode = Infer<typeof AccessCode>;

export const PackageRecord = record({
  id: required(Id),
  status: text,
  deliver_to_first_name: text,
  deliver_to_last_name: text,
  tracking_number: text,
  vendor: text,
  carrier_type: text,
  size: text,
  condition: text,
  received_by_first_name: text,
  received_by_last_name: text,
  unit_name: text,
  notes: text,
  photos: mapOf(text),
  access_code: text,
});
export type PackageRecord = Infer<typeof PackageRecord>;

export const PackageHistoryEntry = record({
  inserted_at: date,
  details: record({ data: text }),
  modifying_user_first_name: text,
  modifying_user_last_name: text,
});
export type PackageHistoryEntry = Infer<typeof PackageHistoryEntry>;
