import type { InitiatePayPalPaymentInput, PaymentReminder, PaymentResident } from '@core/api/types';
import { day } from './dates';
import { type PaymentAccount, paymentAccount } from './paymentAccounts';

const residents = [
  {
    id: 101,
    name: 'Jordan Rivera',
    email: 'resident@example.test',
    property: 'Larkspur Commons',
    rent: 139_000,
  },
  {
    id: 102,
    name: 'Sam Okafor',
    email: 'payments@example.test',
    property: 'Larkspur Commons',
    rent: 121_500,
  },
  { id: 103, name: 'Priya Shah', email: 'linked@example.test', property: 'Larkspur Commons', rent: 129_000 },
  { id: 104, name: 'Priya Shah', email: 'linked.harbor@example.test', property: 'Harbor Row', rent: 165_000 },
  {
    id: 105,
    name: 'Noah Lindqvist',
    email: 'branded@example.test',
    property: 'Juniper Court',
    rent: 147_500,
  },
];

type PayPalOrder = Pick<InitiatePayPalPaymentInput, 'returnUrl' | 'cancelUrl' | 'totalAmount'>;

/** What the payments service knows of a resident, by user id. */
export const seedPayments = () => ({
  payment_accounts: Object.fromEntries(
    residents.map((resident) => [resident.id, paymentAccount(resident)]),
  ) as Record<string, PaymentAccount>,
  /** Payments that wait for the resident's approval at PayPal. */
  paypal_orders: {} as Record<string, PayPalOrder>,
  /** The residents for whom the Flexible Rent partner's pages were opened, by token. */
  flexible_rent_tokens: {} as Record<string, string>,
  payment_reminders: {
    101: {
      email: 'resident@example.test',
      mobile: '5125550101',
      frequency: 'M',
      dateToSend: day({ days: 9 }),
      remindersEnabled: true,
    },
  } as Record<string, PaymentReminder>,
  payment_residents: {
    101: {
      contactEmail: 'resident@example.test',
      homeAddress: {
        address: '2100 Larkspur Way',
        address2: 'Unit 4B',
        city: 'Austin',
        state: 'TX',
        postalCode: '78701',
      },
    },
  } as Record<string, PaymentResident>,
});
