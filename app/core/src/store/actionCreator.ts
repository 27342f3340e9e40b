// Families of actions for one operation each: the request, its start and its outcome.
// The status slices and selectors (./status) read the family's kind and name back from the type texts.
export const FETCH_PREFIX = 'FETCH_';
export const REFRESH_PREFIX = 'REFRESH_';
export const UPDATE_PREFIX = 'UPDATE_';
export const START = '_START';
export const SUCCESS = '_SUCCESS';
export const ERROR = '_ERROR';
export const CANCEL = '_CANCEL';
export const OPTIMISTIC = '_OPTIMISTIC';
export const REVERT = '_REVERT';

type Fields = object;
/** The request's own fields may be left out when it has none. */
type FieldsArgument<F extends Fields> = object extends F ? [fields?: F] : [fields: F];

type ReadFamily<Prefix extends string, Name extends string, Payload, F extends Fields> = {
  request: (...fields: FieldsArgument<F>) => { type: `${Prefix}${Name}` } & F;
  start: () => { type: `${Prefix}${Name}_START` };
  success: (payload: Payload) => { type: `${Prefix}${Name}_SUCCESS`; payload: Payload };
  error: (error?: unknown) => { type: `${Prefix}${Name}_ERROR`; error?: unknown };
};

function readFamily<Prefix extends string, Name extends string, Payload, F extends Fields>(
  prefix: Prefix,
  name: Name,
): ReadFamily<Prefix, Name, Payload, F> {
  const type = `${prefix}${name}` as const;
  return {
    request: (...[fields]) => ({ type, ...fields }) as { type: typeof type } & F,
    start: () => ({ type: `${type}${START}` }),
    success: (payload) => ({ type: `${type}${SUCCESS}`, payload }),
    error: (error) => ({ type: `${type}${ERROR}`, error }),
  };
}

/** `createFetchActions<'UNIT', UnitRecord>('UNIT')`: the payload's type and the request's fields go with the name. */
export function createFetchActions<Name extends string, Payload = undefined, F extends Fields = object>(
  name: Name,
) {
  const { request, ...actions } = readFamily<typeof FETCH_PREFIX, Name, Payload, F>(FETCH_PREFIX, name);
  return {
    types: {
      fetch: `${FETCH_PREFIX}${name}` as const,
      success: `${FETCH_PREFIX}${name}${SUCCESS}` as const,
    },
    actions: { fetch: request, ...actions },
  };
}

export function createRefreshActions<Name extends string, Payload = undefined, F extends Fields = object>(
  name: Name,
) {
  const { request, ...actions } = readFamily<typeof REFRESH_PREFIX, Name, Payload, F>(REFRESH_PREFIX, name);
  return {
    types: {
      refresh: `${REFRESH_PREFIX}${name}` as const,
      success: `${REFRESH_PREFIX}${name}${SUCCESS}` as const,
    },
    actions: { refresh: request, ...actions },
  };
}

export function createUpdateActions<Name extends string, Payload = undefined, F extends Fields = object>(
  name: Name,
) {
  const type = `${UPDATE_PREFIX}${name}` as const;
  return {
    types: {
      start: `${type}${START}` as const,
      update: type,
      success: `${type}${SUCCESS}` as const,
      cancel: `${type}${CANCEL}` as const,
    },
    actions: {
      update: (...[fields]: FieldsArgument<F>) => ({ type, ...fields }) as { type: typeof type } & F,
      start: () => ({ type: `${type}${START}` as const }),
      success: (...[payload]: undefined extends Payload ? [payload?: Payload] : [payload: Payload]) => ({
        type: `${type}${SUCCESS}` as const,
        payload: payload as Payload,
      }),
      error: () => ({ type: `${type}${ERROR}` as const }),
      cancel: () => ({ type: `${type}${CANCEL}` as const }),
    },
  };
}

/** The optimistic action and its revert carry the same fields; the reducer applies exact opposites. */
export function createOptimisticUpdateActions<
  Name extends string,
  F extends Fields = object,
  Change extends Fields = F,
>(name: Name) {
  const type = `${UPDATE_PREFIX}${name}` as const;
  return {
    types: {
      update: type,
      updateOptimistic: `${type}${OPTIMISTIC}` as const,
      updateRevert: `${type}${REVERT}` as const,
    },
    actions: {
      update: (fields: F) => ({ type, ...fields }),
      updateOptimistic: (fields: Change) => ({ type: `${type}${OPTIMISTIC}` as const, ...fields }),
      updateRevert: (fields: Change) => ({ type: `${type}${REVERT}` as const, ...fields }),
    },
  };
}

/** Every action that a record of creators makes: `type UnitAction = ActionsOf<typeof unitAction>`. */
export type ActionsOf<Creators> = {
  [K in keyof Creators]: Creators[K] extends (...args: never[]) => { type: string }
    ? ReturnType<Creators[K]>
    : never;
}[keyof Creators];
