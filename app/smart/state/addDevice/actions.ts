import type { DeviceProfile, Id } from '@core/api/types';
import { type ActionsOf, asVerb, createFetchActions, createUpdateActions } from '@core/store/actionCreator';

/** The device that the hub has found. */
export type ConnectedDevice = { id?: Id; identifier?: string; type?: string };

export const addDeviceAction = {
  ...createFetchActions<'DEVICE_PROFILES', DeviceProfile[]>('DEVICE_PROFILES'),
  ...asVerb(createUpdateActions<'ADD_HUB', undefined, { installCode: string }>('ADD_HUB')),
  ...asVerb(createUpdateActions<'EXCLUDE_DEVICE', undefined, { deviceId: Id }>('EXCLUDE_DEVICE')),
  ...asVerb(createUpdateActions<'DELETE_DEVICE', undefined, { deviceId: Id }>('DELETE_DEVICE')),

  connectDevice: () => ({ type: 'CONNECT_DEVICE' }) as const,
  cancelConnectDevice: () => ({ type: 'CANCEL_CONNECT_DEVICE' }) as const,
  connectDeviceSuccess: (device: ConnectedDevice) => ({ type: 'CONNECT_DEVICE_SUCCESS', device }) as const,
  /** The hub found nothing. */
  connectDeviceError: () => ({ type: 'CONNECT_DEVICE_ERROR' }) as const,
  clearConnectedDevice: () => ({ type: 'CLEAR_CONNECTED_DEVICE' }) as const,
  /** Covers the app until the new device can be tested. */
  letDeviceSettle: () => ({ type: 'LET_DEVICE_SETTLE' }) as const,
  /** `selectedDeviceId`: the id of the device's profile. */
  runTest: (selectedDeviceId: Id) => ({ type: 'RUN_TEST', selectedDeviceId }) as const,
  submitName: (deviceName: string) => ({ type: 'SUBMIT_NAME', deviceName }) as const,
};

export type AddDeviceAction = ActionsOf<typeof addDeviceAction>;
