import { createFetchActions, type ActionsOf } from '@core/store/actionCreator';
import type { LinkedAccount } from '@core/api/types';

export const linkedAccountsAction = createFetchActions<
  'LINKED_ACCOUNTS',
  { linked_accounts?: LinkedAccount[] }
>('LINKED_ACCOUNTS');

export type LinkedAccountsAction = ActionsOf<typeof linkedAccountsAction>;
