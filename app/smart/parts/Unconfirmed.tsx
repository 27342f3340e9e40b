import { ActivityIndicator } from 'react-native';
import { Deferred } from '@core/views/loading/Deferred';
import { useAppSelector } from '@/store/hooks';
import { appStyles } from '@/theme';
import { devicesSelector } from '../state/devices/selectors';
import type { DeviceView } from '../state/devices/views';

/**
 * A spinner beside a state that the device hasn't confirmed: the resident has just requested it, or it was stored on
 * the phone. It appears after a moment, and usually the confirmation arrives first.
 */
export function Unconfirmed({ device }: { device: DeviceView }) {
  const isOld = useAppSelector((state) => devicesSelector.mayDeviceBeOld(state, device.id));
  const draw = () => (
    <ActivityIndicator aria-hidden size="small" color={appStyles.theme.getText2()} style={style} />
  );
  return (device.isWaiting || isOld) && <Deferred>{draw}</Deferred>;
}

const style = { marginVertical: -4, transform: [{ scale: 0.7 }] };
