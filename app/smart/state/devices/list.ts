import { api, ApiError } from '@core/api';
import { messages } from '@core/utils/messages';
import { refreshToken } from '@/store/authorization/tokens';
import { carryOut } from '@/store/carryOut';
import { type ActionOf, call, put, select, take, takeEvery, takeLatest, takeLeading } from '@/store/effects';
import { retry } from '@/store/retry';
import { hasFeature } from '@/store/setup/selectors';
import { requireUnitId } from '@/store/unit/requireUnitId';
import { unitSelector } from '@/store/unit/selectors';
import { eventCodes } from '@/vocabulary/devices';
import { investigatorAction } from '../investigator/actions';
import { devicesAction } from './actions';
import { devicesSelector } from './selectors';
import { getDeviceName } from './views';

// Loading dots are shown only while no device is known; otherwise the list is fetched in the background.

/** Only the first failure shows a message. */
function* getDevices() {
  if (!(yield* select(hasFeature, 'smart'))) return;
  const read = (explain?: typeof messages.failedToGetDevices) =>
    carryOut(
      devicesAction,
      'fetchDevices',
      function* () {
        return yield* call(api.getDevices, yield* call(requireUnitId));
      },
      explain,
    );
  if (yield* read(messages.failedToGetDevices)) return;
  if (yield* select(devicesSelector.areDevicesMissing)) return; // the screen has a button to try again
  yield* retry(function* () {
    if (!(yield* read())) throw new Error('The devices are still missing');
  });
}

const FORBIDDEN = 403;

/**
 * When the server refuses access to the home, its devices are removed at once. Renewing the sign-in finds the
 * resident's new home, or signs out. Then the devices are requested again.
 */
function* leaveHome({ error }: ActionOf<'FETCH_DEVICES_ERROR'>) {
  const isRefused = error instanceof ApiError && error.statusCode === FORBIDDEN;
  if (!isRefused || (yield* select(devicesSelector.isListUnknown))) return;
  yield* put(devicesAction.leaveHome());
  yield* call(refreshToken);
  yield* put(devicesAction.fetchDevices());
}

function* warnOfCellularLink() {
  const isWanted = yield* select(unitSelector.getCellNotification);
  const hub = yield* select(devicesSelector.getHub);
  if (isWanted && hub?.last_state?.data?.cellular === true) yield* put(investigatorAction.showCellWarning());
}

function* warnOfBadDevices() {
  const devices = yield* select(devicesSelector.getNonHubDevices);
  const bad = devices.filter((device) => !devicesSelector.isDeviceInGoodState(device));
  const named = bad.map((device) => ({ id: device.id, name: getDeviceName(device) }));
  if (named.length > 0) yield* put(investigatorAction.showDeviceStateWarning(named));
}

function* onFirstRun() {
  if (!(yield* select(hasFeature, 'smart'))) return;
  yield* take(['FETCH_DEVICES_SUCCESS', 'FETCH_DEVICES_ERROR']);
  yield* warnOfCellularLink();
  yield* warnOfBadDevices();
}

function* onEvent({ event: { event_code } }: ActionOf<'DEVICE_UPDATE'>) {
  if (event_code === eventCodes.DEVICE_CREATED || event_code === eventCodes.DEVICE_DELETED)
    yield* put(devicesAction.devicesOutdated());
}

export const listWatchers = [
  takeEvery('DEVICE_UPDATE', onEvent),
  takeLeading('FETCH_DEVICES_ERROR', leaveHome),
  takeLatest('ON_FIRST_RUN', onFirstRun),
  // Only the latest request counts: an earlier answer could be older.
  takeLatest(
    ['FETCH_DEVICES', 'DEVICES_OUTDATED', 'ON_FIRST_RUN', 'ON_BACK_TO_FOREGROUND', 'ON_INTERNET_RECONNECTED'],
    getDevices,
  ),
];
