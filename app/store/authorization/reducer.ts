import type { AuthInfo, IdTokenProfile } from '@core/api/types';
import type { AuthAction, Tokens } from './actions';

declare module '@/store/state' {
  interface RootState {
    authorization: AuthorizationState;
  }
  interface SliceActions {
    authorization: AuthAction;
  }
}

export type AuthorizationState = Tokens & {
  isAuth: boolean;
  /** The sign-in expired, without a "Log out": what the resident left is kept for them. */
  hasExpired?: boolean;
  profile?: IdTokenProfile;
  sendbirdAppID?: string;
  primaryColor?: string;
  accentColor?: string;
  coolColor?: string;
  heatColor?: string;
  errorColor?: string;
  logoUrl?: string;
};

const initialState: AuthorizationState = { isAuth: false };

/** Replaces everything: a colour that the answer lacks must not remain from an earlier sign-in. */
function signedIn(profile: IdTokenProfile, info: AuthInfo): AuthorizationState {
  return {
    isAuth: true,
    id: info.id,
    profile,
    token: info.id_token,
    refreshToken: info.refresh_token,
    sendbirdToken: info.sendbird_token,
    sendbirdAppID: info.sendbird_app_id,
    primaryColor: info.primary_color,
    accentColor: info.accent_color,
    coolColor: info.cool_color,
    heatColor: info.heat_color,
    errorColor: info.error_color,
    logoUrl: info.logo_file_url,
    paymentTokenInfo: info.payment_token_info,
  };
}

export function authorizationReducer(state = initialState, action: AuthAction): AuthorizationState {
  switch (action.type) {
    case 'SAVE_AUTH':
      return signedIn(action.profile, action.info);
    case 'TAKE_TOKENS':
      return { ...state, ...action.tokens };
    case 'UPDATE_USER_OPTIMISTIC':
    case 'UPDATE_USER_SUCCESS':
      return { ...state, profile: { ...state.profile, ...action.attributes } };
    case 'DEAUTH':
      return action.forgotten === 'everything' ? initialState : { isAuth: false, hasExpired: true };
    default:
      return state;
  }
}
