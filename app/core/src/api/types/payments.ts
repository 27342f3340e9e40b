import { flag, type Infer, record, text, textOf } from '../schema';
import { Id } from './common';

export type ReminderFrequency = 'M' | 'Q' | 'B' | 'A';

/** What the resident set up: an absent or empty flag counts as off. */
export const PaymentReminder = record({
  email: text,
  altEmail: text,
  mobile: text,
  altMobile: text,
  frequency: textOf<ReminderFrequency>(),
  /** A calendar day, "2021-03-01". */
  dateToSend: text,
  remindersEnabled: flag,
});
export type PaymentReminder = Infer<typeof PaymentReminder>;

export const HomeAddress = record({
  address: text,
  address2: text,
  city: text,
  state: text,
  postalCode: text,
});
export type HomeAddress = Infer<typeof HomeAddress>;

/** The resident's data at the payments service. */
export const PaymentResident = record({
  userId: Id,
  contactEmail: text,
  homeAddress: HomeAddress,
});
export type PaymentResident = Infer<typeof PaymentResident>;

export type ResidentUpdate = { id: Id; patch: Pick<PaymentResident, 'contactEmail' | 'homeAddress'> };
