import type { SagaIterator } from 'redux-saga';
import { log } from '@core/services/logger';
import { call, isQuiet, put, type Routine } from './effects';
import { messageAction } from './message/actions';
import type { answer } from './message/answer';
import type { AppAction } from './state';

/** Returns the message that the resident sees after a failure. */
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
 * Sends a request and puts the answer into the state. The operation's status flag is on meanwhile:
 * `yield* carryOut(unitAction, 'fetchUnit', () => call(api.getUnit, unitId), appMessages.failedToGetUnit)`.
 * Returns whether it succeeded. After a press, pass `answer` as the last argument: it shows a failure ahead of others.
 */
export function carryOut<Actions extends object, const Name extends string & Operation<Actions>>(
  actions: Actions,
  operation: Name,
  ask: Routine<Answer<Actions, Name>>,
  explain?: Explain,
  say?: typeof answer,
): SagaIterator<boolean>;
export function* carryOut(
  actions: Record<string, (contents?: unknown) => AppAction>,
  operation: string,
  ask: Routine<unknown>,
  explain?: Explain,
  say: typeof answer = (text) => put(messageAction.showMessage(text)),
) {
  function* tell(phase: string, contents?: unknown) {
    const create = actions[operation + phase];
    if (create) yield* put(create(contents));
  }
  const isSilent = yield* isQuiet();
  if (!isSilent) yield* tell('Start'); // shows dots in place of the data
  try {
    yield* tell('Success', yield* call(ask));
    return true;
  } catch (error) {
    log(operation, 'failed', error);
    yield* tell('Error', error);
    if (explain && !isSilent) yield* say(explain(error));
    return false;
  }
}
