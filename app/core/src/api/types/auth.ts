import { flag, listOf, type Infer, withDefault, record, text } from '../schema';
import { Id } from './common';

export const PaymentTokenInfo = record({ access_token: text, refresh_token: text });
export type PaymentTokenInfo = Infer<typeof PaymentTokenInfo>;

/** The answer of every sign-in, sign-up and token refresh. */
export const AuthInfo = record({
  id: withDefault(Id, ''),
  id_token: withDefault(text, ''),
  refresh_token: withDefault(text, ''),
  sendbird_token: text,
  sendbird_app_id: text,
  primary_color: text,
  accent_color: text,
  cool_color: text,
  heat_color: text,
  error_color: text,
  logo_file_url: text,
  payment_token_info: PaymentTokenInfo,
});
export type AuthInfo = Infer<typeof AuthInfo>;

/** The claims of `id_token`. */
export const IdTokenProfile = record({
  sub: text,
  name: text,
  email: text,
  username: text,
  login: text,
  firstName: text,
  last_name: text,
  phone_number: text,
  picture: text,
  role: text,
  /** The first one is the resident's unit. */
  units: listOf(Id),
  properties: listOf(Id),
  system_metadata: record({ demo_user: flag }),
});
export type IdTokenProfile = Infer<typeof IdTokenProfile>;

export type LoginProvider = 'facebook' | 'google' | 'apple';

/**
 * The content of a sign-up link: the token that activates the account, and what is known about the resident and the
 * home.
 */
export type SignUpLink = { token: string } & Partial<
  Record<
    | 'first_name'
    | 'last_name'
    | 'email'
    | 'phone_number'
    | 'unit_name'
    | 'address1'
    | 'city'
    | 'state'
    | 'zip'
    | 'property_name',
    string
  >
>;

export type SignUpForm = {
  password: string;
  firstName?: string;
  lastName?: string;
  email?: string;
  phone?: string;
};
