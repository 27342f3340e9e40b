import type { StatusSlices } from '@core/store/status';
import type { MessageAction } from './message/actions';

// Each slice adds its state and its actions beside its reducer, so that nothing here knows any feature:
//
//   declare module '@/store/state' {
//     interface RootState { unit: UnitState }
//     interface SliceActions { unit: UnitAction }
//   }

/** Everything the app knows. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type -- the slices fill it
export interface RootState extends StatusSlices {}

export interface SliceActions {
  message: MessageAction; // no slice stores them: a worker shows one after another
}

/** Every action that the app knows. */
export type AppAction = SliceActions[keyof SliceActions];
