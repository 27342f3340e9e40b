import { sentry } from '@core/services/sentry';
import type { Address } from '../address';
import { type GraphQLFailure, PaymentsError } from '../apiError';
import { payments as service } from '../configuration';
import { post } from '../http';

type Reply = { data?: Record<string, unknown>; errors?: GraphQLFailure[] };

async function send(query: string, variables?: object): Promise<unknown> {
  const { data, errors } = await post<Reply>(service``, { query, variables });
  if (errors?.[0]) {
    const error = new PaymentsError(errors[0]);
    sentry.captureException(error, { path: error.path });
    throw error;
  }
  return Object.values(data ?? {})[0];
}

/**
 * Gives the value of the document's one root field, or an empty record when the service has none. Fails with a
 * `PaymentsError` or, like every request, with an `ApiError`.
 */
export const ask = async <Answer extends object>(query: string, variables?: object): Promise<Answer> =>
  ((await send(query, variables)) ?? {}) as Answer;

/** For a root field that is a list: nothing is an empty one. */
export const askForList = async <Item>(query: string, variables?: object): Promise<Item[]> =>
  ((await send(query, variables)) ?? []) as Item[];

/**
 * A mutation whose arguments are the variables of the same names, each with its type. Whatever else a caller's record
 * holds isn't sent.
 */
export const mutation =
  <Variables extends object, Answer extends object>(
    rootField: string,
    types: { [Name in keyof Required<Variables>]: string },
    answer: string,
  ) =>
  (values: Variables) => {
    const names = Object.keys(types) as (keyof Variables & string)[];
    const declared = names.map((name) => `$${name}: ${types[name]}`).join(', ');
    const passed = names.map((name) => `${name}: $${name}`).join(', ');
    return ask<Answer>(
      `mutation (${declared}) { ${rootField}(${passed}) { ${answer} } }`,
      Object.fromEntries(names.map((name) => [name, values[name]])),
    );
  };

/** The few questions that have an address of their own in place of a document. */
export const askAt = async <Answer extends object>(url: Address): Promise<Answer> =>
  ((await post<unknown>(url, null)) || {}) as Answer;
