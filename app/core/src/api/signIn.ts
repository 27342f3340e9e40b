import { rest } from './configuration';
import { get, post } from './http';
import { type Address, withToken } from './address';
import type { AuthInfo, Id, LinkedAccount, LoginProvider, SignUpForm } from './types';

/** For a resident who isn't signed in yet. */
export const unAuthPost = <Reply>(url: Address, body: object | null) => post<Reply>(withToken('', url), body);

const login = (body: object) => unAuthPost<AuthInfo>(rest`/login`, body);
const activate = (body: object) => unAuthPost<AuthInfo>(rest`/users/activate`, body);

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
    unAuthPost<AuthInfo>(rest`/login/${provider}`, { data }),
  refreshToken: (refreshToken: string | undefined) =>
    unAuthPost<AuthInfo>(rest`/login/refresh`, { refresh_token: refreshToken }),
  resetPassViaEmail: (userOrEmail: string) =>
    unAuthPost<unknown>(rest`/password-reset-request`, { user_or_email: userOrEmail }),

  checkActivationToken: (token: string) => unAuthPost<unknown>(rest`/users/check_token/${token}`, null),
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

  /** Whether the server accepts a token; the resident's own is renewed on the way when it has expired. */
  checkAuth: (token?: string) =>
    get<unknown>(token === undefined ? rest`/ping` : withToken(token, rest`/ping`)),

  getLinkedAccounts: () => get<{ linked_accounts?: LinkedAccount[] }>(rest`/resident/linked-accounts`),
  /** Gives a token that signs in to the linked account, once. */
  loginAs: (linkedUserId: Id) =>
    post<{ token: string }>(rest`/resident/linked-accounts/log-as`, { linked_user_id: linkedUserId }),
};
