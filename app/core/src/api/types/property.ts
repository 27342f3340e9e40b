import type { Id } from './common';

export type PropertyBasicInfo = {
  name?: string;
  office_address_line_1?: string;
  office_address_line_2?: string;
  office_address_city?: string;
  office_address_state?: string;
  office_address_zip?: string;
  phone_number?: string;
  office_hours?: string;
  /** The property's management system: "yardi", "domivo", another or none. */
  pms?: string;
};

export type StaffMember = { name?: string; title?: string; picture?: string | null; bio?: string };

export type PropertyItemName =
  'access_code' | 'work_order' | 'payment' | 'reservation' | 'amenities' | 'registration';
export type PropertyItems = Partial<Record<PropertyItemName, { priority: number }>>;

export type BalanceInfo = { balance?: number | string; days_until_due?: number };
export type AccessCode = { access_code?: string; access_code_message?: string };

export type PackageRecord = {
  id: Id;
  status?: string;
  deliver_to_first_name?: string;
  deliver_to_last_name?: string;
  tracking_number?: string;
  vendor?: string;
  carrier_type?: string;
  size?: string;
  condition?: string;
  received_by_first_name?: string;
  received_by_last_name?: string;
  unit_name?: string;
  notes?: string;
  photos?: Record<string, string>;
  access_code?: string;
};

export type PackageHistoryEntry = {
  inserted_at?: string;
  details?: { data?: string };
  modifying_user_first_name?: string;
  modifying_user_last_name?: string;
};
