import { rest } from './configuration';
import { get, post, send } from './http';
import { anything, type Schema, listOf, record, text } from './schema';
import { type Address, withToken } from './address';
import { AuthInfo, type Id, LinkedAccount, type LoginProvider, type SignUpForm } from './types';

/** For a resident who isn't signed in yet. */
export const unAuthPost = <Value>(schema: Schema<Value>, url: Address, body: object | null) =>
  post(schema, withToken('', url), body);

const login = (body: object) => unAuthPost(AuthInfo, rest`/login`, body);
const activate = (body: object) => unAuthPost(AuthInfo, rest`/users/activate`, body);

export const signIn = {
  /** Without a name, the second argument is the token of a single sign-on. */
  loginEmail: (userOrEmail: string, password: string, spoofUserId?: Id) =>
    login(
      userOrEmail
        ? { user_or_email: userOrEmail, password, spoof_user_id: spoofUserId || undefined }
        : { okta_token: password },
    ),
  loginToken: (loginToken: string) => login({ login_token: loginToken }),
  loginSocial: (provider: LoginProvider, data: unknown) =>
    unAuthPost(AuthInfo, rest`/login/${provider}`, { data }),
  refreshToken: (refreshToken: string | undefined) =>
    unAuthPost(AuthInfo, rest`/login/refresh`, { refresh_token: refreshToken }),
  resetPassViaEmail: (userOrEmail: string) =>
    send('POST', withToken('', rest`/password-reset-request`), { user_or_email: userOrEmail }),

  checkActivationToken: (token: string) => send('POST', withToken('', rest`/users/check_token/${token}`)),
  signUp: (token: string, { password, firstName, lastName, email, phone }: SignUpForm) =>
    activate({
      token,
      password,
      first_name: firstName ?? null,
      last_name: lastName ?? null,
      contact_email: email ?? null,
      phone_number: phone ?? null,
    }),
  signUpSocial: (token: string, data: unknown, provider: LoginProvider) =>
    activate({ token, provider, data }),

  /**
   * Fails if the server doesn't accept the token. By default it checks the resident's own, which is renewed if it has
   * expired.
   */
  checkAuth: (token?: string) =>
    get(anything, token === undefined ? rest`/ping` : withToken(token, rest`/ping`)),

  getLinkedAccounts: () =>
    get(record({ linked_accounts: listOf(LinkedAccount) }), rest`/resident/linked-accounts`),
  /** Returns a token that signs in to the linked account once. */
  loginAs: (linkedUserId: Id) =>
    post(record({ token: text }), rest`/resident/linked-accounts/log-as`, {
      linked_user_id: linkedUserId,
    }),
};
