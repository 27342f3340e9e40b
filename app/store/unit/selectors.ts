import { weakMapMemoize } from 'reselect';
import type { Schedule } from '@core/api/types';
import type { RootState } from '../state';
import { createShown } from '../edits/createShown';
import { unitReducer } from './reducer';
import { formatScheduleSettings, isScheduleType, scheduleTypes } from './schedule';

type State = Pick<RootState, 'unit' | 'edits'>;

const noSchedule: Schedule = {};
const noSettings: ReturnType<typeof formatScheduleSettings> = [];
const formatSettings = weakMapMemoize(formatScheduleSettings);

const getUnit = createShown(({ unit }: State) => unit, unitReducer);
const getSchedule = (state: State) => getUnit(state).schedule ?? noSchedule;

function getScheduleType(state: State) {
  const { name } = getSchedule(state);
  return isScheduleType(name) ? scheduleTypes[name] : undefined;
}

export const unitSelector = {
  /** The loaded unit. Requests are made with `authSelector.getUnitId`. */
  getUnitId: ({ unit }: State) => unit.id ?? -1,
  getUnitName: ({ unit }: State) => unit.name ?? '',
  getCellNotification: ({ unit }: State) => unit.cell_notification,

  getPropertyId: ({ unit }: State) => unit.property?.id ?? -1,
  getPropertyName: ({ unit }: State) => unit.property?.name ?? '',
  getPropertyPhone: ({ unit }: State) => unit.property?.phone_number ?? '',
  getEmergencyPhone: ({ unit }: State) => unit.property?.emergency_phone_number ?? '',
  getCompanyUUID: ({ unit }: State) => unit.property?.company_uuid ?? -1,

  getScheduleState: (state: State) => getUnit(state).schedule_state,
  getScheduleEnabled: (state: State) => getSchedule(state).enabled,
  getScheduleID: (state: State) => getSchedule(state).id ?? null,
  getScheduleName: (state: State) => getSchedule(state).name,
  getScheduleItems: (state: State) => getSchedule(state).schedule_items,
  getScheduleType,
  hasSchedule: (state: State) => getScheduleType(state) !== undefined,
  getScheduleSettings(state: State) {
    const friday = getSchedule(state).schedule_items?.Friday;
    return friday ? formatSettings(friday) : noSettings;
  },
};
