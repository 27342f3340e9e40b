import { DateTime } from 'luxon';
import type {
  CreditReportingConfig,
  CreditReportingOptinInput,
  PurchaseLookBackInput,
} from '@core/api/types';
import type { UserCall } from '../http/routes';
import { usd } from '../state/paymentAccounts';
import { accountOf } from './accountOf';
import type { Operations } from './graphql';

const schema = /* GraphQL */ `
  type PurchaseDetails {
    purchaseDate: String
    purchaseAmount: Money
    purchaseRecipient: String
    purchaseCCPayment: String
    purchaseCCName: String
  }
  type Address {
    address: String
    address2: String
    city: String
    state: String
    postalCode: String
    country: String
  }
  type CreditReportingDetails {
    firstName: String
    lastName: String
    email: String
    phoneNumber: String
    address: Address
    leaseMonthToMonth: Boolean
    leaseEndDate: String
  }
  type CreditReportingConfig {
    eligible: Boolean
    optedIn: Boolean
    levelCreditEligible: Boolean
    levelCreditOptInState: String
    defaultEmail: String
    lookBackEligible: Boolean
    purchaseDetails: PurchaseDetails
    creditReportingDetails: CreditReportingDetails
  }
  type ReportedMonth {
    updated_at: String
  }
  type LookBackMonth {
    trans_date: String
  }

  input CreditReportingOptinInput {
    firstName: String
    lastName: String
    ssn: String
    address: String
    address2: String
    city: String
    state: String
    postalCode: String
    birthDate: String
    leaseMonthToMonth: Boolean
    leaseEndDate: String
    email: String
  }
  input PurchaseLookBackInput {
    nameOnCard: String
    cardNumber: String
    expiration: String
    cvv: String
    addressLine1: String
    addressLine2: String
    zip: String
    city: String
    state: String
  }

  extend type Query {
    getCreditReportingConfig: CreditReportingConfig
    getReportedLevelCreditTrans: [ReportedMonth]
    getLookBackTrans: [LookBackMonth]
  }
  extend type Mutation {
    creditReportingOptin(input: CreditReportingOptinInput!): CreditReportingConfig
    creditReportingOptout: CreditReportingConfig
    creditReportingReactivate: CreditReportingConfig
    purchaseLookBack(input: PurchaseLookBackInput!): CreditReportingConfig
  }
`;

const change = (call: UserCall, fields: CreditReportingConfig) =>
  Object.assign(accountOf(call).credit_reporting, fields);

/** The older reporting, by the property itself, has its own flag. New residents join it only without LevelCredit. */
const joined = (call: UserCall): CreditReportingConfig =>
  accountOf(call).credit_reporting.levelCreditEligible
    ? { levelCreditOptInState: 'active' }
    : { optedIn: true };

const months = (count: number) =>
  Array.from({ length: count }, (_, ago) =>
    DateTime.now()
      .minus({ months: ago + 1 })
      .toFormat('yyyy-MM-05'),
  );

export const creditReportingOperations: Operations = {
  schema,
  resolvers: {
    getCreditReportingConfig: (_input: object, call) => accountOf(call).credit_reporting,
    getReportedLevelCreditTrans: (_input: object, call) => accountOf(call).reported_months,
    getLookBackTrans: (_input: object, call) => accountOf(call).look_back_months,

    creditReportingOptin({ input }: { input: CreditReportingOptinInput }, call) {
      const { firstName, lastName, email, address, address2, city, state, postalCode } = input;
      const account = accountOf(call);
      account.reported_months = months(1).map((updated_at) => ({ updated_at }));
      return change(call, {
        ...joined(call),
        lookBackEligible: account.credit_reporting.levelCreditEligible && !account.look_back_months.length,
        creditReportingDetails: {
          firstName,
          lastName,
          email,
          address: { address, address2, city, state, postalCode, country: 'US' },
          leaseMonthToMonth: 'leaseMonthToMonth' in input && input.leaseMonthToMonth,
          leaseEndDate: 'leaseEndDate' in input ? input.leaseEndDate : undefined,
        },
      });
    },
    creditReportingOptout: (_input: object, call) =>
      change(call, { optedIn: false, levelCreditOptInState: 'inactive', lookBackEligible: false }),
    creditReportingReactivate: (_input: object, call) => change(call, joined(call)),

    purchaseLookBack({ input }: { input: PurchaseLookBackInput }, call) {
      accountOf(call).look_back_months = months(24).map((trans_date) => ({ trans_date }));
      return change(call, {
        lookBackEligible: false,
        purchaseDetails: {
          purchaseDate: DateTime.now().toFormat('MM/dd/yyyy'), // the app shows this text unchanged
          purchaseAmount: usd(4995),
          purchaseRecipient: 'LevelCredit',
          purchaseCCPayment: input.cardNumber.slice(-4),
          purchaseCCName: input.nameOnCard,
        },
      });
    },
  },
};
