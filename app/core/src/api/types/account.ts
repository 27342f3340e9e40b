import { date, flag, listOf, required, type Infer, record, type Schema, text, textOf } from '../schema';
import { Id } from './common';

export const UserMetadata = record({ bio: text, contact_methods: listOf(text) });
export type UserMetadata = Infer<typeof UserMetadata>;

export const UserRecord = record({
  id: Id,
  user_id: Id,
  name: text,
  first_name: text,
  last_name: text,
  email: text,
  username: text,
  login: text,
  phone_number: text,
  picture: text,
  user_metadata: UserMetadata,
  lease_start_date: date,
  lease_end_date: date,
  move_in_date: date,
  account_activated_time: date,
  last_active_time: date,
  pms_primary_account_number: text,
  pms_secondary_account_number: text,
  pms_user: record({ data: record({ isIntegrated: flag }) }),
});
export type UserRecord = Infer<typeof UserRecord>;

/** One of the people who live in the unit. */
export const UnitUser = record({ id: required(Id), name: text, email: text, username: text });
export type UnitUser = Infer<typeof UnitUser>;

export const PublicProfile = record({ bio: text, title: text });
export type PublicProfile = Infer<typeof PublicProfile>;

export const LinkedAccount = record({
  user_id: required(Id),
  is_parent_account: flag,
  property_name: text,
  unit_name: text,
});
export type LinkedAccount = Infer<typeof LinkedAccount>;

export type TermsType = 'resident' | 'level_credit';

/** `body` is the address of the text. */
export const LatestTerms = record({
  latest_terms: record({ id: required(Id), body: required(text) }),
  has_signed_latest_terms: flag,
});
export type LatestTerms = Infer<typeof LatestTerms>;

export const Survey = record({ id: required(Id), type: record({ message: text }) });
export type Survey = Infer<typeof Survey>;

export type CardKind = 'device' | 'service' | 'groupon';

export const Card = record({
  id: required(Id),
  data: record({
    title: text,
    image: text,
    redirect_url: text,
    manufacturer: text,
    description: text,
    discount_description: text,
    category: text,
  }),
});
export type Card = Infer<typeof Card>;

const on: readonly unknown[] = [true, 1, '1', 'true'];
const off: readonly unknown[] = [false, 0, '0', 'false'];
/** A property's service may write its switches as numbers or texts. */
const onOrOff: Schema<boolean> = (value) => on.includes(value) || (off.includes(value) ? false : undefined);

const switches = {
  access_code: onOrOff,
  amenities: onOrOff,
  chat: onOrOff,
  community_feed: onOrOff,
  device_marketplace: onOrOff,
  engage: onOrOff,
  groupon_marketplace: onOrOff,
  move_in_checklist: onOrOff,
  native_payment: onOrOff,
  packages: onOrOff,
  payment: onOrOff,
  pet_registration: onOrOff,
  reservation: onOrOff,
  service_marketplace: onOrOff,
  standalone_work_orders: onOrOff,
  tolva_smart: onOrOff,
  tolva_smart_allowed: onOrOff,
  vehicle_registration: onOrOff,
  visitor_registration: onOrOff,
  work_order: onOrOff,
};
export type FeatureSwitch = keyof typeof switches;

const settings = {
  ...switches,
  experience: textOf<'payment_only' | 'full_resident'>(),
  /** The feature that opens first. */
  default: text,
  work_order_api_url: text,
  move_in_checklist_contact: text,
};
const readSettings = record(settings);

/**
 * The features that the property offers this resident. The app shows no others, so an empty record means none. A record
 * with unknown fields only, such as a notice of maintenance, isn't accepted as settings.
 */
export const MobileSettings: typeof readSettings = (answer) => {
  const names = Object.keys(Object(answer));
  return names.length === 0 || names.some((name) => name in settings) ? readSettings(answer) : undefined;
};
export type MobileSettings = Infer<typeof MobileSettings>;
