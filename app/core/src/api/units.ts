import { rest } from './configuration';
import { get, post, put, send } from './http';
import {
  type Id,
  Schedule,
  type ScheduleItems,
  type ScheduleState,
  UnitDocuments,
  UnitRecord,
} from './types';

type UnitId = Id | undefined;
type ScheduleChange = { scheduleItems?: ScheduleItems; unitId?: Id; scheduleType?: string };

export const units = {
  getUnit: (unitId: UnitId) => get(UnitRecord, rest`/units/${unitId}`),
  getDocuments: (unitID: UnitId) => get(UnitDocuments, rest`/units/${unitID}/documents`),
  updateScheduleState: (unitId: UnitId, state: ScheduleState) =>
    send('PUT', rest`/units/${unitId}/schedule_state/${state}`, {}),

  /** Without an id the schedule is new. */
  createUpdateSchedule(
    scheduleId: Id | null | undefined,
    { scheduleItems, unitId, scheduleType }: ScheduleChange,
  ) {
    const body = { schedule_items: scheduleItems, unit_id: unitId, template: scheduleType };
    return scheduleId
      ? put(Schedule, rest`/schedules/${scheduleId}`, body)
      : post(Schedule, rest`/schedules`, body);
  },
  updateScheduleEnabled: (scheduleId: Id, action: 'enable' | 'disable') =>
    send('PUT', rest`/schedules/${scheduleId}/${action}`, {}),
};
