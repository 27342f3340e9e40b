import type {
  BankAccount,
  BankAccountInput,
  DeletePaymentMethodRequestInput,
  PaymentCard,
  PaymentCardInput,
  PaymentMethodType,
  PlaidAccountFields,
  PlaidAccountUpdate,
} from '@core/api/types';
import type { UserCall } from '../http/routes';
import { nameOf, type PaymentAccount, type SavedMethod } from '../state/paymentAccounts';
import { accountOf, hasId, newId, refuse } from './accountOf';
import type { Operations } from './graphql';

const schema = /* GraphQL */ `
  type BankAccount {
    id: ID
    accountHolderName: String
    bankName: String
    type: String
    routingNumber: String
    lastFour: String
    currencyCode: String
    isPlaidBankAccount: Boolean
    isTan: Boolean
  }
  interface Card {
    id: ID
    cardHolderName: String
    network: String
    expirationMonth: Int
    expirationYear: Int
    lastFour: String
  }
  type CreditCard implements Card {
    id: ID
    cardHolderName: String
    network: String
    expirationMonth: Int
    expirationYear: Int
    lastFour: String
  }
  type DebitCard implements Card {
    id: ID
    cardHolderName: String
    network: String
    expirationMonth: Int
    expirationYear: Int
    lastFour: String
  }
  union PaymentMethod = BankAccount | CreditCard | DebitCard
  type PaymentOptionFlags {
    ach: Boolean
    cc: Boolean
    debit: Boolean
    cardNetworks: [String]
    paypal: Boolean
    captureCheck: Boolean
    plaid: Boolean
    plaidBalanceChecks: Boolean
    achPlaidOnly: Boolean
    flexPay: Boolean
  }
  type PlaidItem {
    itemId: String
    tolvaAccountId: ID
    institutionId: String
    bankName: String
    accountMask: String
    accountName: String
    reauthRequired: Boolean
  }
  type PlaidItemFlag {
    itemId: String
    reauthRequired: Boolean
  }
  type LinkToken {
    token: String
  }
  type CapturedCheck {
    accountNumber: String
    routingNumber: String
  }
  type IdMessage {
    id: ID
    message: String
  }

  input BankAccountInput {
    accountHolderName: String
    bankName: String
    type: String
    routingNumber: String
    accountNumber: String
    currencyCode: String
    isCheckCapture: Boolean
    checkImage: String
  }
  input PaymentCardInput {
    firstName: String
    lastName: String
    address: String
    city: String
    state: String
    postalCode: String
    country: String
    expirationMonth: String
    expirationYear: String
    cardNumber: String
    verificationCode: String
    isDebitCard: Boolean
  }
  input DeleteMethodPost {
    paymentType: String
    paymentMethodId: Int
  }
  input DeletePaymentMethodRequestInput {
    post: DeleteMethodPost
  }
  input CaptureCheckInput {
    checkImage: String
  }

  extend type Query {
    getPaymentMethods(checkAllowed: Boolean): [PaymentMethod]
    getPaymentOptions(oneTimePayment: Boolean): PaymentOptionFlags
    getPlaidItems: [PlaidItem]
  }
  extend type Mutation {
    createBankAccount(id: ID, input: BankAccountInput!): BankAccount
    createPaymentCard(input: PaymentCardInput!): Card
    deletePaymentMethod(input: DeletePaymentMethodRequestInput!): IdMessage
    captureCheck(input: CaptureCheckInput!): CapturedCheck
    createPlaidLinkToken(itemId: String, redirectUri: String, androidPackageName: String): LinkToken
    updatePlaidItem(itemId: String!, reauthRequired: Boolean!): PlaidItemFlag
    createPlaidBankAccount(
      bankName: String!
      accountHolderName: String!
      accountId: String!
      token: String!
      linkSessionId: String!
      accountMask: String!
      accountName: String!
      institutionId: String!
    ): BankAccount
    updateAndCreatePlaidBankAccount(
      bankName: String!
      accountHolderName: String!
      accountId: String!
      linkSessionId: String!
      accountMask: String!
      accountName: String!
      institutionId: String!
      itemId: String
    ): BankAccount
  }
`;

const flags: Partial<Record<PaymentMethodType, 'ach' | 'cc' | 'debit'>> = {
  BankAccount: 'ach',
  CreditCard: 'cc',
  DebitCard: 'debit',
};

/** New methods come first: the first one counts as the last used. */
function add<Method extends SavedMethod>({ methods }: PaymentAccount, method: Method): Method {
  methods.unshift(method);
  return method;
}

const typeOf = (accountName: string) => (/saving|money market/i.test(accountName) ? 'SAVINGS' : 'CHECKING');

function linkedAccount(call: UserCall, account: Omit<PlaidAccountFields, 'token'>): BankAccount {
  return {
    __typename: 'BankAccount',
    id: newId(call),
    accountHolderName: account.accountHolderName,
    bankName: account.bankName,
    type: typeOf(account.accountName),
    routingNumber: '111000025',
    lastFour: account.accountMask,
    currencyCode: 'USD',
    isPlaidBankAccount: true,
    isTan: true,
  };
}

const networkOf = (cardNumber: string) => (cardNumber.startsWith('4') ? 'VISA' : 'Mastercard');

export const methodOperations: Operations = {
  schema,
  resolvers: {
    getPaymentMethods({ checkAllowed }: { checkAllowed?: boolean }, call) {
      const { methods, options } = accountOf(call);
      const isAllowed = ({ __typename }: SavedMethod) => options[flags[__typename] ?? 'ach'];
      return checkAllowed ? methods.filter(isAllowed) : methods;
    },
    getPaymentOptions: (_input: object, call) => accountOf(call).options,

    createBankAccount({ input }: { input: BankAccountInput }, call) {
      const { accountNumber, isCheckCapture, checkImage, ...account } = input;
      const method = { ...account, id: newId(call), lastFour: accountNumber.slice(-4) };
      return add(accountOf(call), {
        __typename: 'BankAccount',
        ...method,
        isPlaidBankAccount: false,
        isTan: false,
      });
    },
    createPaymentCard: ({ input }: { input: PaymentCardInput }, call): PaymentCard =>
      add(accountOf(call), {
        __typename: input.isDebitCard ? 'DebitCard' : 'CreditCard',
        id: newId(call),
        cardHolderName: `${input.firstName} ${input.lastName}`.trim(),
        network: networkOf(input.cardNumber),
        expirationMonth: Number(input.expirationMonth),
        expirationYear: Number(input.expirationYear),
        lastFour: input.cardNumber.slice(-4),
      }),
    deletePaymentMethod({ input: { post } }: { input: DeletePaymentMethodRequestInput }, call) {
      const account = accountOf(call);
      const method = account.methods.find(hasId(post.paymentMethodId));
      if (!method) return refuse('This payment method is unknown.');
      const autopays = [...account.fixed_autopays, ...account.variable_autopays];
      if (autopays.some(({ paymentMethodId }) => String(paymentMethodId) === String(method.id)))
        refuse('This payment method is used by an auto payment.');
      account.methods = account.methods.filter((other) => other !== method);
      account.plaid_items = account.plaid_items.filter(({ tolvaAccountId }) => tolvaAccountId !== method.id);
      return { id: method.id, message: 'The payment method is deleted.' };
    },
    captureCheck: ({ input }: { input: { checkImage?: string } }) =>
      input.checkImage
        ? { routingNumber: '021000021', accountNumber: '000123456789' }
        : { routingNumber: '0', accountNumber: '0' },

    getPlaidItems: (_input: object, call) => accountOf(call).plaid_items,
    createPlaidLinkToken: (_input: object, call) => ({ token: `link-${newId(call)}` }),
    updatePlaidItem({ itemId, reauthRequired }: { itemId: string; reauthRequired: boolean }, call) {
      const item = accountOf(call).plaid_items.find((known) => known.itemId === itemId);
      return item ? Object.assign(item, { reauthRequired }) : refuse('This bank link is unknown.');
    },

    createPlaidBankAccount(input: PlaidAccountFields, call) {
      const account = accountOf(call);
      const method = add(account, linkedAccount(call, input));
      const { bankName, accountMask, accountName, institutionId } = input;
      const item = { itemId: `item-${method.id}`, tolvaAccountId: method.id, reauthRequired: false };
      account.plaid_items.push({ ...item, bankName, accountMask, accountName, institutionId });
      return method;
    },

    /** The new account replaces the old one in the list, in the link and in the autopays. */
    updateAndCreatePlaidBankAccount(input: PlaidAccountUpdate, call) {
      const account = accountOf(call);
      const item = account.plaid_items.find(({ itemId }) => itemId === input.itemId);
      const old = account.methods.find(hasId(item?.tolvaAccountId));
      if (!item || old?.__typename !== 'BankAccount') return refuse('This bank link is unknown.');
      const { routingNumber, bankName } = old;
      const method: BankAccount = { ...linkedAccount(call, input), routingNumber, bankName };
      account.methods = account.methods.map((other) => (other === old ? method : other));
      Object.assign(item, { tolvaAccountId: method.id, accountMask: input.accountMask });
      for (const autopay of [...account.fixed_autopays, ...account.variable_autopays])
        if (String(autopay.paymentMethodId) === String(old.id))
          Object.assign(autopay, { paymentMethodId: Number(method.id), paymentMethod: nameOf(method) });
      return method;
    },
  },
};
