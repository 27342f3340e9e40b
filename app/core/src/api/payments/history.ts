import { DateTime } from 'luxon';
import { ResidentStatement, TransactionPage } from '../types/paymentData';
import { type VoidPaymentRequestInput, VoidResult } from '../types/paymentInputs';
import { ask, askForList } from './ask';
import { money } from './selections';

const transaction = `voidable transId transactionDate ${money('unitAmount', 'feeAmount', 'totalAmount')} status
  isAutopay paymentType paymentMethodName paymentFields { key label ${money('money')} locked } propertyName companyName
  adjustmentDetails { reason reasonSummary } notes isExpressPay ${money('expressPayFee')}`;

/** What was paid, and what was billed. */
export const history = {
  /** Newest first. The service reads the page from the text of the query, not from the variables. */
  getPaymentHistory(first: number, after?: string) {
    const page = [`first: ${first}`, after && `after: ${JSON.stringify(after)}`].filter(Boolean).join(', ');
    return ask(
      TransactionPage,
      `query { getTransactions(${page}) {
        edges { cursor node { ${transaction} } } pageInfo { hasPreviousPage hasNextPage } } }`,
      { first, after },
    );
  },
  /** Cancels a payment that is still on its way. */
  voidPayment: (input: VoidPaymentRequestInput) =>
    ask(
      VoidResult,
      'mutation VoidPayment($input: VoidPaymentRequestInput!) { voidPayment(input: $input) { transId message } }',
      { input },
    ),

  /** Those of the last twelve months. */
  getStatements() {
    const now = DateTime.utc();
    return askForList(
      ResidentStatement,
      `query GetResidentStatements($dateRange: DateRange) {
        getResidentStatements(dueDate: $dateRange) { dueDate ${money('amountDue')} statementUrl } }`,
      { dateRange: { start: now.minus({ months: 12 }).toISO(), end: now.toISO() } },
    );
  },
};
