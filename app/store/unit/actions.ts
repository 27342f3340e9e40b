import type { Schedule, ScheduleItem, ScheduleItems, ScheduleState, UnitRecord } from '@core/api/types';
import { type ActionsOf, createFetchActions, createRefreshActions } from '@core/store/actionCreator';
import type { ScheduleType } from './schedule';

export const unitAction = {
  ...createFetchActions<'UNIT', UnitRecord>('UNIT'),
  /** Reads what others at home may change, such as the schedule, without fetching the property's data again. */
  ...createRefreshActions<'UNIT', UnitRecord>('UNIT'),

  updateScheduleEnabled: (enabled: boolean) => ({ type: 'UPDATE_SCHEDULE_ENABLED', enabled }) as const,
  updateScheduleEnabledOptimistic: (enabled: boolean) =>
    ({ type: 'UPDATE_SCHEDULE_ENABLED_OPTIMISTIC', enabled }) as const,

  updateScheduleState: (setToHome: boolean) => ({ type: 'UPDATE_SCHEDULE_STATE', setToHome }) as const,
  updateScheduleStateOptimistic: (scheduleState: ScheduleState) =>
    ({ type: 'UPDATE_SCHEDULE_STATE_OPTIMISTIC', scheduleState }) as const,

  /** Expects the same change for every weekday. */
  updateScheduleItems: (scheduleItems: ScheduleItems) =>
    ({ type: 'UPDATE_SCHEDULE_ITEMS', scheduleItems }) as const,
  updateScheduleItemsOptimistic: (scheduleItemChange: ScheduleItem) =>
    ({ type: 'UPDATE_SCHEDULE_ITEMS_OPTIMISTIC', scheduleItemChange }) as const,

  updateScheduleType: (scheduleType: ScheduleType) =>
    ({ type: 'UPDATE_SCHEDULE_TYPE', scheduleType }) as const,
  updateScheduleTypeSuccess: (schedule: Schedule) =>
    ({ type: 'UPDATE_SCHEDULE_TYPE_SUCCESS', schedule }) as const,
};

export type UnitAction = ActionsOf<typeof unitAction>;
