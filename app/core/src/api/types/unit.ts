import { flag, mapOf, number, type Infer, record, text, textOf } from '../schema';
import { Id } from './common';

export const UnitProperty = record({
  id: Id,
  uuid: text,
  name: text,
  phone_number: text,
  emergency_phone_number: text,
  company_id: Id,
  company_uuid: text,
  company_name: text,
  company_pms_id: Id,
});
export type UnitProperty = Infer<typeof UnitProperty>;

export type ScheduleState = 'home' | 'away';

export const ScheduleItem = record({
  home_thermostat_mode: text,
  home_heat_setpoint: number,
  home_cool_setpoint: number,
  away_thermostat_mode: text,
  away_heat_setpoint: number,
  away_cool_setpoint: number,
});
export type ScheduleItem = Infer<typeof ScheduleItem>;

export const ScheduleItems = record({
  Monday: ScheduleItem,
  Tuesday: ScheduleItem,
  Wednesday: ScheduleItem,
  Thursday: ScheduleItem,
  Friday: ScheduleItem,
  Saturday: ScheduleItem,
  Sunday: ScheduleItem,
});
export type ScheduleItems = Infer<typeof ScheduleItems>;
export type Weekday = keyof ScheduleItems;

export const Schedule = record({ id: Id, name: text, enabled: flag, schedule_items: ScheduleItems });
export type Schedule = Infer<typeof Schedule>;

export const UnitRecord = record({
  id: Id,
  name: text,
  cell_notification: flag,
  schedule_state: textOf<ScheduleState>(),
  property: UnitProperty,
  schedule: Schedule,
});
export type UnitRecord = Infer<typeof UnitRecord>;

/** The address of each document by its name, in the order in which they are shown. */
export const UnitDocuments = mapOf(text);
export type UnitDocuments = Infer<typeof UnitDocuments>;
