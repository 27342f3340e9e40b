import type { PlaidAccountUpdate } from '@core/api/types';
import type { BankLink, LinkedAccount } from '@core/platform/bankLink';

/** A linked account. */
export type PlaidItemType = {
  itemId: string;
  accountName: string;
  bankName: string;
  type: string;
  lastFour: string;
  accountHolderName: string;
};

/** Whether they are different accounts. */
export const checkPlaidInfoChange = (a: PlaidItemType, b: PlaidItemType): boolean =>
  a.type.toUpperCase() !== b.type.toUpperCase() || a.lastFour !== b.lastFour;

export const convertAccountToPlaidItem = (
  { subtype = '', mask = '' }: LinkedAccount,
  item: PlaidItemType,
): PlaidItemType => ({ ...item, type: subtype, lastFour: mask });

export function getUpdatedPlaidMethodData(
  { itemId, accountName, bankName, accountHolderName }: PlaidItemType,
  { accounts: [account], institution, linkSessionId }: BankLink['metadata'],
): PlaidAccountUpdate {
  return {
    itemId,
    accountName,
    bankName,
    accountHolderName,
    accountId: account?.id ?? '',
    accountMask: account?.mask ?? '',
    institutionId: institution?.id ?? '',
    linkSessionId,
  };
}

/** "Harbor Bank checking 4821" */
export const getAccountNameFromPlaidItem = ({ bankName, type, lastFour }: PlaidItemType): string =>
  `${bankName} ${type.toLowerCase()} ${lastFour}`;
