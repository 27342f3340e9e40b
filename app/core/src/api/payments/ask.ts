import { sentry } from '@core/services/sentry';
import type { Address } from '../address';
import { type GraphQLFailure, PaymentsError } from '../apiError';
import { payments as service } from '../configuration';
import { post, readAnswer, readList } from '../http';
import { anything, type Schema, listOf, mapOf, record, text } from '../schema';

const failure: Schema<GraphQLFailure> = record({
  message: text,
  path: listOf(text),
  extensions: record({ langKey: text, details: anything }),
});
const Reply = record({ data: mapOf(anything), errors: listOf(failure) });

async function send(query: string, variables?: object): Promise<unknown> {
  const { data, errors } = await post(Reply, service``, { query, variables });
  if (errors?.[0]) {
    const error = new PaymentsError(errors[0]);
    sentry.captureException(error, { path: error.path });
    throw error;
  }
  return Object.values(data ?? {})[0];
}

/**
 * Returns the value of the query's only root field, or an empty record if it has none. Fails with a `PaymentsError` or,
 * like every request, with an `ApiError`.
 */
export const ask = async <Answer>(schema: Schema<Answer>, query: string, variables?: object) =>
  readAnswer(schema, await send(query, variables));

/** Like `ask`, for a root field that is a list. A missing value counts as an empty list. */
export const askForList = async <Item>(schema: Schema<Item>, query: string, variables?: object) =>
  readList(schema, await send(query, variables));

/** Sends a mutation. `types` has the GraphQL type of each argument. Other fields of `values` aren't sent. */
export function mutate<Variables extends object, Answer>(
  schema: Schema<Answer>,
  document: {
    rootField: string;
    types: { [Name in keyof Required<Variables>]: string };
    answer: string;
  },
  values: Variables,
) {
  const { rootField, types, answer } = document;
  const names = Object.keys(types) as (keyof Variables & string)[];
  const declared = names.map((name) => `$${name}: ${types[name]}`).join(', ');
  const passed = names.map((name) => `${name}: $${name}`).join(', ');
  const query = `mutation (${declared}) { ${rootField}(${passed}) { ${answer} } }`;
  return ask(schema, query, Object.fromEntries(names.map((name) => [name, values[name]])));
}

/** For the few requests that have an address of their own instead of a GraphQL query. */
export const askAt = <Answer>(schema: Schema<Answer>, url: Address) => post(schema, url, null);
