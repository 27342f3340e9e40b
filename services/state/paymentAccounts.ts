import { DateTime } from 'luxon';
import type {
  AutopayConfig,
  AutopayFlow,
  BalanceDetail,
  BankAccount,
  CashPayConfig,
  CompanyMemo,
  CreditReportingConfig,
  FixedAutopay,
  LookBackMonth,
  Money,
  PaymentCard,
  PaymentField,
  PaymentOptionFlags,
  PaymentState,
  PaymentTransaction,
  PlaidItem,
  PmSettings,
  ReportedMonth,
  VariableAutopay,
} from '@core/api/types';
import { firstOfMonth } from './dates';

export type SavedMethod = BankAccount | PaymentCard;

/** Everything that the payments service stores about a resident. The newest payments and methods come first. */
export type PaymentAccount = {
  status: PaymentState;
  balance: Required<BalanceDetail>;
  methods: SavedMethod[];
  options: PaymentOptionFlags;
  plaid_items: PlaidItem[];
  fixed_autopays: FixedAutopay[];
  variable_autopays: VariableAutopay[];
  autopay_flow: AutopayFlow;
  autopay_config: AutopayConfig;
  transactions: PaymentTransaction[];
  /** The amount of each month's bill in cents, by due date. */
  statements: Record<string, number>;
  credit_reporting: CreditReportingConfig;
  reported_months: ReportedMonth[];
  look_back_months: LookBackMonth[];
  company_memos: CompanyMemo[];
  pm_settings: PmSettings;
  cash_pay: CashPayConfig;
  /** The standing with the Flexible Rent partner. */
  flexible_rent: string;
};

export const usd = (amount: number): Money => ({ currency: 'USD', amount });
export const sumOf = (fields: readonly { money?: Money }[]) =>
  fields.reduce((sum, { money }) => sum + (money?.amount ?? 0), 0);

export const nameOf = (method: SavedMethod) =>
  `${method.__typename === 'BankAccount' ? method.bankName : method.network} ${method.lastFour}`;

const field = (key: string, label: string, amount: number, locked = false): PaymentField => ({
  key,
  label,
  money: usd(amount),
  locked,
  updatedDate: DateTime.now().minus({ days: 2 }).toISODate(),
});

type Person = {
  id: number;
  name: string;
  email: string;
  property: string;
  /** In cents. */
  rent: number;
};

const methodsOf = ({ id, name }: Person): [BankAccount, PaymentCard] => [
  {
    __typename: 'BankAccount',
    id: `${id}1`,
    accountHolderName: name,
    bankName: 'Harbor Bank',
    type: 'CHECKING',
    routingNumber: '021000021',
    lastFour: '4821',
    currencyCode: 'USD',
    isPlaidBankAccount: true,
    isTan: true,
  },
  {
    __typename: 'CreditCard',
    id: `${id}2`,
    cardHolderName: name,
    network: 'VISA',
    expirationMonth: 9,
    expirationYear: DateTime.now().year + 2,
    lastFour: '4242',
  },
];

const parking = field('parking', 'Parking Space', 4000);
const DEBIT_DAY = 5;

/** The next date after today that is this day of a month. */
export function nextDay(day: number) {
  const date = DateTime.now().startOf('day').set({ day });
  return date > DateTime.now() ? date : date.plus({ months: 1 });
}

/** Two years: the parking space by autopay, rent and water by hand. This month's rent is still to be paid. */
function pastPayments({ id, property, rent }: Person, [bank, card]: [BankAccount, PaymentCard]) {
  const payments: PaymentTransaction[] = [];
  function add(
    date: DateTime,
    fields: PaymentField[],
    method: SavedMethod,
    more: Partial<PaymentTransaction>,
  ) {
    if (date > DateTime.now()) return;
    const made = payment(`${id}${String(payments.length + 1).padStart(4, '0')}`, date, fields, method, {
      status: 'Paid Out',
      propertyName: property,
      ...more,
    });
    payments.unshift(made);
  }
  for (let ago = 23; ago >= 0; ago--) {
    const month = DateTime.now().startOf('month').minus({ months: ago }).set({ hour: 9, minute: ago });
    const water = field('water', 'Water and Sewer', 3850 + ((ago * 731) % 1900), true);
    const isReturned = ago === 8;
    if (ago > 0)
      add(
        month.plus({ days: 1 }),
        [field('rent', 'Rent', rent - (ago > 12 ? 4500 : 0)), water],
        ago % 6 ? bank : card,
        {
          status: isReturned ? 'Returned' : 'Paid Out',
          adjustmentDetails: isReturned
            ? [{ reason: 'NSF', reasonSummary: 'Not enough money in the account' }]
            : [],
          notes: ago === 3 ? 'Half of the water is from the leak in the kitchen.' : '',
        },
      );
    add(month.set({ day: DEBIT_DAY }), [parking], bank, {
      status: ago < 2 ? 'Completed' : 'Paid Out',
      isAutopay: true,
    });
  }
  return payments;
}

/** The fees in cents for paying `amount` with this kind of method. `express` is added to `regular`. */
export function feeOf(kind: string, amount: number) {
  const share = (percent: number) => Math.round((amount * percent) / 100);
  switch (kind) {
    case 'BankAccount':
      return { regular: 95, express: 0 };
    case 'CreditCard':
      return { regular: share(2.5), express: 299 };
    case 'DebitCard':
      return { regular: share(1.25), express: 199 };
    default:
      return { regular: share(2.9), express: 0 };
  }
}

/** A payment as the history shows it. */
export function payment(
  transId: string,
  date: DateTime,
  paymentFields: PaymentField[],
  method: SavedMethod,
  more: Partial<PaymentTransaction>,
): PaymentTransaction {
  const unitAmount = sumOf(paymentFields);
  const { regular } = feeOf(method.__typename, unitAmount);
  return {
    voidable: false,
    transId,
    transactionDate: date.toUTC().toISO() ?? undefined,
    unitAmount: usd(unitAmount),
    feeAmount: usd(regular),
    totalAmount: usd(unitAmount + regular),
    isAutopay: false,
    paymentType: method.__typename === 'BankAccount' ? 'ACH' : 'CC',
    paymentMethodName: nameOf(method),
    paymentFields,
    companyName: 'Fernhill Living',
    adjustmentDetails: [],
    notes: '',
    isExpressPay: false,
    expressPayFee: usd(0),
    ...more,
  };
}

export function paymentAccount(person: Person): PaymentAccount {
  const methods = methodsOf(person);
  const [bank] = methods;
  const debit = nextDay(DEBIT_DAY);
  const paymentFields = [
    field('rent', 'Rent', person.rent),
    field('pet', 'Pet Rent', 3500),
    field('water', 'Water and Sewer', 4850, true),
    field('trash', 'Trash', 1200, true),
  ];
  return {
    status: 'HAS_BALANCE',
    balance: {
      paymentFields,
      lineItems: paymentFields.map(({ label, money }) => ({ label, money })),
      optionalPaymentFields: [field('storage', 'Storage Locker', 0), field('guest', 'Guest Suite', 0)],
    },
    methods,
    options: {
      ach: true,
      cc: true,
      debit: true,
      cardNetworks: ['VISA', 'Mastercard', 'Discover'],
      paypal: true,
      captureCheck: true,
      plaid: true,
      plaidBalanceChecks: false,
      achPlaidOnly: false,
      flexPay: true,
    },
    plaid_items: [
      {
        itemId: `item-${person.id}`,
        tolvaAccountId: bank.id,
        institutionId: 'ins_3',
        bankName: bank.bankName,
        accountMask: bank.lastFour,
        accountName: 'Everyday Checking',
        reauthRequired: false,
      },
    ],
    fixed_autopays: [
      {
        id: `${person.id}7`,
        type: 'Fixed',
        paymentFields: [parking],
        paymentMethod: nameOf(bank),
        paymentMethodId: Number(bank.id),
        paymentType: 'ACH',
        unitAmount: parking.money,
        feeAmount: usd(95),
        totalAmount: usd(4095),
        createdOn: debit.minus({ years: 2, days: 9 }).toISODate(),
        startDate: debit.minus({ years: 2 }).toISODate(),
        debitDay: debit.day,
        frequency: 'MONTHLY',
        skipped: false,
        isExpressPay: false,
        nextDebitDate: debit.toISODate(),
      },
    ],
    variable_autopays: [],
    autopay_flow: 'VAP_AND_FAP',
    autopay_config: {
      allowIndefinite: true,
      allowEdit: true,
      allowCancel: true,
      allowSkip: true,
      variableSettings: { enabled: true, startDay: 1, endDay: 10, allowMaxLimit: true },
      fixedSettings: { enabled: true, startDay: 1, endDay: 28 },
    },
    transactions: pastPayments(person, methods),
    statements: Object.fromEntries(
      Array.from({ length: 24 }, (_, ago) => [firstOfMonth(-ago), sumOf(paymentFields) - ago * 130]),
    ),
    credit_reporting: {
      eligible: true,
      optedIn: false,
      levelCreditEligible: true,
      defaultEmail: person.email,
      lookBackEligible: false,
    },
    reported_months: [],
    look_back_months: [],
    company_memos: [
      { type: 'home_disclaimer', message: 'Payments made after 8 PM reach us on the next business day.' },
      { type: 'review_agree', message: 'I agree to pay the amount shown to Fernhill Living.' },
      { type: 'review_terms', message: 'A returned payment costs $35.00.' },
    ],
    pm_settings: { residentNsfFee: usd(3500), paymentNotesEnabled: true },
    cash_pay: {
      enabled: true,
      allowCashPay: true,
      accountNumber: `7290 0${person.id} 4418`,
      allowOverPay: false,
    },
    flexible_rent: 'Not Enrolled',
  };
}
