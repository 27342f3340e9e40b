import type { Id, LinkedAccount } from '@core/api/types';
import { sameId } from '@core/utils/sameId';

export type AccountRow = { userId: Id; propertyName: string; unitName: string };

/** The accounts that the resident can switch to from the one in use. */
export const getLinkedAccountsData = (
  accounts: LinkedAccount[],
  currentUserId: Id | undefined,
): AccountRow[] =>
  accounts
    .filter(({ user_id }) => !sameId(user_id, currentUserId))
    .map(({ user_id, property_name = '', unit_name = '' }) => ({
      userId: user_id,
      propertyName: property_name,
      unitName: unit_name,
    }));
