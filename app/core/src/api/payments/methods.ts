import type { Id } from '../types';
import { BankAccount, PaymentCard, PaymentMethod, PaymentOptionFlags, PlaidItem } from '../types/paymentData';
import {
  type BankAccountInput,
  CapturedCheck,
  type DeletePaymentMethodRequestInput,
  IdMessage,
  type PaymentCardInput,
  type PlaidAccountFields,
  type PlaidAccountUpdate,
  type PlaidLinkRequest,
} from '../types/paymentInputs';
import { flag, record, text } from '../schema';
import { ask, askForList, mutate } from './ask';

const bankAccount = 'id accountHolderName bankName type routingNumber lastFour currencyCode';
const card = 'id cardHolderName network expirationMonth expirationYear lastFour';

const linkedAccount = {
  bankName: 'String!',
  accountHolderName: 'String!',
  accountId: 'String!',
  linkSessionId: 'String!',
  accountMask: 'String!',
  accountName: 'String!',
  institutionId: 'String!',
};

/** Saved payment methods, what kinds the property accepts, and the links to banks. */
export const methods = {
  /** `checkAllowed`: only those that the property accepts for a payment now. */
  getPaymentMethods: (checkAllowed = false) =>
    askForList(
      PaymentMethod,
      `query GetPaymentMethods($checkAllowed: Boolean) { getPaymentMethods(checkAllowed: $checkAllowed) { __typename
        ... on BankAccount { ${bankAccount} isPlaidBankAccount isTan }
        ... on CreditCard { ${card} } ... on DebitCard { ${card} } } }`,
      { checkAllowed },
    ),
  getPaymentOptions: (oneTimePayment = false) =>
    ask(
      PaymentOptionFlags,
      `query GetPaymentOptions($oneTimePayment: Boolean) { getPaymentOptions(oneTimePayment: $oneTimePayment) {
        ach cc debit cardNetworks paypal captureCheck plaid plaidBalanceChecks achPlaidOnly flexPay } }`,
      { oneTimePayment },
    ),

  createBankAccount: (userId: Id | undefined, input: BankAccountInput) =>
    ask(
      BankAccount,
      `mutation CreateBankAccount($userId: ID, $input: BankAccountInput!) {
        createBankAccount(id: $userId, input: $input) { __typename ${bankAccount} } }`,
      { userId, input },
    ),
  createPaymentCard: (input: PaymentCardInput) =>
    ask(
      PaymentCard,
      `mutation ($input: PaymentCardInput!) { createPaymentCard(input: $input) { __typename ${card} } }`,
      { input },
    ),
  deletePaymentMethod: (input: DeletePaymentMethodRequestInput) =>
    ask(
      IdMessage,
      'mutation ($input: DeletePaymentMethodRequestInput!) { deletePaymentMethod(input: $input) { id message } }',
      { input },
    ),
  /** Reads the numbers from the photograph of a check. */
  captureCheck: (checkImage: string) =>
    ask(
      CapturedCheck,
      'mutation ($input: CaptureCheckInput!) { captureCheck(input: $input) { accountNumber routingNumber } }',
      { input: { checkImage } },
    ),

  getPlaidItems: () =>
    askForList(
      PlaidItem,
      'query { getPlaidItems { itemId tolvaAccountId institutionId bankName accountMask accountName reauthRequired } }',
    ),
  /** The token opens the bank's window once. With an `itemId` the resident renews an existing link there. */
  createPlaidLinkToken: (request: PlaidLinkRequest) =>
    mutate(
      record({ token: text }),
      {
        rootField: 'createPlaidLinkToken',
        types: { itemId: 'String', redirectUri: 'String', androidPackageName: 'String' },
        answer: 'token',
      },
      { redirectUri: null, androidPackageName: null, ...request },
    ),
  updatePlaidItem: (itemId: string, reauthRequired: boolean) =>
    ask(
      record({ itemId: text, reauthRequired: flag }),
      `mutation ($itemId: String!, $reauthRequired: Boolean!) {
        updatePlaidItem(itemId: $itemId, reauthRequired: $reauthRequired) { itemId reauthRequired } }`,
      { itemId, reauthRequired },
    ),
  createPlaidBankAccount: (account: PlaidAccountFields) =>
    mutate(
      BankAccount,
      {
        rootField: 'createPlaidBankAccount',
        types: { ...linkedAccount, token: 'String!' },
        answer: `__typename ${bankAccount}`,
      },
      account,
    ),
  /** Replaces the linked account with another one of the same bank login. */
  updateAndCreatePlaidBankAccount: (account: PlaidAccountUpdate) =>
    mutate(
      BankAccount,
      {
        rootField: 'updateAndCreatePlaidBankAccount',
        types: { ...linkedAccount, itemId: 'String' },
        answer: `__typename ${bankAccount}`,
      },
      account,
    ),
};
