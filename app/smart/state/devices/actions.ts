import type { Device, DeviceEvent, DeviceStateData, Id, WifiNetwork } from '@core/api/types';
import { type ActionsOf, asVerb, createFetchActions, createUpdateActions } from '@core/store/actionCreator';
import { lockCodesAction } from '../lockCodes/actions';

type Report = { id: Id; attributes: DeviceStateData };
type WifiSetup = { networkName: string; channel: string; securityType: string; password: string };

const settingUpWifi = asVerb(createUpdateActions<'SETUP_WIFI', Report, WifiSetup>('SETUP_WIFI'));

export const devicesAction = {
  ...createFetchActions<'DEVICES', Device[]>('DEVICES'),

  /** Any event from the hub's channel. */
  deviceUpdate: (event: DeviceEvent) => ({ type: 'DEVICE_UPDATE', event }) as const,

  /** Events may have been missed: fetches the list again in the background. */
  devicesOutdated: () => ({ type: 'DEVICES_OUTDATED' }) as const,

  /** The server has said that the home isn't the resident's any more. */
  leaveHome: () => ({ type: 'LEAVE_HOME' }) as const,

  updateDeviceName: (id: Id, name: string) => ({ type: 'UPDATE_DEVICE_NAME', id, name }) as const,
  updateDeviceNameOptimistic: (id: Id, name: string) =>
    ({ type: 'UPDATE_DEVICE_NAME_OPTIMISTIC', id, name }) as const,

  // Commands of the resident.
  toggleLock: (id: Id) => ({ type: 'UPDATE_LOCK', id }) as const,
  toggleSwitch: (id: Id) => ({ type: 'UPDATE_SWITCH', id }) as const,
  updateThermMode: (id: Id, mode: string) => ({ type: 'UPDATE_THERM_MODE', id, mode }) as const,
  updateThermFanMode: (id: Id, mode: string) => ({ type: 'UPDATE_THERM_FAN_MODE', id, mode }) as const,
  /** `null` leaves a setpoint as it is. */
  updateThermSetpoints: (setpoints: { id: Id; heat: number | null; cool: number | null }) =>
    ({ type: 'UPDATE_THERM_SETPOINTS', ...setpoints }) as const,

  // What the device shows until it has reported: see `./requests`.
  changeStateStart: (id: Id, key: string, wanted: DeviceStateData) =>
    ({ type: 'CHANGE_STATE_START', id, key, wanted }) as const,
  changeStateSuccess: (id: Id, key: string) => ({ type: 'CHANGE_STATE_SUCCESS', id, key }) as const,
  changeStateError: (id: Id, key: string) => ({ type: 'CHANGE_STATE_ERROR', id, key }) as const,

  ...asVerb(createUpdateActions<'HUB_INCLUDE', undefined>('HUB_INCLUDE')),
  ...asVerb(createUpdateActions<'HUB_EXCLUDE', undefined>('HUB_EXCLUDE')),
  ...asVerb(createUpdateActions<'HUB_UPDATE', undefined>('HUB_UPDATE')),
  ...asVerb(createUpdateActions<'HUB_RESTART', undefined>('HUB_RESTART')),
  hubDisassociate: () => ({ type: 'HUB_DISASSOCIATE' }) as const,

  ...asVerb(createUpdateActions<'SCAN_WIFI_NETWORKS', WifiNetwork[]>('SCAN_WIFI_NETWORKS')),
  ...settingUpWifi,
  setupWifiSuccess: ({ id, ssid, channelId }: { id: Id; ssid: string; channelId: string }) =>
    settingUpWifi.setupWifiSuccess({
      id,
      attributes: { wifi_connected: true, wifi_ssid: ssid, wifi_channel_id: channelId },
    }),
  forgetWifi: (ssid: string) => ({ type: 'FORGET_WIFI', ssid }) as const,

  ...lockCodesAction,
};

export type DevicesAction = ActionsOf<typeof devicesAction>;
