import { shallowEqual } from 'react-redux';
import { createSelector } from 'reselect';
import type { IdTokenProfile } from '@core/api/types';
import { isColour } from '@core/styles/colour';
import { createShown } from '../edits/createShown';
import type { RootState } from '../state';
import { authorizationReducer } from './reducer';

const noProfile: IdTokenProfile = {};

const getAuthorization = (state: RootState) => state.authorization;
const getShown = createShown(getAuthorization, authorizationReducer);
const getProfile = (state: RootState) => getShown(state).profile ?? noProfile;
const getUnitId = (state: RootState) => getProfile(state).units?.[0];
const getProperty = (state: RootState) => state.unit.property;

/** All six values of the property's own look, or none of them. A colour that can't be read counts as absent. */
const getWhiteLabelConfigs = createSelector(
  [getAuthorization],
  ({ primaryColor, accentColor, coolColor, heatColor, errorColor, logoUrl }) => {
    if (!primaryColor || !accentColor || !coolColor || !heatColor || !errorColor || !logoUrl) return null;
    const colours = { primaryColor, accentColor, coolColor, heatColor, errorColor };
    return Object.values(colours).every(isColour) ? { ...colours, logoUrl } : null;
  },
  { memoizeOptions: { resultEqualityCheck: shallowEqual } }, // a token refresh brings the same colours again
);

/** The user as the feature-flag service knows them: its ids are our UUIDs, its codes our numeric ids. */
const getLDUserInfo = createSelector(
  [(state: RootState) => state.authorization.id, getProfile, getProperty],
  (id, { email = '', role = '' }, property) => {
    if (id === undefined && !email) return { anonymous: true } as const;
    return {
      key: id,
      email,
      custom: {
        role,
        company_code: property?.company_id,
        company_id: property?.company_uuid,
        company_name: property?.company_name,
        property_code: property?.id,
        property_id: property?.uuid,
        property_name: property?.name,
      },
    };
  },
);

export const authSelector = {
  getIsAuth: (state: RootState) => state.authorization.isAuth,
  getUserId: (state: RootState) => state.authorization.id,
  getToken: (state: RootState) => state.authorization.token,
  getRefreshToken: (state: RootState) => state.authorization.refreshToken,
  getSendbirdToken: (state: RootState) => state.authorization.sendbirdToken,
  getSendbirdAppID: (state: RootState) => state.authorization.sendbirdAppID,
  getPaymentToken: (state: RootState) => state.authorization.paymentTokenInfo?.access_token ?? '',
  getProfile,
  /** The unit that the resident signed in for, used for requests. `unitSelector.getUnitId` is the loaded one. */
  getUnitId,
  getUserName: (state: RootState) => getProfile(state).name ?? '',
  isDemoUser: (state: RootState) => getProfile(state).system_metadata?.demo_user ?? false,
  getWhiteLabelConfigs,
  getLDUserInfo,
};
