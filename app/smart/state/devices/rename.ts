import { api } from '@core/api';
import { messages } from '@core/utils/messages';
import { sameId } from '@core/utils/sameId';
import { authSelector } from '@/store/authorization/selectors';
import { edit } from '@/store/edits/edit';
import { type ActionOf, call, put, select, takeEvery } from '@/store/effects';
import { devicesAction } from './actions';

/** Returns whether the device has its new name. */
export function* renameDevice(
  { id, name }: Pick<ActionOf<'UPDATE_DEVICE_NAME'>, 'id' | 'name'>,
  explain = messages.failedToUpdateDeviceName,
) {
  return yield* edit(devicesAction.updateDeviceNameOptimistic(id, name), {
    thing: `name of device ${id}`,
    ask: () => call(api.updateDevice, id, name),
    *verify() {
      const devices = yield* call(api.getDevices, yield* select(authSelector.getUnitId));
      yield* put(devicesAction.fetchDevicesSuccess(devices));
      return devices.some((device) => sameId(device.id, id) && device.name === name);
    },
    explain,
  });
}

export const renameWatchers = [takeEvery<ActionOf<'UPDATE_DEVICE_NAME'>>('UPDATE_DEVICE_NAME', renameDevice)];
