// Each of these functions makes the action creators of one operation: for its request, its start and its outcome.
// `...createFetchActions<'UNIT', UnitRecord>('UNIT')` adds fetchUnit ("FETCH_UNIT"), fetchUnitStart
// ("FETCH_UNIT_START"), fetchUnitSuccess and fetchUnitError to a record of creators. The status flags (./status) are
// derived from these types.
export const FETCH_PREFIX = 'FETCH_';
export const REFRESH_PREFIX = 'REFRESH_';
export const UPDATE_PREFIX = 'UPDATE_';
export const START = '_START';
export const SUCCESS = '_SUCCESS';
export const ERROR = '_ERROR';
export const CANCEL = '_CANCEL';

type Fields = object;
/** The fields may be left out if none of them is required. */
type FieldsArgument<F extends Fields> = object extends F ? [fields?: F] : [fields: F];
type PayloadArgument<P> = undefined extends P ? [payload?: P] : [payload: P];

/** "DEVICE_PROFILE" gives "DeviceProfile". */
type Pascal<Name extends string> = Name extends `${infer Word}_${infer Rest}`
  ? `${Capitalize<Lowercase<Word>>}${Pascal<Rest>}`
  : Capitalize<Lowercase<Name>>;

/** One creator: its name, its action's type, what it takes and what the action carries. */
type Creator<
  Verb extends string,
  Name extends string,
  Phase extends string,
  Arguments extends unknown[] = [],
  Contents = object,
> = Record<
  `${Verb}${Pascal<Name>}${Phase}`,
  (
    ...args: Arguments
  ) => { type: `${Uppercase<Verb>}_${Name}${Phase extends '' ? '' : `_${Uppercase<Phase>}`}` } & Contents
>;

type ReadFamily<Verb extends string, Name extends string, Payload, F extends Fields> = Creator<
  Verb,
  Name,
  '',
  FieldsArgument<F>,
  F
> &
  Creator<Verb, Name, 'Start'> &
  Creator<Verb, Name, 'Success', PayloadArgument<Payload>, { payload: Payload }> &
  Creator<Verb, Name, 'Error', [error?: unknown], { error?: unknown }>;

type UpdateFamily<Name extends string, Payload, F extends Fields> = Creator<
  'update',
  Name,
  '',
  FieldsArgument<F>,
  F
> &
  Creator<'update', Name, 'Start'> &
  Creator<'update', Name, 'Success', PayloadArgument<Payload>, { payload: Payload }> &
  Creator<'update', Name, 'Error'> &
  Creator<'update', Name, 'Cancel'>;

type OptimisticFamily<Name extends string, F extends Fields, Change extends Fields> = Creator<
  'update',
  Name,
  '',
  FieldsArgument<F>,
  F
> &
  Creator<'update', Name, 'Optimistic', [change: Change], Change>;

const fields = (given?: Fields) => given;
const payload = (given: unknown) => ({ payload: given });
const error = (given: unknown) => ({ error: given });
const nothing = () => undefined;

function createFamily(
  verb: string,
  name: string,
  phases: Record<string, (given?: Fields) => Fields | undefined>,
) {
  const operation =
    verb + name.toLowerCase().replace(/(?:^|_)(.)/g, (_, letter: string) => letter.toUpperCase());
  const creators = Object.entries(phases).map(([phase, contents]) => {
    const type = [verb, name, phase].filter(Boolean).join('_').toUpperCase();
    return [operation + phase, (given?: Fields) => ({ type, ...contents(given) })] as const;
  });
  return Object.fromEntries(creators);
}

export function createFetchActions<Name extends string, Payload = unknown, F extends Fields = object>(
  name: Name,
): ReadFamily<'fetch', Name, Payload, F>;
export function createFetchActions(name: string): object {
  return createFamily('fetch', name, { '': fields, Start: nothing, Success: payload, Error: error });
}

export function createRefreshActions<Name extends string, Payload = unknown, F extends Fields = object>(
  name: Name,
): ReadFamily<'refresh', Name, Payload, F>;
export function createRefreshActions(name: string): object {
  return createFamily('refresh', name, { '': fields, Start: nothing, Success: payload, Error: error });
}

export function createUpdateActions<Name extends string, Payload = unknown, F extends Fields = object>(
  name: Name,
): UpdateFamily<Name, Payload, F>;
export function createUpdateActions(name: string): object {
  return createFamily('update', name, {
    '': fields,
    Start: nothing,
    Success: payload,
    Error: nothing,
    Cancel: nothing,
  });
}

/** The optimistic action has the values that the update leads to: see `edit` in the store. */
export function createOptimisticUpdateActions<
  Name extends string,
  F extends Fields = object,
  Change extends Fields = F,
>(name: Name): OptimisticFamily<Name, F, Change>;
export function createOptimisticUpdateActions(name: string): object {
  return createFamily('update', name, { '': fields, Optimistic: fields });
}

type WithoutUpdate<Key> = Key extends `update${infer Rest}` ? Uncapitalize<Rest> : never;

/** For an update whose name says what it does: the creators of "ADD_HUB" are addHub…, not updateAddHub…. */
export function asVerb<Family extends object>(
  family: Family,
): { [K in keyof Family as WithoutUpdate<K>]: Family[K] };
export function asVerb(family: object): object {
  const verb = (name: string) => name.replace(/^update(.)/, (_, letter: string) => letter.toLowerCase());
  return Object.fromEntries(Object.entries(family).map(([name, creator]) => [verb(name), creator]));
}

/** Every action that a record of creators makes: `type UnitAction = ActionsOf<typeof unitAction>`. */
export type ActionsOf<Creators> = {
  [K in keyof Creators]: Creators[K] extends (...args: never[]) => { type: string }
    ? ReturnType<Creators[K]>
    : never;
}[keyof Creators];
