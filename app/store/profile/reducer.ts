import type { UserRecord } from '@core/api/types';
import { withData } from '@core/store/wrappers';
import type { ProfileAction } from './actions';

declare module '@/store/state' {
  interface RootState {
    profile: ProfileState;
  }
  interface SliceActions {
    profile: ProfileAction;
  }
}

/** The resident's own record. Don't confuse it with `authorization.profile`, the claims of the id token. */
export type ProfileState = UserRecord;

const initialState: ProfileState = {};

export const profileReducer = withData<ProfileState, ProfileAction>('FETCH_PROFILE_SUCCESS')(
  (state = initialState) => state,
);
