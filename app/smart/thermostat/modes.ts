import { baseBoardModes, thermModes, thermSubTypes } from '@/vocabulary/devices';

export type Mode = { mode: string; name: string; text?: string };

const heating = 'If the temp goes below the heat setpoint, the heater will turn on and begin heating.';

const thermostatModes: readonly Mode[] = [
  {
    mode: thermModes.AUTO,
    name: 'Auto',
    text: 'If the temp goes above the cool setpoint, the AC will turn on and begin cooling. Should the temp go below the heat setpoint, the heater will turn on and begin heating.',
  },
  {
    mode: thermModes.COOL,
    name: 'Cool',
    text: 'If the temp goes above the cool setpoint, the AC will turn on and begin cooling.',
  },
  { mode: thermModes.HEAT, name: 'Heat', text: heating },
  {
    mode: thermModes.OFF,
    name: 'Off',
    text: 'This system mode turns off your thermostats ability to control your room temprature.',
  },
];

const heaterModes: readonly Mode[] = [
  { mode: baseBoardModes.COMFORT, name: 'Comfort', text: heating },
  {
    mode: baseBoardModes.ECO,
    name: 'Eco',
    text: 'In eco mode, your baseboard heating system saves energy by running less frequently.',
  },
];

export const getModes = (subtype: string | undefined) =>
  subtype === thermSubTypes.BASEBOARD ? heaterModes : thermostatModes;
