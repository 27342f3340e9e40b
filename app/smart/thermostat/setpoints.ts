import { messageAction } from '@/store/message/actions';
import { appMessages } from '@/vocabulary/appMessages';
import { baseBoardModes, thermModes } from '@/vocabulary/devices';
import { setpoints as limits } from '../state/devices/views';

/** Shown in modes in which the temperature can't be set. */
export const refusals: Partial<Record<string, string>> = {
  [thermModes.OFF]: appMessages.cannotChangeSetpointsWhenOff,
  [baseBoardModes.ECO]: appMessages.cannotChangeSetpointsWhenEco,
};

/** Returns a message that explains why the temperature can't be set in this mode, if it can't. */
export function refuse(systemMode: string) {
  const refusal = refusals[systemMode];
  return refusal && messageAction.showMessage(refusal, { type: 'warning', duration: 6000, isAnswer: true });
}

/** Degrees. Heaters have no `cool`. */
export type Setpoints = { heat?: number; cool?: number };

/** The least difference between the two setpoints. */
const GAP = 3;

/**
 * Changes one setpoint by a degree, and the other one when they get too close. Only the limit in the direction of the
 * change counts, so that a value outside the limits can be brought back.
 */
export function step(setpoints: Setpoints, kind: 'heat' | 'cool', by: 1 | -1): Setpoints {
  const value = (setpoints[kind] ?? limits[kind].byDefault) + by;
  if (by > 0 ? value > limits[kind].max : value < limits[kind].min) return setpoints;
  const { heat, cool } = setpoints;
  return kind === 'heat'
    ? { heat: value, cool: cool && Math.max(cool, value + GAP) }
    : { heat: heat && Math.min(heat, value - GAP), cool: value };
}

/** Leaves out a setpoint that stayed as it was. */
export function getChanges(before: Setpoints, now: Setpoints): Setpoints {
  const isNew = (kind: keyof Setpoints) => now[kind] !== undefined && now[kind] !== before[kind];
  return { ...(isNew('heat') && { heat: now.heat }), ...(isNew('cool') && { cool: now.cool }) };
}
