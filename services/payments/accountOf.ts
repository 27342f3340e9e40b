import { GraphQLError } from 'graphql';
import type { Id } from '@core/api/types';
import type { UserCall } from '../http/routes';
import { paymentAccount, type PaymentAccount } from '../state/paymentAccounts';

/** Residents who have just accepted an invitation get an account with their first request. */
export function accountOf({ user, world: { state } }: UserCall): PaymentAccount {
  const unit = state.units[user.unit_id ?? ''];
  return (state.payment_accounts[user.id] ??= paymentAccount({
    id: user.id,
    name: `${user.first_name} ${user.last_name}`,
    email: user.email,
    property: state.properties[unit?.property_id ?? '']?.name ?? '',
    rent: 135_000,
  }));
}

/** Ids come as numbers in some inputs and as texts in others. */
export const hasId =
  (id: Id | null | undefined) =>
  (record: { id: Id }): boolean =>
    String(record.id) === String(id);

let made = 0;
/** The id of a new payment method or autopay. */
export const newId = ({ user }: UserCall) => `${user.id}${++made + 50}`;

/** A refusal: an error in a response with status 200. */
export function refuse(message: string): never {
  throw new GraphQLError(message);
}
