import { type ReactElement, useEffect } from 'react';
import { useNavigation } from '@react-navigation/native';
import { useAppSelector } from '@/store/hooks';
import type { SmartParams } from '../routes';
import { devicesSelector } from '../state/devices/selectors';

type Params = SmartParams[keyof SmartParams];

function getDeviceId(params: Params) {
  if (!params) return undefined;
  if ('lockId' in params) return params.lockId;
  return 'deviceId' in params ? params.deviceId : undefined;
}

/** Closes a device's screen when the device isn't in the home any more. */
export function DeviceScreen({ params, children }: { params: Params; children: ReactElement }) {
  const navigation = useNavigation();
  const deviceId = getDeviceId(params);
  const isGone = useAppSelector(
    (state) => deviceId !== undefined && !devicesSelector.getDeviceById(state, deviceId),
  );
  useEffect(() => {
    if (isGone) navigation.goBack();
  }, [isGone, navigation]);
  return isGone ? null : children;
}
