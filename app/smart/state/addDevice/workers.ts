import { api } from '@core/api';
import type { DeviceEvent } from '@core/api/types';
import { createLoggerWithTag } from '@core/services/logger';
import { navigation } from '@core/services/navigation';
import { messages } from '@core/utils/messages';
import { sameId } from '@core/utils/sameId';
import { carryOut } from '@/store/carryOut';
import {
  type ActionOf,
  call,
  delay,
  inBackground,
  put,
  race,
  select,
  take,
  takeLatest,
  takeLeading,
} from '@/store/effects';
import { underOverlay } from '@/store/loading/workers';
import { answer } from '@/store/message/answer';
import { modalAction } from '@/store/modal/actions';
import { getIsConnected } from '@/store/network/selectors';
import { waitToRetry } from '@/store/retry';
import type { RootState } from '@/store/state';
import { requireUnitId } from '@/store/unit/requireUnitId';
import { eventCodes } from '@/vocabulary/devices';
import { commands } from '@/vocabulary/hubCommands';
import { devicesAction } from '../devices/actions';
import { renameDevice } from '../devices/rename';
import { devicesSelector } from '../devices/selectors';
import { pushToHub, waitForEvent } from '../hub/commands';
import { addDeviceAction } from './actions';
import { addDeviceSelector } from './selectors';

const log = createLoggerWithTag('AddDevice');

const ATTEMPTS = 5;
/** One search of the hub takes a minute. */
const ATTEMPT_MS = 61_000;
const SETTLING_MS = 20_000;

function* fetchDeviceProfiles() {
  yield* carryOut(
    addDeviceAction,
    'fetchDeviceProfiles',
    () => call(api.getDeviceProfiles),
    messages.failedToFetchDevices,
  );
}

/** Shows the success, and closes the wizard if it is still open. */
function* completeAddDevice() {
  yield* put(devicesAction.fetchDevices());
  yield* put(modalAction.showModal({ main: 'Success!' }, { autoHide: true, delay: 1500 }));
  yield* delay(500);
  if (navigation.getCurrentScreen()?.name === 'AddDevice') yield* call(navigation.goBack);
}

function* addHubToUnit({ installCode }: ActionOf<'UPDATE_ADD_HUB'>) {
  function* add() {
    yield* call(api.addHub, yield* call(requireUnitId), installCode);
    yield* inBackground(completeAddDevice);
    return undefined;
  }
  yield* carryOut(addDeviceAction, 'addHub', add, messages.messageHubAddError, answer);
}

/**
 * Sends the command up to five times. A failure shows a message, and the next attempt waits for a minute or until the
 * phone is online again.
 */
function* askHubRepeatedly(command: typeof commands.hub.include) {
  for (let attempt = 1; attempt <= ATTEMPTS; attempt++) {
    try {
      const { identifier } = yield* select(devicesSelector.getKnownHub);
      yield* call(pushToHub, command(identifier));
      yield* delay(ATTEMPT_MS);
    } catch {
      yield* answer(messages.hubCommandError);
      yield* call(waitToRetry, ATTEMPT_MS);
    }
  }
}

/** Returns the hub's event about the device. Fails after the last attempt. */
function* searchWithHub(command: typeof commands.hub.include, isWanted: (event: DeviceEvent) => boolean) {
  const { event } = yield* race({
    event: call(waitForEvent, isWanted), // listens before the first command is sent
    gaveUp: call(askHubRepeatedly, command),
  });
  if (!event) throw new Error(`The hub found nothing in ${ATTEMPTS} attempts`);
  return event;
}

const isFound = ({ event_code, resource }: DeviceEvent) =>
  event_code === eventCodes.DEVICE_CREATED && resource?.id !== undefined;

const isListCurrent = (state: RootState) =>
  devicesSelector.getHub(state) !== undefined && getIsConnected(state) && !devicesSelector.isListOld(state);

/** A phone that sleeps during the setup misses the hub's event, but the next device list has the new device. */
function* findInNextList() {
  while (!(yield* select(isListCurrent))) yield* take('FETCH_DEVICES_SUCCESS'); // an outdated list would make older devices look new
  const known = (yield* select(devicesSelector.getNonHubDevices)).map(({ id }) => id);
  while (true) {
    yield* take('FETCH_DEVICES_SUCCESS');
    const devices = yield* select(devicesSelector.getNonHubDevices);
    const added = devices.find(({ id }) => !known.includes(id));
    if (added) return added;
  }
}

/** Ends when a device is found, after the last attempt, or when the resident leaves. */
function* connectDevice() {
  try {
    const { event, listed } = yield* race({
      event: call(searchWithHub, commands.hub.include, isFound),
      listed: call(findInNextList),
      left: take('CANCEL_CONNECT_DEVICE'),
    });
    const found = event?.resource ?? listed;
    if (!found) return;
    const { id, identifier, type } = found;
    yield* put(addDeviceAction.connectDeviceSuccess({ id, identifier, type }));
  } catch (error) {
    log("Couldn't connect device. Error:", error);
    yield* put(addDeviceAction.connectDeviceError());
    yield* answer(messages.failedToConnectDevice);
  }
}

/** A new device doesn't respond at first, so the app is covered for a while. */
function* letDeviceSettle() {
  yield* underOverlay(() => delay(SETTLING_MS));
}

/** Makes the device react visibly, so that the resident can confirm that it is the right one. */
function* runTest({ selectedDeviceId }: ActionOf<'RUN_TEST'>) {
  try {
    const { identifier } = yield* select(addDeviceSelector.getConnectedDevice);
    const test = yield* select(addDeviceSelector.getDeviceTestPayload, selectedDeviceId);
    if (!test || !identifier) throw new Error('There is nothing to test, or no test for it');
    yield* call(pushToHub, { ...test, command: { ...test.command, device_address: identifier } });
  } catch (error) {
    log('Failed to run test. Error:', error);
    yield* answer(messages.failedToRunTest);
  }
}

function* submitName({ deviceName }: ActionOf<'SUBMIT_NAME'>) {
  const { id } = yield* select(addDeviceSelector.getConnectedDevice);
  if (id === undefined) throw new Error('No device was found');
  const isNamed = yield* underOverlay(() => renameDevice({ id, name: deviceName }, messages.genericErrorMsg));
  if (isNamed) yield* inBackground(completeAddDevice);
}

function* excludeDevice({ deviceId }: ActionOf<'UPDATE_EXCLUDE_DEVICE'>) {
  const isRemoved = ({ event_code, resource_id }: DeviceEvent) =>
    event_code === eventCodes.DEVICE_DELETED && sameId(resource_id, deviceId);
  function* exclude() {
    yield* searchWithHub(commands.hub.exclude, isRemoved);
    yield* put(devicesAction.fetchDevices());
    yield* call(navigation.goBack);
    return undefined;
  }
  yield* race({
    excluded: carryOut(
      addDeviceAction,
      'excludeDevice',
      exclude,
      () => messages.failedToExcludeDevice,
      answer,
    ),
    left: take('UPDATE_EXCLUDE_DEVICE_CANCEL'),
  });
}

/** Deletes only the server's record, for devices that the hub can't reach any more. */
function* deleteDevice({ deviceId }: ActionOf<'UPDATE_DELETE_DEVICE'>) {
  try {
    yield* underOverlay(() => call(api.deleteDevice, deviceId), 'Forcing Delete');
    yield* put(devicesAction.fetchDevices());
    yield* call(navigation.goBack);
  } catch (error) {
    log("Couldn't delete device. Error:", error);
    yield* answer(messages.failedToDeleteDevice);
  }
}

export const addDeviceWatchers = [
  takeLatest('FETCH_DEVICE_PROFILES', fetchDeviceProfiles),
  takeLatest('UPDATE_ADD_HUB', addHubToUnit),
  takeLatest('CONNECT_DEVICE', connectDevice),
  takeLatest('LET_DEVICE_SETTLE', letDeviceSettle),
  takeLatest('RUN_TEST', runTest),
  takeLeading('SUBMIT_NAME', submitName),
  takeLatest('UPDATE_EXCLUDE_DEVICE', excludeDevice),
  takeLatest('UPDATE_DELETE_DEVICE', deleteDevice),
];
