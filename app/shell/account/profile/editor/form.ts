import { DateTime } from 'luxon';
import type { FieldErrors, Resolver } from 'react-hook-form';
import type { PaymentReminder, ReminderFrequency, UserRecord } from '@core/api/types';
import { misc } from '@core/utils/misc';
import { schemaResolver } from '@/components/form/schemaResolver';
import { userProfileSchema } from '@/payments/parts/forms/profileForm';

type ReminderForm = {
  email: string;
  altEmail: string;
  mobile: string;
  altMobile: string;
  frequency: ReminderFrequency | '';
  dateToSend: string;
};

export type ProfileForm = {
  bio: string;
  userLogin: string;
  email: string;
  phoneNumber: string;
  reminder: ReminderForm;
};

const validate = schemaResolver<ProfileForm>(userProfileSchema);

/** Whether the two records that the form edits have been read. */
export type Known = { user: boolean; reminder: boolean };

/** A part that isn't shown isn't validated. */
export const createResolver =
  (known: Known): Resolver<ProfileForm> =>
  async (values, ...rest) => {
    const { reminder, ...own } = (await validate(values, ...rest)).errors;
    const errors = { ...(known.user && own), ...(known.reminder && reminder && { reminder }) };
    return Object.keys(errors).length > 0 ? { values: {}, errors } : { values, errors: {} };
  };

/** The earliest day on which a reminder can start. */
export const getTomorrow = () => DateTime.now().plus({ days: 1 }).toISODate();

export const toUserForm = ({ user_metadata, login, email, phone_number }: UserRecord = {}) => ({
  bio: user_metadata?.bio ?? '',
  userLogin: login ?? '',
  email: email ?? '',
  phoneNumber: misc.removeCountryCode(phone_number) ?? '',
});

/** Formats phone numbers like their fields do, so that an untouched form counts as unchanged. */
export const toReminderForm = (firstDay: string, reminder: PaymentReminder = {}): ReminderForm => ({
  email: reminder.email ?? '',
  altEmail: reminder.altEmail ?? '',
  mobile: misc.formatPhoneNumber(reminder.mobile) ?? '',
  altMobile: misc.formatPhoneNumber(reminder.altMobile) ?? '',
  frequency: reminder.frequency ?? '',
  dateToSend: reminder.dateToSend || firstDay,
});

/** Whether a stored reminder lacks its start date. The form has then filled it in, which counts as a change. */
export const isUndated = ({ email, mobile, frequency, dateToSend }: PaymentReminder = {}) =>
  !dateToSend && !!(email || mobile || frequency);

/**
 * A reminder is enabled if it has an address or number, a frequency and a date. The service deletes fields that are
 * left out.
 */
export function getReminderInfo({ frequency, dateToSend, ...form }: ReminderForm): PaymentReminder {
  const [email, altEmail, mobile, altMobile] = [form.email, form.altEmail, form.mobile, form.altMobile].map(
    (text) => text.trim(),
  );
  return {
    email,
    altEmail: email ? altEmail : undefined,
    mobile: misc.formatPhoneNumber(mobile) ?? '',
    altMobile: mobile ? misc.formatPhoneNumber(altMobile) : undefined,
    frequency: frequency || undefined,
    dateToSend,
    remindersEnabled: !!(email || mobile) && !!frequency && !!dateToSend,
  };
}

/** Returns the first error in the order of the fields on the screen. */
export function getFirstError({ email, reminder = {} }: FieldErrors<ProfileForm>): string | undefined {
  const { altEmail, mobile, altMobile, frequency, dateToSend } = reminder;
  const errors = [email, reminder.email, altEmail, mobile, altMobile, frequency, dateToSend];
  return errors.find(Boolean)?.message;
}
