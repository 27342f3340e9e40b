import { weakMapMemoize } from 'reselect';
import { string } from '@core/utils/string';
import {
  baseBoardModes,
  deviceTypes,
  fanModes,
  lockStates,
  switchStates,
  switchSubTypes,
  thermModes,
  thermSubTypes,
} from '@/vocabulary/devices';
import { getShownState, type KnownDevice } from './requests';

// Devices as the screens show them, with defaults for missing and empty values.

/** The limits of the thermostats, in degrees. */
export const setpoints = {
  cool: { min: 60, max: 95, byDefault: 75 },
  heat: { min: 55, max: 80, byDefault: 70 },
} as const;
export const THERM_DEFAULT_SUB_TYPE = thermSubTypes.THERMOSTAT;

export const getSubType = (device: KnownDevice, byDefault: string): string =>
  device.system_metadata?.subtype || byDefault;

const isOneOf = (values: Record<string, string>, value: string | undefined) =>
  value !== undefined && Object.values(values).includes(value);

const common = ({ id, identifier = '', parent_identifier, requests = [] }: KnownDevice) => ({
  id,
  identifier,
  parent_identifier,
  /** Shows a requested state that the device hasn't reported yet. */
  isWaiting: requests.length > 0,
});

export const extractLock = weakMapMemoize((device: KnownDevice) => ({
  ...common(device),
  type: deviceTypes.LOCK,
  name: device.name || 'Lock',
  state: getShownState(device).state || lockStates.UNLOCKED,
  battery: device.battery,
  fwVersion: device.system_metadata?.fw_version || 'unknown',
}));

export const extractSwitch = weakMapMemoize((device: KnownDevice) => {
  const subtype = getSubType(device, switchSubTypes.LIGHT);
  return {
    ...common(device),
    type: deviceTypes.SWITCH,
    subtype,
    name: device.name || string.humanizeString(subtype),
    state: getShownState(device).state || switchStates.OFF,
  };
});

function setpoint(kind: keyof typeof setpoints, degrees = 0): number {
  const { min, max, byDefault } = setpoints[kind];
  return degrees >= min && degrees <= max ? degrees : byDefault;
}

/** Baseboard heaters have neither cooling nor a fan. */
export const extractThermostat = weakMapMemoize((device: KnownDevice) => {
  const subtype = getSubType(device, THERM_DEFAULT_SUB_TYPE);
  const isHeater = subtype === thermSubTypes.BASEBOARD;
  const { current_temp, system_mode, occ_cool_sp, occ_heat_sp, fan_mode } = getShownState(device);
  return {
    ...common(device),
    type: deviceTypes.THERMOSTAT,
    subtype,
    name: device.name || (isHeater ? 'Heater' : 'Thermostat'),
    currentTemp: current_temp ? `${current_temp}°` : 'unknown',
    systemMode: system_mode || (isHeater ? baseBoardModes.ECO : thermModes.OFF),
    heatSetpoint: setpoint('heat', occ_heat_sp),
    ...(!isHeater && {
      coolSetpoint: setpoint('cool', occ_cool_sp),
      fanMode: isOneOf(fanModes, fan_mode) ? fan_mode : fanModes.AUTO,
    }),
  };
});

export type LockView = ReturnType<typeof extractLock>;
export type SwitchView = ReturnType<typeof extractSwitch>;
export type ThermostatView = ReturnType<typeof extractThermostat>;
export type DeviceView = LockView | SwitchView | ThermostatView;

/** The name on the device's tile. */
export function getDeviceName(device: KnownDevice): string {
  switch (device.type) {
    case deviceTypes.LOCK:
      return extractLock(device).name;
    case deviceTypes.SWITCH:
      return extractSwitch(device).name;
    case deviceTypes.THERMOSTAT:
      return extractThermostat(device).name;
    default:
      return device.name ?? '';
  }
}

/** Whether a device reports everything that its controls need. */
export function isDeviceInGoodState(device: KnownDevice): boolean {
  const { state, current_temp, occ_heat_sp, occ_cool_sp, system_mode } = getShownState(device);
  switch (device.type) {
    case deviceTypes.SWITCH:
      return isOneOf(switchStates, state);
    case deviceTypes.LOCK:
      return isOneOf(lockStates, state);
    case deviceTypes.THERMOSTAT: {
      const isHeater = getSubType(device, THERM_DEFAULT_SUB_TYPE) === thermSubTypes.BASEBOARD;
      const modes = isHeater ? baseBoardModes : thermModes;
      return Boolean(current_temp && occ_heat_sp && (isHeater || occ_cool_sp) && isOneOf(modes, system_mode));
    }
    default:
      return false;
  }
}
