import { createFetchActions, type ActionsOf } from '@core/store/actionCreator';
import type { LinkedAccount } from '@core/api/types';

const { actions } = createFetchActions<'LINKED_ACCOUNTS', { linked_accounts?: LinkedAccount[] }>(
  'LINKED_ACCOUNTS',
);

export const linkedAccountsAction = {
  fetchLinkedAccounts: actions.fetch,
  fetchLinkedAccountsStart: actions.start,
  fetchLinkedAccountsSuccess: actions.success,
  fetchLinkedAccountsError: actions.error,
};

export type LinkedAccountsAction = ActionsOf<typeof linkedAccountsAction>;
