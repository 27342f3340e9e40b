import { isUncertain } from '@core/api';
import type { DeviceStateData, Id } from '@core/api/types';
import { id as ids } from '@core/utils/id';
import { messages } from '@core/utils/messages';
import {
  type ActionOf,
  call,
  delay,
  put,
  race,
  type Routine,
  select,
  take,
  takeEvery,
} from '@/store/effects';
import { answer } from '@/store/message/answer';
import type { AppAction, RootState } from '@/store/state';
import { appMessages } from '@/vocabulary/appMessages';
import { baseBoardModes, lockStates, switchStates, thermSubTypes } from '@/vocabulary/devices';
import { commands, type HubCommand } from '@/vocabulary/hubCommands';
import { pushToHub } from '../hub/commands';
import { devicesAction } from './actions';
import { isShown, isUndone } from './requests';
import { devicesSelector } from './selectors';

/** How long a device may take to report after the hub has accepted a command. */
const REPORT_LIMIT_MS = 15_000;

/** The same after a command whose answer got lost. It is shorter, since somebody may be waiting at the door. */
const DOUBT_LIMIT_MS = 5000;

const isUnderWay = (state: RootState, id: Id, key: string) =>
  devicesSelector.getDeviceById(state, id)?.requests?.some((request) => request.key === key);

function* untilReported(id: Id, key: string) {
  while (yield* select(isUnderWay, id, key))
    yield* take(['DEVICE_UPDATE', 'CHANGE_STATE_SUCCESS', 'FETCH_DEVICES_SUCCESS']);
  return true;
}

/** A device that fails may report nothing, for example when a bolt jams. Then the next device list shows its state. */
function* checkResult(id: Id, key: string) {
  const { isReported } = yield* race({
    isReported: call(untilReported, id, key),
    tooLate: delay(REPORT_LIMIT_MS),
  });
  if (isReported) return;
  yield* put(devicesAction.devicesOutdated());
  yield* take('FETCH_DEVICES_SUCCESS');
  throw new Error('The device has not done it');
}

/**
 * Shows the requested state until the device reports. A failure shows a message only if that state is still shown, or
 * if the device has reported another one since.
 */
export function* changeState(
  id: Id,
  wanted: DeviceStateData,
  send: Routine<unknown>,
  explain: (error: unknown) => string,
) {
  const key = ids.generateId();
  yield* put(devicesAction.changeStateStart(id, key, wanted));
  try {
    yield* call(send);
    yield* put(devicesAction.changeStateSuccess(id, key));
    yield* call(checkResult, id, key);
  } catch (error) {
    const isInDoubt = isUncertain(error) && (yield* select(isUnderWay, id, key));
    if (isInDoubt) {
      yield* put(devicesAction.changeStateSuccess(id, key)); // a report or the next list can show that it was done
      yield* race([call(untilReported, id, key), delay(DOUBT_LIMIT_MS)]);
    }
    const device = yield* select(devicesSelector.getDeviceById, id);
    yield* put(devicesAction.changeStateError(id, key));
    if (device && isShown(device, key))
      yield* answer(isInDoubt ? appMessages.mayHaveBeenDone : explain(error));
    else if (device && isInDoubt && isUndone(device, wanted)) yield* answer(explain(error));
  }
}

type Failure = (deviceName?: string) => string;
/** What a press does, depending on the state that is shown. */
type Plan = { name: string; wanted: DeviceStateData; command: HubCommand; failure: Failure };

/** Presses run in parallel, each with its own failure. */
const control = <Press extends AppAction & { id: Id }>(
  type: Press['type'],
  plan: (state: RootState, press: Press) => Plan,
  unplanned: Failure,
) =>
  takeEvery(type, function* (action: Press) {
    try {
      yield* select(devicesSelector.getKnownHub);
      const { name, wanted, command, failure } = yield* select(plan, action);
      yield* changeState(
        action.id,
        wanted,
        () => call(pushToHub, command),
        () => failure(name),
      );
    } catch {
      yield* answer(unplanned());
    }
  });

/** From an unknown state the door gets locked. */
function planLock(state: RootState, { id }: ActionOf<'UPDATE_LOCK'>): Plan {
  const { name, identifier, state: current } = devicesSelector.getLock(state, id);
  const isLocked = current === lockStates.LOCKED;
  return {
    name,
    wanted: { state: isLocked ? lockStates.UNLOCKED : lockStates.LOCKED },
    command: isLocked ? commands.lock.unlock(identifier) : commands.lock.lock(identifier),
    failure: isLocked ? messages.failedToUnlockDoor : messages.failedToLockDoor,
  };
}

function planSwitch(state: RootState, { id }: ActionOf<'UPDATE_SWITCH'>): Plan {
  const { name, identifier, state: current } = devicesSelector.getSwitch(state, id);
  const isOn = current === switchStates.ON;
  return {
    name,
    wanted: { state: isOn ? switchStates.OFF : switchStates.ON },
    command: isOn ? commands.switch.off(identifier) : commands.switch.on(identifier),
    failure: isOn ? messages.failedToTurnOffSwitch : messages.failedToTurnOnSwitch,
  };
}

/** Heaters take the command "comfort", but report "heat". */
function planMode(state: RootState, { id, mode }: ActionOf<'UPDATE_THERM_MODE'>): Plan {
  const { name, identifier, subtype } = devicesSelector.getThermostat(state, id);
  const isComfort = subtype === thermSubTypes.BASEBOARD && mode === baseBoardModes.COMFORT;
  return {
    name,
    wanted: { system_mode: mode },
    command: commands.thermostat.mode(identifier, isComfort ? 'comfort' : mode),
    failure: messages.failedToChangeThermMode,
  };
}

function planFanMode(state: RootState, { id, mode }: ActionOf<'UPDATE_THERM_FAN_MODE'>): Plan {
  const { name, identifier } = devicesSelector.getThermostat(state, id);
  return {
    name,
    wanted: { fan_mode: mode },
    command: commands.thermostat.fanMode(identifier, mode),
    failure: messages.failedToChangeThermFanMode,
  };
}

function planSetpoints(state: RootState, { id, heat, cool }: ActionOf<'UPDATE_THERM_SETPOINTS'>): Plan {
  const { name, identifier } = devicesSelector.getThermostat(state, id);
  const wanted = {
    ...(heat !== null && { occ_heat_sp: heat }),
    ...(cool !== null && { occ_cool_sp: cool }),
  };
  return {
    name,
    wanted,
    command: commands.thermostat.setpoints(identifier, wanted),
    failure: messages.failedToChangeThermSetpoints,
  };
}

export const controlWatchers = [
  control('UPDATE_LOCK', planLock, messages.failedToLockDoor),
  control('UPDATE_SWITCH', planSwitch, messages.failedToTurnOffSwitch),
  control('UPDATE_THERM_MODE', planMode, messages.failedToChangeThermMode),
  control('UPDATE_THERM_FAN_MODE', planFanMode, messages.failedToChangeThermFanMode),
  control('UPDATE_THERM_SETPOINTS', planSetpoints, messages.failedToChangeThermSetpoints),
];
