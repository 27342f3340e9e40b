import { setpoints as limits } from '../state/devices/views';

/** Degrees. A heater can't cool, and a line of the schedule has one of them alone. */
export type Setpoints = { heat?: number; cool?: number };

/** So much warmer it has to be before the thermostat cools than when it stops heating. */
const GAP = 3;

/**
 * Moves one of them by a degree, up to the limit ahead of it, and pushes the other along when they come too close. A value
 * outside the limits, as of an empty home, can be brought back.
 */
export function step(setpoints: Setpoints, kind: 'heat' | 'cool', by: 1 | -1): Setpoints {
  const value = (setpoints[kind] ?? limits[kind].byDefault) + by;
  if (by > 0 ? value > limits[kind].max : value < limits[kind].min) return setpoints;
  const { heat, cool } = setpoints;
  return kind === 'heat'
    ? { heat: value, cool: cool && Math.max(cool, value + GAP) }
    : { heat: heat && Math.min(heat, value - GAP), cool: value };
}
