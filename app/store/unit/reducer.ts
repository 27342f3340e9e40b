import type { Schedule, UnitRecord } from '@core/api/types';
import { mergeSame } from '@core/store/mergeSame';
import type { UnitAction } from './actions';
import { mapDays } from './schedule';

declare module '@/store/state' {
  interface RootState {
    unit: UnitState;
  }
  interface SliceActions {
    unit: UnitAction;
  }
}

/** Empty until the unit was fetched for the first time. */
export type UnitState = UnitRecord;

const initialState: UnitState = {};

const changeSchedule = (state: UnitState, change: Partial<Schedule>): UnitState => ({
  ...state,
  schedule: { ...state.schedule, ...change },
});

export function unitReducer(state = initialState, action: UnitAction): UnitState {
  switch (action.type) {
    case 'FETCH_UNIT_SUCCESS':
    case 'REFRESH_UNIT_SUCCESS':
      return mergeSame('id', state, action.payload);
    case 'UPDATE_SCHEDULE_ENABLED_OPTIMISTIC':
      return changeSchedule(state, { enabled: action.enabled });
    case 'UPDATE_SCHEDULE_STATE_OPTIMISTIC':
      return { ...state, schedule_state: action.scheduleState };
    case 'UPDATE_SCHEDULE_ITEMS_OPTIMISTIC': {
      const days = state.schedule?.schedule_items;
      if (!days) return state; // a unit without a schedule has no days to edit
      const edited = mapDays(days, (item) => ({ ...item, ...action.scheduleItemChange }));
      return changeSchedule(state, { schedule_items: edited });
    }
    case 'UPDATE_SCHEDULE_TYPE_SUCCESS':
      return { ...state, schedule: action.schedule };
    default:
      return state;
  }
}
