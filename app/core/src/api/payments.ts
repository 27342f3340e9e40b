import { sentry } from '@core/services/sentry';
import type { Address } from './address';
import { UNKNOWN_ERR_MSG } from './apiError';
import { payments as service } from './configuration';
import { post as send } from './http';
import type { Id, PaymentReminder, PaymentResident, ResidentUpdate } from './types';

type GraphQLFailure = {
  message?: string;
  path?: string[];
  extensions?: { langKey?: string; details?: unknown };
};

/** The payments service answered that it couldn't: `extensions.langKey` says why. */
export class PaymentsError extends Error {
  readonly path: string;
  readonly extensions: NonNullable<GraphQLFailure['extensions']>;

  constructor({ message, path, extensions }: GraphQLFailure = {}) {
    super(message || UNKNOWN_ERR_MSG);
    this.path = path?.[0] ?? '';
    this.extensions = extensions ?? {};
  }
}

type Reply = object & { errors?: GraphQLFailure[] };

/** Fails with a `PaymentsError` or, like every request, an `ApiError`. */
async function post<Body extends object>(body: object | null, url: Address = service``): Promise<Body> {
  const reply = await send<Body & Reply>(url, body);
  if (!reply.errors) return reply;
  const error = new PaymentsError(reply.errors[0]);
  sentry.captureException(error, { path: error.path });
  throw error;
}

/** Gives the reply, with the answer under the name of the document's root field: `reply.data.getResident`. */
const ask = <Data>(query: string, variables?: object) => post<{ data: Data }>({ query, variables });

const reminder = 'email altEmail mobile altMobile frequency dateToSend remindersEnabled';
const resident = 'contactEmail homeAddress { address address2 city state postalCode }';

export const payments = {
  post,

  fetchPaymentReminder: () =>
    ask<{ getPaymentReminder: PaymentReminder | null }>(`query { getPaymentReminder { ${reminder} } }`),
  updatePaymentReminder: (input: PaymentReminder) =>
    ask<{ setPaymentReminder: PaymentReminder }>(
      `mutation ($input: PaymentReminderInput!) { setPaymentReminder(input: $input) { ${reminder} } }`,
      { input },
    ),

  getResident: (residentUuId: Id) =>
    ask<{ getResident: PaymentResident }>(
      `query ($residentUuId: ID!) { getResident(id: $residentUuId) { userId ${resident} } }`,
      { residentUuId },
    ),
  updateResident: (input: ResidentUpdate) =>
    ask<{ updateResident: { resident: PaymentResident } }>(
      `mutation ($input: UpdateResidentRequestInput!) { updateResident(input: $input) { resident { ${resident} } } }`,
      { input },
    ),
  deleteResident: () =>
    ask<{ deleteResident: { message?: string } }>('mutation { deleteResident { message } }'),
};
