import { combineReducers as combine, type Action, type Reducer } from 'redux';

type Reducers = Record<string, (state: never, action: never) => unknown>;
type StateOf<R> = { [K in keyof R]: R[K] extends (state: never, action: never) => infer S ? S : never };
/** Those that the reducer names; one that takes every action names none. */
type ActionOf<R> = R extends (state: never, action: infer A extends Action) => unknown
  ? string extends A['type']
    ? never
    : A
  : never;

/** Redux's own, typed for reducers that name the actions they know. */
export function combineReducers<R extends Reducers>(reducers: R): Reducer<StateOf<R>, ActionOf<R[keyof R]>>;
export function combineReducers(reducers: Record<string, Reducer>): Reducer {
  return combine(reducers);
}
