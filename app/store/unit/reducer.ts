import type { Schedule, ScheduleItem, ScheduleItems, UnitRecord } from '@core/api/types';
import { mergeSame } from '@core/store/mergeSame';
import type { UnitAction } from './actions';

/** Empty until the unit was fetched for the first time. */
export type UnitState = UnitRecord;

const initialState: UnitState = {};

const changeSchedule = (state: UnitState, change: Partial<Schedule>): UnitState => ({
  ...state,
  schedule: { ...state.schedule, ...change },
});

const changeEveryDay = (days: ScheduleItems, change: ScheduleItem): ScheduleItems =>
  Object.fromEntries(Object.entries(days).map(([day, item]) => [day, { ...item, ...change }]));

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
    case 'UPDATE_SCHEDULE_ITEMS_OPTIMISTIC': {
      const days = state.schedule?.schedule_items;
      return days
        ? changeSchedule(state, { schedule_items: changeEveryDay(days, action.scheduleItemChange) })
        : state;
    }
    case 'UPDATE_SCHEDULE_ITEMS_REVERT':
      return changeSchedule(state, { schedule_items: action.scheduleItems });
    case 'UPDATE_SCHEDULE_TYPE_SUCCESS':
      return { ...state, schedule: action.schedule };
    default:
      return state;
  }
}
