import type { Id } from './common';

export type PaymentTokenInfo = { access_token?: string; refresh_token?: string };

/** The answer of every sign-in, sign-up and token refresh. */
export type AuthInfo = {
  id: Id;
  id_token: string;
  refresh_token: string;
  sendbird_token?: string;
  sendbird_app_id?: string;
  primary_color?: string;
  accent_color?: string;
  cool_color?: string;
  heat_color?: string;
  error_color?: string;
  logo_file_url?: string;
  payment_token_info?: PaymentTokenInfo;
};

/** The claims of `id_token`. */
export type IdTokenProfile = {
  sub?: string;
  name?: string;
  email?: string;
  username?: string;
  login?: string;
  firstName?: string;
  last_name?: string;
  phone_number?: string;
  picture?: string;
  role?: string;
  /** The first one is the resident's unit. */
  units?: Id[];
  properties?: Id[];
  system_metadata?: { demo_user?: boolean };
};

export type LoginProvider = 'facebook' | 'google' | 'apple';

/** What a sign-up link carries: the code that activates the account, and whom and what it is for. */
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
