import type { Action } from 'redux';
import { CANCEL, ERROR, FETCH_PREFIX, REFRESH_PREFIX, START, SUCCESS, UPDATE_PREFIX } from './actionCreator';

// Whether an operation is under way: one flag for each family of actions, driven by the families themselves.

export type StatusFlags = Readonly<Record<string, boolean>>;
export type StatusSlices = { isFetching: StatusFlags; isRefreshing: StatusFlags; isUpdating: StatusFlags };

/** "DEVICE_PROFILE" gives "deviceProfile"; a name that is in camel case already keeps its form. */
export function flagName(name: string): string {
  if (!name.includes('_') && name !== name.toUpperCase()) return name;
  return name.toLowerCase().replace(/_+(.)/g, (_, letter: string) => letter.toUpperCase());
}

function createStatusReducer(prefix: string, endings: readonly string[]) {
  return (state: StatusFlags = {}, { type }: Action): StatusFlags => {
    if (typeof type !== 'string' || !type.startsWith(prefix)) return state;
    const ending = [START, ...endings].find((end) => type.endsWith(end));
    if (!ending) return state;
    const flag = flagName(type.slice(prefix.length, -ending.length));
    const running = ending === START;
    return state[flag] === running ? state : { ...state, [flag]: running };
  };
}

export const isFetchingReducer = createStatusReducer(FETCH_PREFIX, [SUCCESS, ERROR]);
export const isRefreshingReducer = createStatusReducer(REFRESH_PREFIX, [SUCCESS, ERROR]);
export const isUpdatingReducer = createStatusReducer(UPDATE_PREFIX, [SUCCESS, ERROR, CANCEL]);

function createStatusSelector(slice: keyof StatusSlices) {
  return (keys: string | readonly string[]) => {
    if (typeof keys !== 'string' && !Array.isArray(keys))
      throw new Error(`Keys are not in the correct format.\nReducer: ${slice} - Keys: ${String(keys)}`);
    const flags = (typeof keys === 'string' ? [keys] : keys).map(flagName);
    return (state: Partial<StatusSlices>): boolean => flags.some((flag) => state[slice]?.[flag] === true);
  };
}

export const createIsFetchingSelector = createStatusSelector('isFetching');
export const createIsRefreshingSelector = createStatusSelector('isRefreshing');
export const createIsUpdatingSelector = createStatusSelector('isUpdating');
