/*
 * Lets a resident create, skip, resume and cancel automatic payments, and quotes their fees. Fixed
 * ones carry their own list of charges, variable ones an optional upper limit, and each kind has
 * its own list on the payment account. Creation goes through one shared step that checks the
 * payment method and reads the schedule; later changes find the stored record by id and type and
 * modify it in place. The earliest debit across both lists is available to other code.
 */
import type {
  AutopayInput,
  CreateFixedAutopayInput,
  CreateVariableAutopayInput,
  FixedAutopay,
  PaymentFieldInput,
  VariableAutopay,
} from '@core/api/types';
import { DateTime } from 'luxon';
import type { UserCall } from '../http/routes';
import { nameOf, type PaymentAccount, sumOf } from '../state/paymentAccounts';
import { accountOf, hasId, newId, refuse } from './accountOf';
import { chargesOf, feesOf } from './balance';
import type { Operations } from './graphql';

const schema = /* GraphQL */ `
  type VariableAutopay {
    id: ID
    type: String
    paymentMethod: String
    paymentMethodId: Int
    paymentType: String
    feeAmount: Money
    createdOn: String
    startDate: String
    endDate: String
    debitDay: Int
    frequency: String
    maxLimit: Money
    skipped: Boolean
    isExpressPay: Boolean
    nextDebitDate: String
  }
  type FixedAutopay {
    id: ID
    type: String
    paymentFields: [PaymentField]
    paymentMethod: String
    paymentMethodId: Int
    paymentType: String
    unitAmount: Money
    feeAmount: Money
    totalAmount: Money
    createdOn: String
    startDate: String
    endDate: String
    debitDay: Int
    frequency: String
    skipped: Boolean
    isExpressPay: Boolean
    nextDebitDate: String
  }
  type Autopays {
    variableAutopays: [VariableAutopay]
    fixedAutopays: [FixedAutopay]
  }
  type VariableSettings {
    enabled: Boolean
    startDay: Int
    endDay: Int
    allowMaxLimit: Boolean
  }
  type FixedSettings {
    enabled: Boolean
    startDay: Int
    endDay: Int
  }
  type AutopayConfig {
    allowIndefinite: Boolean
    allowEdit: Boolean
    allowCancel: Boolean
    allowSkip: Boolean
    variableSettings: VariableSettings
    fixedSettings: FixedSettings
  }
  type AutopayCreated {
    autopayId: ID
    creationDate: String
  }

  input AutopaySchedule {
    frequency: String
    startDate: String
    endDate: String
  }
  input CreateFixedAutopayInput {
    paymentFields: [PaymentFieldInput]
    feeAmount: MoneyInput
    unitAmount: MoneyInput
    totalAmount: MoneyInput
    paymentMethodId: Int
    paymentType: String
    schedule: AutopaySchedule
    isExpressPay: Boolean
  }
  input CreateVariableAutopayInput {
    feeAmount: MoneyInput
    paymentMethodId: Int
    paymentType: String
    schedule: AutopaySchedule
    isExpressPay: Boolean
    maxLimit: MoneyInput
  }
  input AutopayInput {
    id: Int
    type: String
  }

  extend type Query {
    getAutopays: Autopays
    getAutopayConfig: AutopayConfig
    getFixedAutopayFees(paymentFields: [PaymentFieldInput!]!): FeeSet
    getVariableAutopayFees: FeeSet
  }
  extend type Mutation {
    createFixedAutopay(input: CreateFixedAutopayInput!): AutopayCreated
    createVariableAutopay(input: CreateVariableAutopayInput!): AutopayCreated
    cancelAutopay(input: AutopayInput!): IdMessage
    skipAutopay(input: AutopayInput!): IdMessage
    cancelSkipAutopay(input: AutopayInput!): IdMessage
  }
`;

/**
 * Returns the account's own array, not a copy, because cancelling splices it. Any type other than
 * "Fixed" selects the variable list.
 */
const listOf = (account: PaymentAccount, type: string): (FixedAutopay | VariableAutopay)[] =>
  type === 'Fixed' ? account.fixed_autopays : account.variable_autopays;

/**
 * The type is needed along with the id, as one list is searched. Since refuse throws, callers
 * receive an existing record and need no check for undefined.
 */
function find(account: PaymentAccount, { id, type }: AutopayInput) {
  return listOf(account, type).find(hasId(id)) ?? refuse('This auto payment is unknown.');
}

/** The fields that both kinds of autopay have. The day is read from the schedule's text, whatever the time zone. */
function scheduled(
  call: UserCall,
  { paymentMethodId, paymentType, feeAmount, isExpressPay, schedule }: CreateVariableAutopayInput,
) {
  const account = accountOf(call);
  // An unknown method is refused before an id is drawn, so a failed request leaves nothing behind.
  const method = account.methods.find(hasId(paymentMethodId)) ?? refuse('This payment method is unknown.');
  // Keeps the date and drops any time: "2030-03-15T00:00:00Z" becomes "2030-03-15", and the text
  // from position 8, "15", becomes debit day 15. Parsing it as a moment could shift it to the 14th
  // in a zone west of UTC. The same text is the first debit date.
  const startDate = schedule.startDate.slice(0, 10);
  return {
    id: newId(call),
    paymentMethod: nameOf(method),
    paymentMethodId,
    paymentType,
    feeAmount,
    isExpressPay,
    createdOn: DateTime.now().toISODate(),
    startDate,
    endDate: schedule.endDate?.slice(0, 10),
    debitDay: Number(startDate.slice(8)),
    frequency: schedule.frequency,
    skipped: false,
    nextDebitDate: startDate,
  };
}

/**
 * Takes just the two fields that both kinds share, so either creation can answer with it.
 */
const created = ({ id, createdOn }: { id: string; createdOn: string }) => ({
  autopayId: id,
  creationDate: createdOn,
});

/**
 * Builds the resolvers for skipping and for undoing it, which differ in the flag and the message.
 */
const setSkipped =
  (skipped: boolean) =>
  ({ input }: { input: AutopayInput }, call: UserCall) => {
    // Object.assign writes to the stored record itself, so the change lasts without a separate
    // save. The next debit date stays as it is.
    const autopay = Object.assign(find(accountOf(call), input), { skipped });
    return {
      id: autopay.id,
      message: skipped ? 'The next payment is skipped.' : 'The next payment will be made.',
    };
  };

/** The autopay that is due first. */
export function nextAutopay(call: UserCall) {
  const { fixed_autopays, variable_autopays } = accountOf(call);
  // Spreading both lists makes a new array, so sorting leaves the account's own order alone. ISO
  // dates sort correctly as text, and an autopay without a date comes first.
  const dates = [...fixed_autopays, ...variable_autopays].sort((a, b) =>
    (a.nextDebitDate ?? '') < (b.nextDebitDate ?? '') ? -1 : 1,
  );
  const next = dates[0];
  // A skipped autopay is still reported, with its flag set. Without any autopay the result is an
  // empty object, so a caller can spread it into a larger answer.
  return next ? { nextAutopay: { skipped: next.skipped, nextDebitDay: next.nextDebitDate } } : {};
}

/** Leaves out PayPal, whose payments have to be approved one by one. */
function autopayFees(amount: number) {
  // The PayPal fee is taken out by name; whatever other fees there are pass through.
  const { payPalFee, ...fees } = feesOf(amount);
  return fees;
}

export const autopayOperations: Operations = {
  schema,
  resolvers: {
    getAutopays(_input: object, call) {
      const { fixed_autopays, variable_autopays } = accountOf(call);
      return { fixedAutopays: fixed_autopays, variableAutopays: variable_autopays };
    },
    getAutopayConfig: (_input: object, call) => accountOf(call).autopay_config,
    getFixedAutopayFees: ({ paymentFields }: { paymentFields: PaymentFieldInput[] }) =>
      autopayFees(sumOf(paymentFields)),
    // A variable autopay has no charges of its own, so its fees are worked out from the current
    // balance.
    getVariableAutopayFees: (_input: object, call) =>
      autopayFees(sumOf(accountOf(call).balance.paymentFields)),

    createFixedAutopay({ input }: { input: CreateFixedAutopayInput }, call) {
      const { paymentFields, unitAmount, totalAmount } = input;
      const account = accountOf(call);
      // The unit amount has to equal the sum of the charges before fees: charges of 130000 and
      // 5000 need 135000. This runs first, so a mismatch is refused before an id is used or a
      // record stored.
      if (unitAmount.amount !== sumOf(paymentFields))
        refuse('The amounts of this auto payment do not add up.');
      const autopay = scheduled(call, input);
      // Computed before the push, so an error here would leave the list unchanged.
      const charges = chargesOf(account, paymentFields);
      account.fixed_autopays.push({
        ...autopay,
        type: 'Fixed',
        paymentFields: charges,
        unitAmount,
        totalAmount,
      });
      return created(autopay);
    },
    createVariableAutopay({ input }: { input: CreateVariableAutopayInput }, call) {
      const autopay = scheduled(call, input);
      // The limit is stored as it was sent and may be absent.
      accountOf(call).variable_autopays.push({ ...autopay, type: 'Variable', maxLimit: input.maxLimit });
      return created(autopay);
    },

    cancelAutopay({ input }: { input: AutopayInput }, call) {
      const account = accountOf(call);
      const autopay = find(account, input);
      const list = listOf(account, input.type);
      // The autopay was found in this same list, so indexOf cannot give -1, with which splice
      // would remove the last entry instead.
      list.splice(list.indexOf(autopay), 1);
      return { id: autopay.id, message: 'The auto payment is cancelled.' };
    },
    skipAutopay: setSkipped(true),
    cancelSkipAutopay: setSkipped(false),
  },
};
