import { api } from '@core/api';
import type { Id } from '@core/api/types';
import { messages } from '@core/utils/messages';
import { authSelector } from '@/store/authorization/selectors';
import { carryOut } from '@/store/carryOut';
import { type ActionOf, call, put, select, takeLatest } from '@/store/effects';
import { hasFeature } from '@/store/setup/selectors';
import { unitSelector } from '@/store/unit/selectors';
import { investigatorAction } from '../investigator/actions';
import { devicesAction } from './actions';
import { devicesSelector } from './selectors';

// The list of the unit's devices. Only who knows none yet waits for it.

const getDevices = (unitId: Id | undefined) => () => call(api.getDevices, unitId);

function* fetchDevices({ unitId }: { unitId: Id | undefined }) {
  yield* carryOut(devicesAction, 'fetchDevices', getDevices(unitId), messages.failedToGetDevices);
}

function* refreshDevices({ unitId }: ActionOf<'REFRESH_DEVICES'>) {
  yield* carryOut(devicesAction, 'refreshDevices', getDevices(unitId), messages.failedToGetDevices);
}

/** Without a word when it fails: what led to it has been told already. */
function* catchUp() {
  yield* carryOut(devicesAction, 'refreshDevices', getDevices(yield* select(authSelector.getUnitId)));
}

function* fetchOwnDevices() {
  const isWanted = yield* select(hasFeature, 'smart');
  if (isWanted) yield* fetchDevices({ unitId: yield* select(authSelector.getUnitId) });
  return isWanted;
}

function* warnOfCellularLink() {
  const isWanted = yield* select(unitSelector.getCellNotification);
  const hub = yield* select(devicesSelector.getHub);
  if (isWanted && hub?.last_state?.data?.cellular === true) yield* put(investigatorAction.showCellWarning());
}

function* warnOfBadDevices() {
  const devices = yield* select(devicesSelector.getNonHubDevices);
  const bad = devices.filter((device) => !devicesSelector.isDeviceInGoodState(device));
  const named = bad.map(({ id, name = '' }) => ({ id, name }));
  if (named.length > 0) yield* put(investigatorAction.showDeviceStateWarning(named));
}

function* onFirstRun() {
  if (!(yield* fetchOwnDevices())) return;
  yield* warnOfCellularLink();
  yield* warnOfBadDevices();
}

export const listWatchers = [
  takeLatest('ON_FIRST_RUN', onFirstRun),
  takeLatest(['ON_BACK_TO_FOREGROUND', 'ON_INTERNET_RECONNECTED'], fetchOwnDevices),
  takeLatest<ActionOf<'FETCH_DEVICES'>>('FETCH_DEVICES', fetchDevices),
  takeLatest('REFRESH_DEVICES', refreshDevices),
  takeLatest('DEVICES_OUTDATED', catchUp),
];
