import { buildSchema, graphql, Kind, parse, type OperationDefinitionNode } from 'graphql';
import { isRecord, textOf } from '../http/body';
import { payer, type UserCall } from '../http/routes';
import { accountOperations } from './account';
import { accountOf } from './accountOf';
import { autopayOperations, nextAutopay } from './autopays';
import { balanceOperations } from './balance';
import { creditReportingOperations } from './creditReporting';
import { historyOperations } from './history';
import { methodOperations } from './methods';

/**
 * A subject's part of the payments service: its types, with `extend type Query` and `Mutation`, and its root fields.
 */
export type Operations = {
  schema: string;
  resolvers: Record<string, (input: never, call: UserCall) => unknown>;
};

const subjects: Operations[] = [
  accountOperations,
  balanceOperations,
  methodOperations,
  autopayOperations,
  historyOperations,
  creditReportingOperations,
];

const schema = buildSchema(
  ['type Query', 'type Mutation', ...subjects.map((subject) => subject.schema)].join('\n'),
);
const rootValue = Object.assign({}, ...subjects.map((subject) => subject.resolvers));

const isOperation = (node: { kind: Kind }): node is OperationDefinitionNode =>
  node.kind === Kind.OPERATION_DEFINITION;

/** The root field of a query, by which the log and the rules name it. */
export function rootField(body: unknown): string | undefined {
  if (!isRecord(body) || typeof body.query !== 'string') return undefined;
  try {
    const field = parse(body.query).definitions.find(isOperation)?.selectionSet.selections[0];
    return field?.kind === Kind.FIELD ? field.name.value : undefined;
  } catch {
    return undefined;
  }
}

export const paymentRoutes = [
  payer.post('/graphql', (call) => {
    const { query, variables } = call.body;
    return graphql({
      schema,
      rootValue,
      contextValue: call,
      source: textOf(query),
      variableValues: isRecord(variables) ? variables : undefined,
    });
  }),
  payer.post('/status', (call) => ({ state: accountOf(call).status })),
  payer.post('/next-autopay', nextAutopay),
  payer.post('/autopay-flow', (call) => ({ state: accountOf(call).autopay_flow })),
];
