import type { StatusFlags } from '@core/store/status';
import type { MessageAction } from './message/actions';

// Each slice adds its state and its actions beside its reducer, so that nothing here knows any feature:
//
//   declare module '@/store/state' {
//     interface RootState { unit: UnitState }
//     interface SliceActions { unit: UnitAction }
//   }

/** Everything the app knows. */
export interface RootState {
  isFetching: StatusFlags;
  isRefreshing: StatusFlags;
  isUpdating: StatusFlags;
  /** What couldn't be fetched, until it is asked for again. */
  hasFailed: StatusFlags;
}

export interface SliceActions {
  message: MessageAction; // no slice keeps them: a worker shows one after another
}

/** Every action that the app knows. */
export type AppAction = SliceActions[keyof SliceActions];
