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

/** The resident's own record. `authorization.profile` are the claims of the id token, which is another matter. */
export type ProfileState = UserRecord;

const initialState: ProfileState = {};

export const profileReducer = withData<ProfileState, ProfileAction>('FETCH_PROFILE_SUCCESS')(
  (state = initialState) => state,
);
