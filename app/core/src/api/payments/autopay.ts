import { autopayFlow, nextAutopay } from '../configuration';
import { AutopayConfig, type AutopayFlow, Autopays, FeeSet, NextAutoPay } from '../types/paymentData';
import {
  AutopayCreated,
  type AutopayInput,
  type CreateFixedAutopayInput,
  type CreateVariableAutopayInput,
  IdMessage,
  type PaymentFieldInput,
} from '../types/paymentInputs';
import { ask, askAt } from './ask';
import { record, textOf } from '../schema';
import { fees, field, money } from './selections';

const autopay = `id type paymentMethod paymentMethodId paymentType ${money('feeAmount')} createdOn startDate endDate
  debitDay frequency skipped isExpressPay nextDebitDate`;
const autopayFees = fees('achFee', 'creditCardFee', 'debitCardFee');

/** Payments that repeat by themselves: of a fixed amount, or of whatever is owed that day. */
export const autopays = {
  getAutopays: () =>
    ask(
      Autopays,
      `query GetAutopays { getAutopays { variableAutopays { ${autopay} ${money('maxLimit')} }
        fixedAutopays { ${autopay} paymentFields { ${field} } ${money('unitAmount', 'totalAmount')} } } }`,
    ),
  getAutopayConfig: () =>
    ask(
      AutopayConfig,
      `query GetAutopayConfig { getAutopayConfig { allowIndefinite allowEdit allowCancel allowSkip
        variableSettings { enabled startDay endDay allowMaxLimit } fixedSettings { enabled startDay endDay } } }`,
    ),
  getNextAutoPay: () => askAt(record({ nextAutopay: NextAutoPay }), nextAutopay``),
  getAutopayFlow: () => askAt(record({ state: textOf<AutopayFlow>() }), autopayFlow``),

  getFixedAutopayFees: (paymentFields: PaymentFieldInput[]) =>
    ask(
      FeeSet,
      `query GetFixedAutopayFees($paymentFields: [PaymentFieldInput!]!) {
        getFixedAutopayFees(paymentFields: $paymentFields) { ${autopayFees} } }`,
      { paymentFields },
    ),
  getVariableAutopayFees: () =>
    ask(FeeSet, `query GetVariableAutopayFees { getVariableAutopayFees { ${autopayFees} } }`),

  createFixedAutopay: (input: CreateFixedAutopayInput) =>
    ask(
      AutopayCreated,
      `mutation CreateFixedAutopay($input: CreateFixedAutopayInput!) {
        createFixedAutopay(input: $input) { autopayId creationDate } }`,
      { input },
    ),
  createVariableAutopay: (input: CreateVariableAutopayInput) =>
    ask(
      AutopayCreated,
      `mutation CreateVariableAutopay($input: CreateVariableAutopayInput!) {
        createVariableAutopay(input: $input) { autopayId creationDate } }`,
      { input },
    ),

  cancelAutopay: (input: AutopayInput) =>
    ask(
      IdMessage,
      'mutation CancelAutopay($input: AutopayInput!) { cancelAutopay(input: $input) { id message } }',
      { input },
    ),
  /** Skips only the next payment. */
  skipAutopay: (input: AutopayInput) =>
    ask(
      IdMessage,
      'mutation SkipAutopay($input: AutopayInput!) { skipAutopay(input: $input) { id message } }',
      { input },
    ),
  cancelSkipAutopay: (input: AutopayInput) =>
    ask(
      IdMessage,
      'mutation CancelSkipAutopay($input: AutopayInput!) { cancelSkipAutopay(input: $input) { id message } }',
      { input },
    ),
};
