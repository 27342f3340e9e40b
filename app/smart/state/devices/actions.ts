import type { Device, DeviceEvent, DeviceStateData, Id, WifiNetwork } from '@core/api/types';
import {
  type ActionsOf,
  asVerb,
  createFetchActions,
  createOptimisticUpdateActions,
  createRefreshActions,
  createUpdateActions,
} from '@core/store/actionCreator';
import { lockCodesAction } from '../lockCodes/actions';

type OfDevice = { id: Id };
/** What a device reports from now on: the fields are laid over its last state. */
export type DeviceChange = OfDevice & { attributes: DeviceStateData };
type Setpoints = OfDevice & { heat: number | null; cool: number | null };
type Renamed = OfDevice & { name: string };
type WifiSetup = { networkName: string; channel: string; securityType: string; password: string };
/** `loading` is on unless it says otherwise. */
type HubCommand = { loading?: boolean };

const fetching = createFetchActions<'DEVICES', Device[], { unitId: Id }>('DEVICES');
const refreshing = createRefreshActions<'DEVICES', Device[], { unitId: Id }>('DEVICES');
const settingUpWifi = asVerb(createUpdateActions<'SETUP_WIFI', DeviceChange, WifiSetup>('SETUP_WIFI'));

export const devicesAction = {
  ...fetching,
  ...refreshing,
  fetchDevices: (unitId: Id) => fetching.fetchDevices({ unitId }),
  refreshDevices: (unitId: Id) => refreshing.refreshDevices({ unitId }),

  /** Whatever the hub's channel brings. */
  deviceUpdate: (event: DeviceEvent) => ({ type: 'DEVICE_UPDATE', event }) as const,

  // Controls: the request says what the resident wants, the other two what the device shows meanwhile.
  ...createOptimisticUpdateActions<'LOCK', OfDevice, DeviceChange>('LOCK'),
  toggleLock: (id: Id) => ({ type: 'UPDATE_LOCK', id }) as const,
  ...createOptimisticUpdateActions<'SWITCH', OfDevice, DeviceChange>('SWITCH'),
  toggleSwitch: (id: Id) => ({ type: 'UPDATE_SWITCH', id }) as const,
  ...createOptimisticUpdateActions<'THERM_MODE', OfDevice & { mode: string }, DeviceChange>('THERM_MODE'),
  ...createOptimisticUpdateActions<'THERM_FAN_MODE', OfDevice & { mode: string }, DeviceChange>(
    'THERM_FAN_MODE',
  ),
  /** A setpoint that is null stays. */
  ...createOptimisticUpdateActions<'THERM_SETPOINTS', Setpoints, DeviceChange>('THERM_SETPOINTS'),
  ...createOptimisticUpdateActions<'DEVICE_NAME', Renamed & { previousName: string }, Renamed>('DEVICE_NAME'),

  ...asVerb(createUpdateActions<'HUB_INCLUDE', undefined, HubCommand>('HUB_INCLUDE')),
  ...asVerb(createUpdateActions<'HUB_EXCLUDE', undefined, HubCommand>('HUB_EXCLUDE')),
  ...asVerb(createUpdateActions<'HUB_UPDATE', undefined, HubCommand>('HUB_UPDATE')),
  ...asVerb(createUpdateActions<'HUB_RESTART', undefined, HubCommand>('HUB_RESTART')),
  hubDisassociate: (unitId: Id) => ({ type: 'HUB_DISASSOCIATE', unitId }) as const,

  ...asVerb(createUpdateActions<'SCAN_WIFI_NETWORKS', WifiNetwork[]>('SCAN_WIFI_NETWORKS')),
  ...settingUpWifi,
  setupWifiSuccess: ({ id, ssid, channelId }: OfDevice & { ssid: string; channelId: string }) =>
    settingUpWifi.setupWifiSuccess({
      id,
      attributes: { wifi_connected: true, wifi_ssid: ssid, wifi_channel_id: channelId },
    }),
  forgetWifi: (ssid: string) => ({ type: 'FORGET_WIFI', ssid }) as const,
  forgetWifiOptimistic: (id: Id) =>
    ({ type: 'FORGET_WIFI_OPTIMISTIC', id, attributes: { wifi_connected: false, wifi_ssid: '' } }) as const,
  forgetWifiRevert: (id: Id, ssid: string) =>
    ({ type: 'FORGET_WIFI_REVERT', id, attributes: { wifi_connected: true, wifi_ssid: ssid } }) as const,

  ...lockCodesAction,
};

export type DevicesAction = ActionsOf<typeof devicesAction>;
