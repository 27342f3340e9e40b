import { createSelector } from 'reselect';
import { getData } from '@core/store/selectorHelper';
import {
  createHasFailedSelector,
  createIsFetchingSelector,
  createIsRefreshingSelector,
  createIsUpdatingSelector,
} from '@core/store/status';
import type { RootState } from '../state';

type State = Pick<RootState, 'users'>;

const getUsers = (state: State) => getData(state.users);

export const usersSelector = {
  /** Rows of the users' list. Users without a name are shown by their e-mail address. */
  getUsersData: createSelector([getUsers], (users) =>
    users.map(({ name, email, username }) => ({ text: name || email || username || '' })),
  ),
  isFetchingUsers: createIsFetchingSelector('USERS'),
  hasFailedToFetch: createHasFailedSelector('USERS'),
  isRefreshingUsers: createIsRefreshingSelector('USERS'),
  isAddingUser: createIsUpdatingSelector('ADD_USER'),
  isRemovingUsers: createIsUpdatingSelector('REMOVE_USERS'),
};
