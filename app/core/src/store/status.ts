import type { Action } from 'redux';
import { CANCEL, ERROR, FETCH_PREFIX, REFRESH_PREFIX, START, SUCCESS, UPDATE_PREFIX } from './actionCreator';

// Whether an operation is running: one flag for each family of actions, set and cleared by the family's own actions.

export type StatusFlags = Readonly<Record<string, boolean>>;
export type StatusSlices = {
  isFetching: StatusFlags;
  isRefreshing: StatusFlags;
  isUpdating: StatusFlags;
  /** What couldn't be fetched, until it is requested again. */
  hasFailed: StatusFlags;
};

/** "DEVICE_PROFILE" gives "deviceProfile"; a name that is in camel case already keeps its form. */
export function flagName(name: string): string {
  if (!name.includes('_') && name !== name.toUpperCase()) return name;
  return name.toLowerCase().replace(/_+(.)/g, (_, letter: string) => letter.toUpperCase());
}

/** The flag is set by the actions that end in `on`, and cleared by those that end in one of `off`. */
function createStatusReducer(prefix: string, on: string, off: readonly string[]) {
  return (state: StatusFlags = {}, { type }: Action): StatusFlags => {
    if (typeof type !== 'string' || !type.startsWith(prefix)) return state;
    const ending = [on, ...off].find((end) => type.endsWith(end));
    if (!ending) return state;
    const flag = flagName(type.slice(prefix.length, -ending.length));
    const isOn = ending === on;
    return state[flag] === isOn ? state : { ...state, [flag]: isOn };
  };
}

export const isFetchingReducer = createStatusReducer(FETCH_PREFIX, START, [SUCCESS, ERROR]);
export const isRefreshingReducer = createStatusReducer(REFRESH_PREFIX, START, [SUCCESS, ERROR]);
export const isUpdatingReducer = createStatusReducer(UPDATE_PREFIX, START, [SUCCESS, ERROR, CANCEL]);
export const hasFailedReducer = createStatusReducer(FETCH_PREFIX, ERROR, [START, SUCCESS]);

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
export const createHasFailedSelector = createStatusSelector('hasFailed');
