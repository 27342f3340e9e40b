import { combineReducers as combine, type Action, type Reducer } from 'redux';

type Reducers = Record<string, (state: never, action: never) => unknown>;
type StateOf<R> = { [K in keyof R]: R[K] extends (state: never, action: never) => infer S ? S : never };
/** The actions that the reducer declares; none for one that accepts every action. */
type ActionOf<R> = R extends (state: never, action: infer A extends Action) => unknown
  ? string extends A['type']
    ? never
    : A
  : never;

/** Redux's own function, typed for reducers that declare which actions they handle. */
export function combineReducers<R extends Reducers>(reducers: R): Reducer<StateOf<R>, ActionOf<R[keyof R]>>;
export function combineReducers(reducers: Record<string, Reducer>): Reducer {
  return combine(reducers);
}
