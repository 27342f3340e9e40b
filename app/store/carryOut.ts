import type { SagaIterator } from 'redux-saga';
import { log } from '@core/services/logger';
import { call, put, type Routine } from './effects';
import { messageAction } from './message/actions';
import type { AppAction } from './state';

// How workers ask a server. Both end with their resident, like every worker, and tell whether it went well.

/** What the resident is told of a failure. */
type Explain = (error: unknown) => string;

/** The operations of a namespace that was made by `createFetchActions`, `createRefreshActions` …. */
type Operation<Actions> = keyof Actions extends infer Name
  ? Name extends `${infer Operation}Start`
    ? Operation
    : never
  : never;
type Answer<Actions, Name extends string> =
  Actions extends Record<`${Name}Success`, (answer: infer Payload) => unknown> ? Payload : never;

/**
 * The operation's flag is on while the server is asked, and the answer goes into the state:
 * `yield* carryOut(unitAction, 'fetchUnit', () => call(api.getUnit, unitId), appMessages.failedToGetUnit)`.
 */
export function carryOut<Actions extends object, const Name extends string & Operation<Actions>>(
  actions: Actions,
  operation: Name,
  ask: Routine<Answer<Actions, Name>>,
  explain?: Explain,
): SagaIterator<boolean>;
export function* carryOut(
  actions: Record<string, (contents?: unknown) => AppAction>,
  operation: string,
  ask: Routine<unknown>,
  explain?: Explain,
) {
  function* tell(phase: string, contents?: unknown) {
    const create = actions[operation + phase];
    if (create) yield* put(create(contents));
  }
  yield* tell('Start');
  try {
    yield* tell('Success', yield* call(ask));
    return true;
  } catch (error) {
    log(operation, 'failed', error);
    yield* tell('Error', error);
    if (explain) yield* put(messageAction.showMessage(explain(error)));
    return false;
  }
}

/**
 * Shows a change before the server agrees. A refusal takes back exactly this change: others may have happened
 * meanwhile, so `undo` names what was changed and never a whole state of before.
 */
export function* changeAtOnce(change: AppAction, undo: AppAction, ask: Routine<unknown>, explain?: Explain) {
  yield* put(change);
  try {
    yield* call(ask);
    return true;
  } catch (error) {
    log(change.type, 'was refused', error);
    yield* put(undo);
    if (explain) yield* put(messageAction.showMessage(explain(error), { isAnswer: true }));
    return false;
  }
}
