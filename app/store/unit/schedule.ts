import type { ScheduleItem, ScheduleItems, ScheduleState, Weekday } from '@core/api/types';
import { thermModes } from '@/vocabulary/devices';

const awayUntil = (hours: string) => `Sets the away time range from ${hours}. Never away on the weekend.`;

/** The schedules to choose from, by the name that the server gives them. */
export const scheduleTypes = {
  'early-riser': { title: 'Early Riser', description: awayUntil('6am to 3pm') },
  'working-late': { title: 'Working Late', description: awayUntil('10am to 7pm') },
  'nine-to-five': { title: '9 to 5', description: awayUntil('9am to 5pm') },
  'home-body': { title: 'Home Body', description: 'Always home, never away.' },
  vacation: { title: 'Vacation', description: 'Always away, never home' },
} as const;
export type ScheduleType = keyof typeof scheduleTypes;

export const isScheduleType = (name: string | undefined): name is ScheduleType =>
  name !== undefined && Object.hasOwn(scheduleTypes, name);

export const weekdays: readonly Weekday[] = [
  'Monday',
  'Tuesday',
  'Wednesday',
  'Thursday',
  'Friday',
  'Saturday',
  'Sunday',
];

/** The same change for every day. */
export const setScheduleItems = (change: ScheduleItem): ScheduleItems =>
  Object.fromEntries(weekdays.map((day) => [day, change]));

/** Edits the days that are there. */
export function mapDays(
  days: ScheduleItems,
  edit: (item: ScheduleItem, day: Weekday) => ScheduleItem,
): ScheduleItems {
  const edited: ScheduleItems = {};
  for (const day of weekdays) {
    const item = days[day];
    if (item) edited[day] = edit(item, day);
  }
  return edited;
}

export type ScheduleSetting = {
  circleText: string;
  text: string;
  systemMode?: string;
  homeAwayMode: ScheduleState;
  /** Only for temperatures, not for the row of the mode. */
  kind?: 'heat' | 'cool';
};

/** The temperatures that matter in a mode: none when off, one when only heating or cooling, else both. */
const kindsIn = (mode: string | undefined) => {
  if (mode === thermModes.OFF) return [];
  return mode === thermModes.HEAT || mode === thermModes.COOL ? [mode] : (['heat', 'cool'] as const);
};

function sideSettings(item: ScheduleItem, side: ScheduleState): ScheduleSetting[] {
  const mode = item[`${side}_thermostat_mode`];
  const setpoints = kindsIn(mode).map((kind) => ({
    circleText: `${item[`${side}_${kind}_setpoint`] ?? ''}°`,
    text: `${kind} settings`,
    systemMode: kind,
    homeAwayMode: side,
    kind,
  }));
  return [
    { circleText: mode ?? '', text: 'temperature mode', systemMode: mode, homeAwayMode: side },
    ...setpoints,
  ];
}

/** The sections of the schedule's settings: they show one day, since all days have the same. */
export const formatScheduleSettings = (item: ScheduleItem) => [
  { title: 'Home Settings', data: sideSettings(item, 'home') },
  { title: 'Away Settings', data: sideSettings(item, 'away') },
];
