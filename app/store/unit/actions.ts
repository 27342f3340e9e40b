import type { Schedule, ScheduleItems, UnitRecord } from '@core/api/types';
import { type ActionsOf, createFetchActions } from '@core/store/actionCreator';
import type { ScheduleType } from './schedule';

export const unitAction = {
  ...createFetchActions<'UNIT', UnitRecord>('UNIT'),

  // Edits of the schedule: shown at once, and sent one after another.
  updateScheduleEnabled: (enabled: boolean) => ({ type: 'UPDATE_SCHEDULE_ENABLED', enabled }) as const,
  updateScheduleState: (setToHome: boolean) => ({ type: 'UPDATE_SCHEDULE_STATE', setToHome }) as const,
  /** The same change stands under every weekday. */
  updateScheduleItems: (scheduleItems: ScheduleItems) =>
    ({ type: 'UPDATE_SCHEDULE_ITEMS', scheduleItems }) as const,
  /** The server has accepted or refused the oldest of them. */
  editScheduleSuccess: () => ({ type: 'EDIT_SCHEDULE_SUCCESS' }) as const,
  editScheduleError: () => ({ type: 'EDIT_SCHEDULE_ERROR' }) as const,

  updateScheduleType: (scheduleType: ScheduleType) =>
    ({ type: 'UPDATE_SCHEDULE_TYPE', scheduleType }) as const,
  updateScheduleTypeSuccess: (schedule: Schedule) =>
    ({ type: 'UPDATE_SCHEDULE_TYPE_SUCCESS', schedule }) as const,
};

export type UnitAction = ActionsOf<typeof unitAction>;
