import type { UnitUser } from '@core/api/types';
import { type Normalized, withNormalizedData } from '@core/store/wrappers';
import type { UsersAction } from './actions';

declare module '@/store/state' {
  interface RootState {
    users: UsersState;
  }
  interface SliceActions {
    users: UsersAction;
  }
}

/** The people who live in the resident's unit. */
export type UsersState = Normalized<UnitUser>;

const initialState: UsersState = { byId: {}, allIds: [] };

export const usersReducer = withNormalizedData<UnitUser, UsersAction>([
  'FETCH_USERS_SUCCESS',
  'REFRESH_USERS_SUCCESS',
])((state: UsersState = initialState) => state);
