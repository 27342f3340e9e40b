import { rest, type Token } from './configuration';
import { get, post, put } from './http';
import type { Id, Schedule, ScheduleItems, ScheduleState, UnitDocuments, UnitRecord } from './types';

type UnitId = Id | undefined;
type ScheduleChange = { scheduleItems?: ScheduleItems; unitId?: Id; scheduleType?: string };

export const units = {
  getUnit: (unitId: UnitId, token: Token) => get<UnitRecord>(rest`/units/${unitId}`, token),
  getDocuments: ({ authToken, unitID }: { authToken: Token; unitID: UnitId }) =>
    get<UnitDocuments>(rest`/units/${unitID}/documents`, authToken),
  updateScheduleState: (unitId: UnitId, state: ScheduleState, token: Token) =>
    put<unknown>(rest`/units/${unitId}/schedule_state/${state}`, {}, token),

  /** Without an id the schedule is new. */
  createUpdateSchedule(
    scheduleId: Id | null | undefined,
    { scheduleItems, unitId, scheduleType }: ScheduleChange,
    token: Token,
  ) {
    const body = { schedule_items: scheduleItems, unit_id: unitId, template: scheduleType };
    return scheduleId
      ? put<Schedule>(rest`/schedules/${scheduleId}`, body, token)
      : post<Schedule>(rest`/schedules`, body, token);
  },
  updateScheduleEnabled: (scheduleId: Id, action: 'enable' | 'disable', token: Token) =>
    put<unknown>(rest`/schedules/${scheduleId}/${action}`, {}, token),
};
