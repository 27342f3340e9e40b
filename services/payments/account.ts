/*
 * Holds the schema and resolvers for payment reminders, the resident's contact details and closing
 * the account. Records are kept in shared state under the user's id. Reminders are replaced as a
 * whole, whereas resident details are merged with what was there, and both resident operations
 * first pass a check that the id is the caller's own.
 */
import { GraphQLError } from 'graphql';
import type { PaymentReminder, PaymentResident, ResidentUpdate } from '@core/api/types';
import type { UserCall } from '../http/routes';
import type { Operations } from './graphql';

const schema = /* GraphQL */ `
  type PaymentReminder {
    email: String
    altEmail: String
    mobile: String
    altMobile: String
    frequency: String
    dateToSend: String
    remindersEnabled: Boolean
  }
  input PaymentReminderInput {
    email: String
    altEmail: String
    mobile: String
    altMobile: String
    frequency: String
    dateToSend: String
    remindersEnabled: Boolean
  }
  input HomeAddressInput {
    address: String
    address2: String
    city: String
    state: String
    postalCode: String
  }
  type Resident {
    userId: ID!
    contactEmail: String
    homeAddress: Address
  }
  input ResidentPatch {
    contactEmail: String
    homeAddress: HomeAddressInput
  }
  input UpdateResidentRequestInput {
    id: ID!
    patch: ResidentPatch!
  }
  type UpdateResidentReply {
    resident: Resident!
  }
  type DeleteResidentReply {
    message: String
  }

  extend type Query {
    getPaymentReminder: PaymentReminder
    getResident(id: ID!): Resident
  }
  extend type Mutation {
    setPaymentReminder(input: PaymentReminderInput!): PaymentReminder
    updateResident(input: UpdateResidentRequestInput!): UpdateResidentReply
    deleteResident: DeleteResidentReply
  }
`;

/**
 * Both sides are compared as text because the id arrives as a string. Someone else's id is
 * answered as if it did not exist.
 */
function own({ user, world: { state } }: UserCall, id: string): PaymentResident {
  if (String(user.id) !== id) throw new GraphQLError('Resident not found');
  // Until a first update is stored, the sign-in email stands in as the contact email. This default
  // is not saved by reading it.
  return state.payment_residents[user.id] ?? { contactEmail: user.email };
}

/** What the account screens store in the payments service. */
export const accountOperations: Operations = {
  schema,
  resolvers: {
    getPaymentReminder: (_input: object, { user, world }) => world.state.payment_reminders[user.id] ?? {},

    /** Omitted fields are deleted: the app removes a second address that way. */
    setPaymentReminder({ input }: { input: PaymentReminder }, { user, world: { state } }) {
      return (state.payment_reminders[user.id] = input);
    },

    getResident: ({ id }: { id: string }, call) => ({ userId: id, ...own(call, id) }),

    updateResident({ input: { id, patch } }: { input: ResidentUpdate }, call) {
      // This throws for a foreign id before anything is written.
      const before = own(call, String(id));
      // The address is merged separately, since a plain spread would replace it whole: a patch
      // with just a city keeps the stored street and postal code. A null address in the patch also
      // leaves the stored one as it was.
      const resident = { ...before, ...patch, homeAddress: { ...before.homeAddress, ...patch.homeAddress } };
      call.world.state.payment_residents[id] = resident;
      return { resident: { userId: id, ...resident } };
    },

    // Only the status changes; the user's reminders and payment records stay in the state.
    deleteResident(_input: object, { user }) {
      user.status = 'closed';
      return { message: 'The account is closed.' };
    },
  },
};
