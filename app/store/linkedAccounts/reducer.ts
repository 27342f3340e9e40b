import type { LinkedAccount } from '@core/api/types';
import { withData } from '@core/store/wrappers';
import type { LinkedAccountsAction } from './actions';

declare module '@/store/state' {
  interface RootState {
    linkedAccounts: LinkedAccountsState;
  }
  interface SliceActions {
    linkedAccounts: LinkedAccountsAction;
  }
}

export type LinkedAccountsState = { linked_accounts: LinkedAccount[] };

const initialState: LinkedAccountsState = { linked_accounts: [] };

export const linkedAccountsReducer = withData<LinkedAccountsState, LinkedAccountsAction>(
  'FETCH_LINKED_ACCOUNTS_SUCCESS',
)((state = initialState) => state);
