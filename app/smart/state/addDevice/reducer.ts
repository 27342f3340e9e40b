import { combineReducers } from '@core/store/combineReducers';
import type { DeviceProfile } from '@core/api/types';
import { type Normalized, withNormalizedData } from '@core/store/wrappers';
import { clearedAtSignOut } from '@/store/clearedAtSignOut';
import type { AddDeviceAction, ConnectedDevice } from './actions';

/** What the hub is doing about a new device. */
type Search = 'none' | 'running' | 'failed';

export type AddDeviceState = {
  deviceProfiles: Normalized<DeviceProfile>;
  search: Search;
  connected: ConnectedDevice;
};

/** The state until the profiles have loaded. */
export const noProfiles: Normalized<DeviceProfile> = { byId: {}, allIds: [] };
const noDevice: ConnectedDevice = {};

const deviceProfiles = withNormalizedData<DeviceProfile, AddDeviceAction>('FETCH_DEVICE_PROFILES_SUCCESS')(
  (state = noProfiles) => state,
);

function connected(state = noDevice, action: AddDeviceAction): ConnectedDevice {
  switch (action.type) {
    case 'CONNECT_DEVICE_SUCCESS':
      return action.device;
    case 'CLEAR_CONNECTED_DEVICE':
      return noDevice;
    default:
      return state;
  }
}

function search(state: Search = 'none', { type }: AddDeviceAction): Search {
  switch (type) {
    case 'CONNECT_DEVICE':
      return 'running';
    case 'CONNECT_DEVICE_ERROR':
      return 'failed';
    case 'CONNECT_DEVICE_SUCCESS':
    case 'CANCEL_CONNECT_DEVICE':
      return 'none';
    default:
      return state;
  }
}

export const addDeviceReducer = clearedAtSignOut(combineReducers({ deviceProfiles, search, connected }));
