import { createSelector } from 'reselect';
import type { Id } from '@core/api/types';
import { createListSelector } from '@core/store/createListSelector';
import { getData } from '@core/store/selectorHelper';
import {
  createHasFailedSelector,
  createIsFetchingSelector,
  createIsUpdatingSelector,
} from '@core/store/status';
import { deviceTypes } from '@/vocabulary/devices';
import { createShown } from '@/store/edits/createShown';
import { getIsConnected } from '@/store/network/selectors';
import type { RootState } from '@/store/state';
import { lockCodesSelector } from '../lockCodes/selectors';
import { devicesById } from './reducer';
import { getShownState, type KnownDevice } from './requests';
import { extractLock, extractSwitch, extractThermostat, isDeviceInGoodState } from './views';

type State = Pick<RootState, 'smart' | 'edits'>;

const getDevicesById = createShown(({ smart }: State) => smart.devices.byId, devicesById);
const getIds = ({ smart }: State) => smart.devices.allIds;
const getDevices = createListSelector([getDevicesById, getIds], (byId, allIds) =>
  getData({ byId, allIds: allIds ?? [] }),
);

const createDevicesSelector = (isWanted: (device: KnownDevice) => boolean) =>
  createListSelector([getDevices], (devices) => devices.filter(isWanted));

const getSwitches = createDevicesSelector(({ type }) => type === deviceTypes.SWITCH);
const getLocksAndThermostats = createDevicesSelector(
  ({ type }) => type === deviceTypes.LOCK || type === deviceTypes.THERMOSTAT,
);
const getNonHubDevices = createDevicesSelector(({ type }) => type !== deviceTypes.HUB);

const getHub = (state: State) => getDevices(state).find(({ type }) => type === deviceTypes.HUB);
/** The name of the hub's channel. */
function getHubTopic(state: State): string | undefined {
  const identifier = getHub(state)?.identifier;
  return identifier && `device:${identifier}`;
}
/** The list has neither been loaded nor stored on the phone. */
const isListUnknown = (state: State) => getIds(state) === null;
const isFetchingDevices = createIsFetchingSelector('DEVICES');
const hasFailedToFetchDevices = createHasFailedSelector('DEVICES');
/** The list is being refreshed, or that has failed. Meanwhile the known devices are shown. */
const isListOld = (state: RootState) => isFetchingDevices(state) || hasFailedToFetchDevices(state);
const getDeviceById = (state: State, id: Id): KnownDevice | undefined => getDevicesById(state)[id];

/** For workers: throws when the device isn't there. */
function getKnownDevice(state: State, id: Id): KnownDevice {
  const device = getDeviceById(state, id);
  if (!device) throw new Error('The device is not in the list');
  return device;
}

export const devicesSelector = {
  getDeviceById,
  /** A new array each time the list has loaded, even if the ids are the same. */
  getIds,
  getNonHubDevices,
  getUniqueDeviceTypes: createListSelector([getNonHubDevices], (devices) => [
    ...new Set(devices.map(({ type }) => type)),
  ]),
  isDeviceInGoodState,

  getHub,
  /** Not true before the list was read. */
  hasNoHub: (state: State) => !isListUnknown(state) && !getHub(state),
  getHubTopic,
  /** For workers: throws when there is no hub. */
  getKnownHub(state: State) {
    const { id, identifier } = getHub(state) ?? {};
    const topic = getHubTopic(state);
    if (id === undefined || !identifier || !topic) throw new Error('The unit has no hub');
    return { id, identifier, topic };
  },

  // These return the same object until the device changes.
  getLock: (state: State, id: Id) => extractLock(getKnownDevice(state, id)),
  getSwitch: (state: State, id: Id) => extractSwitch(getKnownDevice(state, id)),
  getThermostat: (state: State, id: Id) => extractThermostat(getKnownDevice(state, id)),
  findThermostat(state: State, id: Id) {
    const device = getDeviceById(state, id);
    return device && extractThermostat(device);
  },
  getAdjustedSwitches: createListSelector([getSwitches], (devices) =>
    devices.map((device) => extractSwitch(device)),
  ),
  getAdjustedNonSwitches: createListSelector([getLocksAndThermostats], (devices) =>
    devices.map((device) =>
      device.type === deviceTypes.LOCK ? extractLock(device) : extractThermostat(device),
    ),
  ),

  getWifiInfo: createSelector([getHub], (hub) => {
    const { wifi_connected, wifi_ssid, wifi_channel_id } = hub ? getShownState(hub) : {};
    return {
      isConnected: wifi_connected ?? false,
      networkName: wifi_ssid ?? '',
      channelId: wifi_channel_id ?? -1,
    };
  }),
  getNetworks: ({ smart }: State) => smart.devices.wifi,

  isListUnknown,
  /** Known devices stay usable while the list is fetched again: somebody may stand at the door. */
  isWaitingForDevices: (state: RootState) => isListUnknown(state) && isFetchingDevices(state),
  isListOld,
  /**
   * Whether the shown state may be outdated: the phone is offline, or the list is being refreshed (or that has failed)
   * and the device hasn't reported since.
   */
  mayDeviceBeOld: (state: RootState, id: Id) =>
    !getIsConnected(state) || (isListOld(state) && !getDeviceById(state, id)?.news),
  areDevicesMissing: (state: RootState) => isListUnknown(state) && hasFailedToFetchDevices(state),
  isRunningHubInclusion: createIsUpdatingSelector('HUB_INCLUDE'),
  isRunningHubExclusion: createIsUpdatingSelector('HUB_EXCLUDE'),
  isRunningHubUpdate: createIsUpdatingSelector('HUB_UPDATE'),
  isRunningHubRestart: createIsUpdatingSelector('HUB_RESTART'),
  isScanningWifi: createIsUpdatingSelector('SCAN_WIFI_NETWORKS'),
  isSettingUpWifi: createIsUpdatingSelector('SETUP_WIFI'),

  ...lockCodesSelector,
};
