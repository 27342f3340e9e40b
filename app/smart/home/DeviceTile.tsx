import { Text, View } from 'react-native';
import { Touchable } from '@core/views/buttons/Touchable';
import { Icon, type IconName } from '@core/views/pictures/Icon';
import { appStyles, createThemedStyles } from '@/theme';
import { DeviceIcon } from '../parts/DeviceIcon';
import {
  BASE_LAYER_WIDTH,
  CIRCLE_SIZE,
  INSET,
  PADDING_VERTICAL,
  STATUS_TEXT_PADDING,
} from '../parts/geometry';
import { Unconfirmed } from '../parts/Unconfirmed';
import type { DeviceView } from '../state/devices/views';

type Props = {
  device: DeviceView;
  /** Shown below the device's name. */
  status: string;
  onPress: () => void;
  second: { icon: IconName; label: string; onPress: () => void };
};

/** The tile itself is a button, and `second` is another one at its end. */
export const DeviceTile = ({ device, status, onPress, second }: Props) => (
  <View style={styles.row}>
    <Touchable
      accessibilityLabel={`${device.name}, ${status}`}
      aria-busy={device.isWaiting}
      testID={`device-${device.id}`}
      onPress={onPress}
      style={styles.tile}
    >
      <DeviceIcon device={device} />
      <View style={styles.texts}>
        <Text numberOfLines={appStyles.oneLine} maxFontSizeMultiplier={1.7} style={styles.name}>
          {device.name}
        </Text>
        <View style={styles.state}>
          <Text numberOfLines={appStyles.oneLine} style={styles.status}>
            {status}
          </Text>
          <Unconfirmed device={device} />
        </View>
      </View>
    </Touchable>
    <Touchable
      accessibilityLabel={`${second.label} ${device.name}`}
      highlight={appStyles.darken(appStyles.theme.getBackground())}
      onPress={second.onPress}
      style={styles.second}
    >
      <Icon name={second.icon} size={0.32 * CIRCLE_SIZE} color={appStyles.theme.getText2()} />
    </Touchable>
  </View>
);

const { color, text, theme } = appStyles;
const leftEnd = { borderTopLeftRadius: CIRCLE_SIZE / 2, borderBottomLeftRadius: CIRCLE_SIZE / 2 };

const styles = createThemedStyles({
  row: {
    width: BASE_LAYER_WIDTH,
    minHeight: CIRCLE_SIZE,
    marginLeft: INSET,
    marginVertical: PADDING_VERTICAL,
  },
  tile: {
    ...leftEnd,
    ...appStyles.shadowStyle,
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: STATUS_TEXT_PADDING,
    paddingRight: CIRCLE_SIZE + STATUS_TEXT_PADDING,
    backgroundColor: color.screenBg,
  },
  texts: { flex: 1 },
  name: text.label,
  state: { flexDirection: 'row', alignItems: 'center' },
  status: { ...text.small, flexShrink: 1 },
  second: {
    ...leftEnd,
    position: 'absolute',
    right: 0,
    top: 0,
    bottom: 0,
    width: CIRCLE_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.background,
  },
});
