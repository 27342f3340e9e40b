import { View } from 'react-native';
import type { IconName } from '@core/views/pictures/Icon';
import { appStyles, createThemedStyles } from '@/theme';
import { deviceTypes, lockStates, switchStates, switchSubTypes, thermModes } from '@/vocabulary/devices';
import type { DeviceView } from '../state/devices/views';
import { FadingIcon } from './FadingIcon';
import { CIRCLE_SIZE, CIRCLE_SIZE_INNER } from './geometry';

type DeviceSymbol = { name: IconName; isActive: boolean };

const lockSymbols: Partial<Record<string, DeviceSymbol>> = {
  [lockStates.LOCKED]: { name: 'lock-closed', isActive: true },
  [lockStates.UNLOCKED]: { name: 'lock-open', isActive: false },
};
const switchIcons: Partial<Record<string, IconName>> = {
  [switchSubTypes.PLUG]: 'power',
  [switchSubTypes.OUTLET]: 'flash',
};

/** A lock in an unknown state has no icon, since either one could be wrong. */
function getSymbol(device: DeviceView): DeviceSymbol | undefined {
  switch (device.type) {
    case deviceTypes.LOCK:
      return lockSymbols[device.state];
    case deviceTypes.SWITCH:
      return { name: switchIcons[device.subtype] ?? 'bulb', isActive: device.state === switchStates.ON };
    case deviceTypes.THERMOSTAT:
      return { name: 'thermometer', isActive: device.systemMode !== thermModes.OFF };
  }
}

/** The icon has the accent colour while the device is locked, switched on or running. */
export function DeviceIcon({ device }: { device: DeviceView }) {
  const { isDefault, getAccent, getPrimary, getText1 } = appStyles.theme;
  const symbol = getSymbol(device);
  const active = isDefault() ? getAccent() : getPrimary();
  return (
    <View style={styles.circle}>
      <View style={styles.disc}>
        {symbol && (
          <FadingIcon
            name={symbol.name}
            size={0.42 * CIRCLE_SIZE}
            color={symbol.isActive ? active : getText1()}
          />
        )}
      </View>
    </View>
  );
}

const round = (size: number) =>
  ({
    width: size,
    height: size,
    borderRadius: size / 2,
    alignItems: 'center',
    justifyContent: 'center',
  }) as const;

const styles = createThemedStyles({
  circle: { ...round(CIRCLE_SIZE), ...appStyles.shadowStyle, backgroundColor: appStyles.color.screenBg },
  disc: { ...round(CIRCLE_SIZE_INNER), backgroundColor: 'white' },
});
