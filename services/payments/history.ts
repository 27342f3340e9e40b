import { DateTime } from 'luxon';
import type { ResidentStatement, VoidPaymentRequestInput } from '@core/api/types';
import { addressOf } from '../addresses';
import { Refusal } from '../http/reply';
import { anyone } from '../http/routes';
import { pdf } from '../pages/pdf';
import { type PaymentAccount, sumOf, usd } from '../state/paymentAccounts';
import { accountOf, refuse } from './accountOf';
import type { Operations } from './graphql';

const schema = /* GraphQL */ `
  type Adjustment {
    reason: String
    reasonSummary: String
  }
  type PaymentTransaction {
    voidable: Boolean
    transId: ID
    transactionDate: String
    unitAmount: Money
    feeAmount: Money
    totalAmount: Money
    status: String
    isAutopay: Boolean
    paymentType: String
    paymentMethodName: String
    paymentFields: [PaymentField]
    propertyName: String
    companyName: String
    adjustmentDetails: [Adjustment]
    notes: String
    isExpressPay: Boolean
    expressPayFee: Money
  }
  type TransactionEdge {
    cursor: String
    node: PaymentTransaction
  }
  type PageInfo {
    hasPreviousPage: Boolean
    hasNextPage: Boolean
  }
  type TransactionPage {
    edges: [TransactionEdge]
    pageInfo: PageInfo
  }
  input VoidPost {
    transId: ID
  }
  input VoidPaymentRequestInput {
    id: ID
    post: VoidPost
  }
  type VoidResult {
    transId: ID
    message: String
  }
  input DateRange {
    start: String
    end: String
  }
  type ResidentStatement {
    dueDate: String
    amountDue: Money
    statementUrl: String
  }

  extend type Query {
    getTransactions(first: Int, after: String): TransactionPage
    getResidentStatements(dueDate: DateRange): [ResidentStatement]
  }
  extend type Mutation {
    voidPayment(input: VoidPaymentRequestInput!): VoidResult
  }
`;

const PAGE = 20;

function statementsOf({ statements }: PaymentAccount, userId: number): ResidentStatement[] {
  return Object.entries(statements).map(([dueDate, amount]) => ({
    dueDate,
    amountDue: usd(amount),
    statementUrl: addressOf('pages', `/statements/${userId}/${dueDate}.pdf`),
  }));
}

/** Cancelling a payment makes its amount due again. */
function reopen(account: PaymentAccount) {
  const isProcessing = account.transactions.some(({ status }) => status === 'Processing');
  if (isProcessing || account.status !== 'PROCESSING') return;
  account.status = sumOf(account.balance.paymentFields) > 0 ? 'HAS_BALANCE' : 'UNLOCKED_ZERO';
}

export const historyOperations: Operations = {
  schema,
  resolvers: {
    getTransactions({ first = PAGE, after }: { first?: number; after?: string }, call) {
      const { transactions } = accountOf(call);
      const start = after ? transactions.findIndex(({ transId }) => transId === after) + 1 : 0;
      return {
        edges: transactions
          .slice(start, start + first)
          .map((node) => ({ cursor: String(node.transId), node })),
        pageInfo: { hasPreviousPage: start > 0, hasNextPage: start + first < transactions.length },
      };
    },
    voidPayment({ input: { post } }: { input: VoidPaymentRequestInput }, call) {
      const account = accountOf(call);
      const payment = account.transactions.find(({ transId }) => String(transId) === String(post.transId));
      if (!payment?.voidable) return refuse('This payment can no longer be cancelled.');
      Object.assign(payment, { voidable: false, status: 'Cancelled' });
      reopen(account);
      return { transId: payment.transId, message: 'The payment is cancelled.' };
    },
    getResidentStatements({ dueDate }: { dueDate?: { start: string; end: string } }, call) {
      const isWithin = (day = '') =>
        !dueDate ||
        (DateTime.fromISO(day) >= DateTime.fromISO(dueDate.start) &&
          DateTime.fromISO(day) <= DateTime.fromISO(dueDate.end));
      return statementsOf(accountOf(call), call.user.id).filter((statement) => isWithin(statement.dueDate));
    },
  },
};

/** Phones open statements in their own viewer, which sends no token. */
export const statementPages = [
  anyone.get('/statements/:userId/:file', ({ world: { state } }, userId, file) => {
    const dueDate = file.replace('.pdf', '');
    const account = state.payment_accounts[userId];
    const amount = account?.statements[dueDate];
    if (amount === undefined) throw new Refusal(404, 'There is no such statement.', 'not_found');
    const dollars = (cents: number) => `$${(cents / 100).toFixed(2)}`;
    return pdf([
      'Statement',
      account?.transactions[0]?.propertyName ?? '',
      `Due ${DateTime.fromISO(dueDate).toFormat('MMMM d, yyyy')}`,
      '',
      `Amount due: ${dollars(amount)}`,
      'Thank you for paying in the app.',
    ]);
  }),
];
