import type { LinkedAccount } from '@core/api/types';
import { sameId } from '@core/utils/sameId';
import { authSelector } from '../authorization/selectors';
import type { RootState } from '../state';

const getLinkedAccounts = (state: RootState) => state.linkedAccounts.linked_accounts;

export const linkedAccountsSelector = {
  getLinkedAccounts,

  /** The account to switch to when the current one is closed: the parent, or for the parent the first other one. */
  getNextLinkedAccountToLogAs(state: RootState): LinkedAccount | null {
    const accounts = getLinkedAccounts(state);
    const userId = authSelector.getUserId(state);
    const parent = accounts.find((account) => account.is_parent_account);
    if (!userId || !parent) return null;
    if (!sameId(parent.user_id, userId)) return parent;
    return accounts.find((account) => !account.is_parent_account) ?? null;
  },
};
