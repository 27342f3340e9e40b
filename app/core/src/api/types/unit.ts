import type { Id } from './common';

export type UnitProperty = {
  id?: Id;
  uuid?: string;
  name?: string;
  phone_number?: string;
  emergency_phone_number?: string;
  company_id?: Id;
  company_uuid?: string;
  company_name?: string;
  company_pms_id?: Id;
};

export type Weekday = 'Monday' | 'Tuesday' | 'Wednesday' | 'Thursday' | 'Friday' | 'Saturday' | 'Sunday';
export type ScheduleState = 'home' | 'away';
export type ScheduleItem = Partial<
  Record<`${ScheduleState}_thermostat_mode`, string> &
    Record<`${ScheduleState}_heat_setpoint` | `${ScheduleState}_cool_setpoint`, number>
>;
export type ScheduleItems = Partial<Record<Weekday, ScheduleItem>>;
export type Schedule = { id?: Id | null; name?: string; enabled?: boolean; schedule_items?: ScheduleItems };

export type UnitRecord = {
  id?: Id;
  name?: string;
  cell_notification?: boolean;
  schedule_state?: ScheduleState;
  property?: UnitProperty;
  schedule?: Schedule | null;
};

/** Name of a document to its address, in the order in which they are shown. */
export type UnitDocuments = Record<string, string>;
