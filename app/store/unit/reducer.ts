import type { Schedule, UnitRecord } from '@core/api/types';
import { mergeSame } from '@core/store/mergeSame';
import type { UnitAction } from './actions';
import { mapDays } from './schedule';

/** Empty until the unit was fetched for the first time. */
export type UnitState = UnitRecord;

const initialState: UnitState = {};

const changeSchedule = (state: UnitState, change: Partial<Schedule>): UnitState => ({
  ...state,
  schedule: { ...state.schedule, ...change },
});

/** A unit without a schedule has no days to edit. */
function editDays(state: UnitState, edit: Parameters<typeof mapDays>[1]): UnitState {
  const days = state.schedule?.schedule_items;
  return days ? changeSchedule(state, { schedule_items: mapDays(days, edit) }) : state;
}

export function unitReducer(state = initialState, action: UnitAction): UnitState {
  switch (action.type) {
    case 'FETCH_UNIT_SUCCESS':
      return mergeSame('id', state, action.payload);
    case 'UPDATE_SCHEDULE_ENABLED_OPTIMISTIC':
    case 'UPDATE_SCHEDULE_ENABLED_REVERT':
      return changeSchedule(state, { enabled: action.enabled });
    case 'UPDATE_SCHEDULE_STATE_OPTIMISTIC':
    case 'UPDATE_SCHEDULE_STATE_REVERT':
      return { ...state, schedule_state: action.scheduleState };
    case 'UPDATE_SCHEDULE_ITEMS_OPTIMISTIC':
      return editDays(state, (item) => ({ ...item, ...action.scheduleItemChange }));
    case 'UPDATE_SCHEDULE_ITEMS_REVERT':
      return editDays(state, (item, day) => ({ ...item, ...action.scheduleItems[day] }));
    case 'UPDATE_SCHEDULE_TYPE_SUCCESS':
      return { ...state, schedule: action.schedule };
    default:
      return state;
  }
}
