import { combineReducers } from '@core/store/combineReducers';
import type { Device, DeviceStateData, Id, WifiNetwork } from '@core/api/types';
import { withPersist } from '@core/store/withPersist';
import { type Normalized, withNormalizedData, withReset } from '@core/store/wrappers';
import { devicesPersistConfig } from '@/store/persistence';
import { type LockCodesState, lockCodesReducer } from '../lockCodes/reducer';
import type { DevicesAction } from './actions';

type DevicesById = Record<string, Device>;

export type DevicesState = Normalized<Device> & {
  /** What the hub saw when it last looked for networks. */
  wifi: WifiNetwork[];
  lockCodes: LockCodesState;
};

/** The other devices stay the same records, so that only this one is drawn again. */
function changeDevice(
  devices: DevicesById,
  id: Id,
  change: (device: Device) => Partial<Device>,
): DevicesById {
  const device = devices[id];
  return device ? { ...devices, [id]: { ...device, ...change(device) } } : devices;
}

const report = (devices: DevicesById, id: Id, data: DeviceStateData) =>
  changeDevice(devices, id, ({ last_state }) => ({
    last_state: { ...last_state, data: { ...last_state?.data, ...data } },
  }));

function byId(devices: DevicesById = {}, action: DevicesAction): DevicesById {
  switch (action.type) {
    case 'DEVICE_UPDATE': {
      if (!action.event.body) return devices;
      const { id, ...data } = action.event.body;
      return report(devices, id, data);
    }
    case 'UPDATE_LOCK_OPTIMISTIC':
    case 'UPDATE_LOCK_REVERT':
    case 'UPDATE_SWITCH_OPTIMISTIC':
    case 'UPDATE_SWITCH_REVERT':
    case 'UPDATE_THERM_MODE_OPTIMISTIC':
    case 'UPDATE_THERM_MODE_REVERT':
    case 'UPDATE_THERM_FAN_MODE_OPTIMISTIC':
    case 'UPDATE_THERM_FAN_MODE_REVERT':
    case 'UPDATE_THERM_SETPOINTS_OPTIMISTIC':
    case 'UPDATE_THERM_SETPOINTS_REVERT':
    case 'FORGET_WIFI_OPTIMISTIC':
    case 'FORGET_WIFI_REVERT':
      return report(devices, action.id, action.attributes);
    case 'UPDATE_SETUP_WIFI_SUCCESS':
      return report(devices, action.payload.id, action.payload.attributes);
    case 'UPDATE_DEVICE_NAME_OPTIMISTIC':
    case 'UPDATE_DEVICE_NAME_REVERT':
      return changeDevice(devices, action.id, () => ({ name: action.name }));
    default:
      return devices;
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

const ofResident = withReset('DEAUTH');

const replacedByList = withNormalizedData<Device, DevicesAction>([
  'FETCH_DEVICES_SUCCESS',
  'REFRESH_DEVICES_SUCCESS',
]);

export const devicesReducer = withPersist<DevicesState>(devicesPersistConfig)(
  replacedByList(
    combineReducers({
      byId: ofResident(byId),
      allIds: ofResident((ids: Id[] = []) => ids),
      wifi: ofResident(wifi),
      lockCodes: lockCodesReducer,
    }),
  ),
);
