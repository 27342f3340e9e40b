import type { Id } from './common';

export type ReminderFrequency = 'M' | 'Q' | 'B' | 'A';
/** What the resident set up: an absent or empty flag counts as off. */
export type PaymentReminder = {
  email?: string | null;
  altEmail?: string | null;
  mobile?: string | null;
  altMobile?: string | null;
  frequency?: ReminderFrequency | null;
  /** A calendar day, "2021-03-01". */
  dateToSend?: string | null;
  remindersEnabled?: boolean | null;
};

export type HomeAddress = {
  address?: string | null;
  address2?: string | null;
  city?: string | null;
  state?: string | null;
  postalCode?: string | null;
};
/** The resident as the payments service knows him. */
export type PaymentResident = { userId?: Id; contactEmail?: string | null; homeAddress?: HomeAddress | null };
export type ResidentUpdate = { id: Id; patch: Pick<PaymentResident, 'contactEmail' | 'homeAddress'> };
