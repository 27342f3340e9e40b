import { combineReducers } from '@core/store/combineReducers';
import type { DeviceProfile } from '@core/api/types';
import { type Normalized, withNormalizedData } from '@core/store/wrappers';
import { clearedAtSignOut } from '@/store/clearedAtSignOut';
import type { AddDeviceAction, ConnectedDevice } from './actions';

export type AddDeviceState = {
  deviceProfiles: Normalized<DeviceProfile>;
  isSearching: boolean;
  connected: ConnectedDevice;
};

/** Until they were read. */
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

function isSearching(state = false, { type }: AddDeviceAction): boolean {
  switch (type) {
    case 'CONNECT_DEVICE':
      return true;
    case 'CONNECT_DEVICE_SUCCESS':
    case 'CONNECT_DEVICE_ERROR':
    case 'CANCEL_CONNECT_DEVICE':
      return false;
    default:
      return state;
  }
}

export const addDeviceReducer = clearedAtSignOut(combineReducers({ deviceProfiles, isSearching, connected }));
