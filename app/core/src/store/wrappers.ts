import type { Action, Reducer } from 'redux';

// A wrapper takes a reducer and returns one that handles a few more actions.

type Types<T extends string = string> = T | readonly T[];

/** The types of those actions in A whose payload is a P: the compiler refuses to store any other payload. */
type TypesCarrying<A, P> = A extends { type: infer T extends string; payload: infer Q }
  ? [Q] extends [P]
    ? T
    : never
  : never;

export type Normalized<T> = { byId: Record<string, T>; allIds: (string | number)[] };

function matcher(types: Types): (action: Action) => boolean {
  if (typeof types === 'string') return (action) => action.type === types;
  if (Array.isArray(types)) return (action) => types.includes(action.type);
  throw new Error(`Action types must be an array of strings or a string.\nSupplied Types: ${String(types)}`);
}

export function getInitialState<S, A extends Action>(reducer: Reducer<S, A>): S {
  return reducer(undefined, {} as A);
}

export function withReset(types: Types) {
  const matches = matcher(types);
  return <S, A extends Action>(reducer: Reducer<S, A>): Reducer<S, A> =>
    (state, action) =>
      matches(action) ? getInitialState(reducer) : reducer(state, action);
}

export function saveData<S>(key: keyof S | undefined, payload: unknown, state: S): S {
  if (key) return { ...state, [key]: payload };
  const replaces =
    (typeof state === 'string' && typeof payload === 'string') ||
    (Array.isArray(state) && Array.isArray(payload));
  return replaces ? (payload as S) : { ...state, ...(payload as Partial<S>) };
}

/**
 * Stores the payload of the given actions, under `key` or over the state's own fields.
 * `withData<UnitState, UnitAction>(FETCH_UNIT_SUCCESS)(reducer)`
 */
export function withData<S, A extends Action>(
  types: Types<TypesCarrying<A, Partial<S> | null | undefined>>,
): (reducer: Reducer<S, A>) => Reducer<S, A>;
export function withData<S, A extends Action, K extends keyof S>(
  types: Types<TypesCarrying<A, S[K]>>,
  key: K,
): (reducer: Reducer<S, A>) => Reducer<S, A>;
export function withData<S, A extends Action>(types: Types, key?: keyof S) {
  const matches = matcher(types);
  return (reducer: Reducer<S, A>): Reducer<S, A> =>
    (state = getInitialState(reducer), action) =>
      matches(action)
        ? saveData(key, (action as { payload?: unknown }).payload, state)
        : reducer(state, action);
}

export function normalizeArraySectionData<T extends { id: string | number }, S extends Normalized<T>>(
  list: readonly T[],
  section: S,
): S {
  const byId: Record<string, T> = {};
  for (const element of list) byId[element.id] = { ...byId[element.id], ...element };
  return { ...section, byId, allIds: list.map((element) => element.id) };
}

export function withNormalizedData<T extends { id: string | number }, A extends Action>(
  types: Types<TypesCarrying<A, readonly T[]>>,
) {
  const matches = matcher(types);
  return <S extends Normalized<T>>(reducer: Reducer<S, A>): Reducer<S, A> =>
    (state = getInitialState(reducer), action) => {
      if (!matches(action)) return reducer(state, action);
      const list = (action as { payload?: unknown }).payload;
      return Array.isArray(list) ? normalizeArraySectionData<T, S>(list, state) : state;
    };
}
