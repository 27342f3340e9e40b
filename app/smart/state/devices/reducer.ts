import { combineReducers } from '@core/store/combineReducers';
import type { Id, WifiNetwork } from '@core/api/types';
import { withPersist } from '@core/store/withPersist';
import { keyValueStorage as storage } from '@core/platform/keyValueStorage';
import { clearedWithHome } from '../clearedWithHome';
import { type LockCodesState, lockCodesReducer } from '../lockCodes/reducer';
import type { DevicesAction } from './actions';
import {
  accept,
  ask,
  expectList,
  type KnownDevice,
  refuse,
  renew,
  report,
  withoutRequests,
} from './requests';

type DevicesById = Record<string, KnownDevice>;

export type DevicesState = {
  byId: DevicesById;
  /** `null` until the list was read. */
  allIds: Id[] | null;
  /** The networks that the hub found in its last scan. */
  wifi: WifiNetwork[];
  lockCodes: LockCodesState;
};

/** Keeps the identity of the other devices, so that only this one renders again. */
function change(devices: DevicesById, id: Id, edit: (device: KnownDevice) => KnownDevice): DevicesById {
  const device = devices[id];
  return device ? { ...devices, [id]: edit(device) } : devices;
}

const mapDevices = (devices: DevicesById, edit: (device: KnownDevice) => KnownDevice): DevicesById =>
  Object.fromEntries(Object.entries(devices).map(([id, device]) => [id, edit(device)]));

export function devicesById(devices: DevicesById = {}, action: DevicesAction): DevicesById {
  switch (action.type) {
    case 'FETCH_DEVICES_START':
      return mapDevices(devices, expectList);
    case 'FETCH_DEVICES_SUCCESS':
      return Object.fromEntries(
        action.payload.map((device) => [device.id, renew(devices[device.id], device)]),
      );
    case 'DEVICE_UPDATE': {
      if (!action.event.body) return devices;
      const { id, ...data } = action.event.body;
      return change(devices, id, (device) => report(device, data));
    }
    case 'CHANGE_STATE_START':
      return change(devices, action.id, (device) => ask(device, action));
    case 'CHANGE_STATE_SUCCESS':
      return change(devices, action.id, (device) => accept(device, action.key));
    case 'CHANGE_STATE_ERROR':
      return change(devices, action.id, (device) => refuse(device, action.key));
    case 'UPDATE_DEVICE_NAME_OPTIMISTIC':
      return change(devices, action.id, (device) => ({ ...device, name: action.name }));
    case 'UPDATE_SETUP_WIFI_SUCCESS':
      return change(devices, action.payload.id, (device) => report(device, action.payload.attributes));
    default:
      return devices;
  }
}

function allIds(ids: Id[] | null = null, action: DevicesAction): Id[] | null {
  switch (action.type) {
    case 'FETCH_DEVICES_SUCCESS':
      return action.payload.map(({ id }) => id);
    default:
      return ids;
  }
}

function wifi(networks: WifiNetwork[] = [], action: DevicesAction): WifiNetwork[] {
  switch (action.type) {
    case 'UPDATE_SCAN_WIFI_NETWORKS_START':
      return [];
    case 'UPDATE_SCAN_WIFI_NETWORKS_SUCCESS':
      return action.payload;
    default:
      return networks;
  }
}

export const devicesReducer = withPersist<DevicesState>({
  key: 'devices',
  storage,
  keep: ['byId', 'allIds'],
  restore: async ({ byId = {}, ...stored }) => ({ ...stored, byId: withoutRequests(byId) }),
  throttle: 1000, // reports come often, and writing must not delay a press
})(
  combineReducers({
    byId: clearedWithHome(devicesById),
    allIds: clearedWithHome(allIds),
    wifi: clearedWithHome(wifi),
    lockCodes: lockCodesReducer,
  }),
);
