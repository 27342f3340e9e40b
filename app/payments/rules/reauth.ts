import type {
  BankAccount,
  FixedAutopay,
  Id,
  PaymentMethod,
  PaymentOptionFlags,
  PlaidItem,
} from '@core/api/types';
import { sameId } from '@core/utils/sameId';
import { string } from '@core/utils/string';
import type { PaymentsState } from '../state/reducer';
import { formatDateMMDDYYYY } from './dates';
import { displayMoney } from './money';

// Some banks require a new sign-in from time to time. Until then the account can't be used for payments.

type Linked = {
  paymentOptions: { data?: PaymentOptionFlags };
  paymentMethods: { data?: readonly PaymentMethod[] };
  plaidItems: { data?: readonly PlaidItem[] };
};

/** A linked bank account. */
export type ReauthItem = ReturnType<typeof getItemDataForReauth>;

const getItemDataForReauth = (item: PlaidItem, account: BankAccount) => ({
  itemId: item.itemId,
  accountName: item.accountName ?? '',
  bankName: account.bankName ?? '',
  type: account.type ?? '',
  lastFour: account.lastFour ?? '',
  accountHolderName: account.accountHolderName ?? '',
  routingNumber: account.routingNumber ?? '',
});

function findAccount({ paymentMethods }: Linked, id: Id | undefined): BankAccount | undefined {
  const method = paymentMethods.data?.find((saved) => sameId(saved.id, id));
  return method?.__typename === 'BankAccount' ? method : undefined;
}

/** The link that has to be renewed before this account can be used. */
export function getReauthItemByTolvaAccountId(payments: Linked, accountId: Id | undefined) {
  const { plaid, plaidBalanceChecks } = payments.paymentOptions.data ?? {};
  const account = findAccount(payments, accountId);
  if (!plaid || !account || !(account.isTan || plaidBalanceChecks)) return undefined;
  // An account may have several links, of which the latest counts.
  const item = payments.plaidItems.data?.findLast(
    ({ tolvaAccountId, reauthRequired }) => reauthRequired && sameId(tolvaAccountId, account.id),
  );
  return item && getItemDataForReauth(item, account);
}

/** The account behind a link, whether or not it has to be renewed. */
export function getReauthItemByPlaidItemId(payments: Linked, itemId: string | undefined) {
  const item = payments.plaidItems.data?.find((known) => known.itemId === itemId);
  const account = item && findAccount(payments, item.tolvaAccountId);
  return account && getItemDataForReauth(item, account);
}

/** The autopays that will fail until the bank link is renewed. */
export type ReauthAutoPay = ReturnType<typeof getReauthItemsInAutoPays>[number];

export function getReauthItemsInAutoPays(payments: Linked & Pick<PaymentsState, 'autopays'>) {
  const { fixedAutopays = [], variableAutopays = [] } = payments.autopays.data ?? {};
  return [...fixedAutopays, ...variableAutopays].flatMap((autopay: FixedAutopay) => {
    const item =
      autopay.paymentType === 'ACH' && getReauthItemByTolvaAccountId(payments, autopay.paymentMethodId);
    if (!item) return [];
    const type = string.capitalizeFirstLetter(item.type.toLowerCase());
    return {
      ...item,
      id: autopay.id,
      account: `${item.bankName} ${type} ${item.lastFour}`,
      total: displayMoney(autopay.totalAmount),
      nextRun: formatDateMMDDYYYY(autopay.nextDebitDate),
    };
  });
}

/** Linked accounts by bank, ignoring the case of its name. */
export function getAccountsGroupedByInstitution(payments: Linked) {
  const groups = new Map<string, BankAccount[]>();
  for (const item of (payments.paymentOptions.data?.plaid && payments.plaidItems.data) || []) {
    const account = findAccount(payments, item.tolvaAccountId);
    const name = account?.bankName?.toLowerCase();
    if (account && name) groups.set(name, [...(groups.get(name) ?? []), account]);
  }
  return [...groups].map(([institutionName, accounts]) => ({ institutionName, accounts }));
}
