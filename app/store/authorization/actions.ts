import type { ActionsOf } from '@core/store/actionCreator';
import type {
  AuthInfo,
  Id,
  IdTokenProfile,
  LoginProvider,
  PaymentTokenInfo,
  SignUpForm,
  SignUpLink,
  UserRecord,
} from '@core/api/types';

/** What a token refresh replaces, and the id of the resident to whom the tokens belong. */
export type Tokens = {
  id?: Id;
  token?: string;
  refreshToken?: string;
  sendbirdToken?: string;
  paymentTokenInfo?: PaymentTokenInfo;
};

/** Claims that the resident's own record has as well, and that can be changed there. */
export type OwnClaims = Pick<IdTokenProfile, keyof IdTokenProfile & keyof UserRecord>;

export const authAction = {
  /** A sign-in, sign-up or refresh was answered; `profile` are the claims of its id token. */
  saveAuth: (profile: IdTokenProfile, info: AuthInfo) => ({ type: 'SAVE_AUTH', profile, info }) as const,
  /** The app was started, and the resident is still signed in from an earlier run. */
  resumeAuth: (id: Id) => ({ type: 'RESUME_AUTH', id }) as const,
  /**
   * Ends the sign-in. Drafts and whatever is still being sent stay on the phone for the resident's next sign-in, unless
   * `forgotten` says that the account was closed or that everything is to be deleted.
   */
  deauth: (forgotten?: 'account' | 'everything') => ({ type: 'DEAUTH', forgotten }) as const,

  /** Tokens of the same resident that another tab of the browser has renewed. */
  takeTokens: (tokens: Tokens) => ({ type: 'TAKE_TOKENS', tokens }) as const,

  refreshToken: () => ({ type: 'REFRESH_TOKEN' }) as const,
  refreshTokenSuccess: () => ({ type: 'REFRESH_TOKEN_SUCCESS' }) as const,

  loginWithInfo: (info: AuthInfo) => ({ type: 'LOGIN_WITH_INFO', info }) as const,
  /** `userId`: the resident whom a member of the staff acts as. */
  loginEmail: (username: string, password: string, userId?: Id) =>
    ({ type: 'LOGIN_EMAIL', username, password, userId }) as const,
  loginSocial: (provider: LoginProvider) => ({ type: 'LOGIN_SOCIAL', provider }) as const,
  loginSSO: (ssoToken: string) => ({ type: 'LOGIN_SSO', ssoToken }) as const,
  /** Switches to a linked account. */
  loginAs: (userId: Id) => ({ type: 'LOGIN_AS', userId }) as const,

  /** Changes the signed-in resident's name, picture … */
  updateUser: (attributes: OwnClaims) => ({ type: 'UPDATE_USER', attributes }) as const,
  updateUserOptimistic: (attributes: OwnClaims) => ({ type: 'UPDATE_USER_OPTIMISTIC', attributes }) as const,
  updateUserSuccess: (attributes: OwnClaims) => ({ type: 'UPDATE_USER_SUCCESS', attributes }) as const,

  /** Opens one of the sign-up screens when the server knows the invitation. */
  validateSignUpLink: (data: SignUpLink, screen: 'SignUp' | 'SignUpForm' = 'SignUp') =>
    ({ type: 'VALIDATE_SIGN_UP_LINK', data, screen }) as const,
  startSignUpWithForm: (provider: LoginProvider | undefined, linkData: SignUpLink) =>
    ({ type: 'START_SIGN_UP_WITH_FORM', provider, linkData }) as const,
  signUp: (token: string, data: SignUpForm) => ({ type: 'SIGN_UP', token, data }) as const,
  signUpSocial: (provider: LoginProvider, linkData: SignUpLink) =>
    ({ type: 'SIGN_UP_SOCIAL', provider, linkData }) as const,

  resetPass: (email: string) => ({ type: 'RESET_PASS', email }) as const,
};

export type AuthAction = ActionsOf<typeof authAction>;
/** The action that one of these functions returns: `AuthActionOf<'loginEmail'>`. */
export type AuthActionOf<Name extends keyof typeof authAction> = ReturnType<(typeof authAction)[Name]>;
