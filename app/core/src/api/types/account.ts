import type { Id } from './common';

export type UserMetadata = { bio?: string; contact_methods?: string[] };

export type UserRecord = {
  id?: Id;
  user_id?: Id;
  name?: string;
  first_name?: string;
  last_name?: string;
  email?: string;
  username?: string;
  login?: string;
  phone_number?: string;
  picture?: string;
  user_metadata?: UserMetadata;
  lease_start_date?: string;
  lease_end_date?: string;
  move_in_date?: string;
  account_activated_time?: string;
  last_active_time?: string;
  pms_primary_account_number?: string;
  pms_secondary_account_number?: string;
  pms_user?: { data?: { isIntegrated?: boolean } };
};

/** One of the people who live in the unit. */
export type UnitUser = { id: Id; name?: string; email?: string; username?: string };

export type PublicProfile = { bio?: string; title?: string };

export type LinkedAccount = {
  user_id: Id;
  is_parent_account?: boolean;
  property_name?: string;
  unit_name?: string;
};

export type TermsType = 'resident' | 'level_credit';
/** `body` is the address of the text. */
export type LatestTerms = { latest_terms?: { id: Id; body: string }; has_signed_latest_terms?: boolean };

export type Survey = { id: Id; type?: { message?: string } };

export type CardKind = 'device' | 'service' | 'groupon';
export type Card = {
  id: Id;
  data?: {
    title?: string;
    image?: string;
    redirect_url?: string;
    manufacturer?: string;
    description?: string;
    discount_description?: string;
    category?: string;
  };
};

/** What the property offers this resident: the app shows nothing else. */
export type MobileSettings = {
  experience?: 'payment_only' | 'full_resident';
  /** The feature that opens first. */
  default?: string;
  work_order_api_url?: string;
  move_in_checklist_contact?: string;
} & Partial<Record<FeatureSwitch, boolean>>;

export type FeatureSwitch =
  | 'access_code'
  | 'amenities'
  | 'chat'
  | 'community_feed'
  | 'device_marketplace'
  | 'engage'
  | 'groupon_marketplace'
  | 'move_in_checklist'
  | 'native_payment'
  | 'packages'
  | 'payment'
  | 'pet_registration'
  | 'reservation'
  | 'service_marketplace'
  | 'standalone_work_orders'
  | 'tolva_smart'
  | 'tolva_smart_allowed'
  | 'vehicle_registration'
  | 'visitor_registration'
  | 'work_order';
