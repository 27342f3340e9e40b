import { boolean, date, object, ref, string } from 'yup';

const phone = /^\(?([1-9][0-9]{2})\)?[-. ]?([0-9]{3})[-. ]?([0-9]{4})$/;

/** Empty fields and nulls count as absent. */
const withoutEmpty = (record: unknown) =>
  record instanceof Object
    ? Object.fromEntries(Object.entries(record).filter(([, value]) => value !== '' && value !== null))
    : record;

const isGiven = (value?: string) => !!value;

/** The second address and the second number are checked only if there is a first one, and have to differ from it. */
export const paymentReminderSchema = object({
  email: string().default('').trim().email().label('Reminder Email'),
  altEmail: string().when('email', {
    is: isGiven,
    then: (schema) =>
      schema
        .trim()
        .email()
        .label('Secondary Reminder Email')
        .notOneOf([ref('email')], 'Emails should not be the same'),
  }),
  mobile: string().trim().matches(phone, 'Reminder Mobile is invalid'),
  altMobile: string().when('mobile', {
    is: isGiven,
    then: (schema) =>
      schema
        .trim()
        .matches(phone, 'Invalid Second Mobile Number')
        .notOneOf([ref('mobile')], 'Mobile Numbers should not be the same'),
  }),
  frequency: string().oneOf(['M', 'Q', 'A', 'B']).label('Reminder Frequencey').default('M'),
  dateToSend: date().label('Reminder Start Date'),
  remindersEnabled: boolean().default(false).required(),
})
  .transform(withoutEmpty)
  .exact();

export const userProfileSchema = object({
  email: string().trim().email().label('Email'),
  reminder: paymentReminderSchema,
});
