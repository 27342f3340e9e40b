import type { PaymentReminder, PaymentResident } from '@core/api/types';
import { day } from './dates';

/** What the payments service knows of a resident, by user id. */
export const seedPayments = () => ({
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
