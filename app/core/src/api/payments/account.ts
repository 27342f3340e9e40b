import { type Id, PaymentReminder, PaymentResident, type ResidentUpdate } from '../types';
import { ask } from './ask';
import { record, text } from '../schema';

const reminder = 'email altEmail mobile altMobile frequency dateToSend remindersEnabled';
const resident = 'contactEmail homeAddress { address address2 city state postalCode }';

/**
 * The requests to the payments service that the account screens need. The others are in `./index`, which loads later.
 */
export const paymentAccount = {
  fetchPaymentReminder: () => ask(PaymentReminder, `query { getPaymentReminder { ${reminder} } }`),
  updatePaymentReminder: (input: PaymentReminder) =>
    ask(
      PaymentReminder,
      `mutation ($input: PaymentReminderInput!) { setPaymentReminder(input: $input) { ${reminder} } }`,
      { input },
    ),

  getPaymentResident: (residentUuId: Id) =>
    ask(
      PaymentResident,
      `query ($residentUuId: ID!) { getResident(id: $residentUuId) { userId ${resident} } }`,
      { residentUuId },
    ),
  updatePaymentResident: (input: ResidentUpdate) =>
    ask(
      record({ resident: PaymentResident }),
      `mutation ($input: UpdateResidentRequestInput!) { updateResident(input: $input) { resident { ${resident} } } }`,
      { input },
    ),
  deleteResident: () => ask(record({ message: text }), 'mutation { deleteResident { message } }'),
};
