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

export type ScheduleEdit = Extract<
  UnitAction,
  { type: 'UPDATE_SCHEDULE_ENABLED' | 'UPDATE_SCHEDULE_STATE' | 'UPDATE_SCHEDULE_ITEMS' }
>;

/** Empty until the unit was fetched for the first time. */
export type UnitState = UnitRecord & {
  /** What the server hasn't answered yet, the oldest first. A refused one goes, and leaves what was there before. */
  edits?: readonly ScheduleEdit[];
};

const initialState: UnitState = {};

const changeSchedule = (state: UnitState, change: Partial<Schedule>): UnitState => ({
  ...state,
  schedule: { ...state.schedule, ...change },
});

/** The unit with an edit carried out. One without a schedule has no days to edit. */
export function applyEdit(state: UnitState, edit: ScheduleEdit): UnitState {
  switch (edit.type) {
    case 'UPDATE_SCHEDULE_ENABLED':
      return changeSchedule(state, { enabled: edit.enabled });
    case 'UPDATE_SCHEDULE_STATE':
      return { ...state, schedule_state: edit.setToHome ? 'home' : 'away' };
    case 'UPDATE_SCHEDULE_ITEMS': {
      const days = state.schedule?.schedule_items;
      const edited = days && mapDays(days, (item, day) => ({ ...item, ...edit.scheduleItems[day] }));
      return edited ? changeSchedule(state, { schedule_items: edited }) : state;
    }
  }
}

export function unitReducer(state = initialState, action: UnitAction): UnitState {
  const { edits = [] } = state;
  switch (action.type) {
    case 'FETCH_UNIT_SUCCESS':
      return mergeSame('id', state, action.payload);
    case 'UPDATE_SCHEDULE_ENABLED':
    case 'UPDATE_SCHEDULE_STATE':
    case 'UPDATE_SCHEDULE_ITEMS':
      return { ...state, edits: [...edits, action] };
    case 'EDIT_SCHEDULE_SUCCESS':
      return { ...edits.slice(0, 1).reduce(applyEdit, state), edits: edits.slice(1) };
    case 'EDIT_SCHEDULE_ERROR':
      return { ...state, edits: edits.slice(1) };
    case 'UPDATE_SCHEDULE_TYPE_SUCCESS':
      return { ...state, schedule: action.schedule };
    default:
      return state;
  }
}
