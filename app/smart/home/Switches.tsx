import { memo } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Touchable } from '@core/views/buttons/Touchable';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { appStyles, createThemedStyles } from '@/theme';
import { commonHelpers } from '@/vocabulary/commonHelpers';
import { ChangeGuard } from '../parts/ChangeGuard';
import { DeviceIcon } from '../parts/DeviceIcon';
import { CIRCLE_SIZE, INSET, PADDING_VERTICAL, STATUS_TEXT_PADDING } from '../parts/geometry';
import { Unconfirmed } from '../parts/Unconfirmed';
import { devicesAction } from '../state/devices/actions';
import { devicesSelector } from '../state/devices/selectors';
import type { SwitchView } from '../state/devices/views';

export function Switches() {
  const switches = useAppSelector(devicesSelector.getAdjustedSwitches);
  if (switches.length === 0) return null;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.content}
    >
      {switches.map((item) => (
        <Switch key={item.id} item={item} />
      ))}
    </ScrollView>
  );
}

const Switch = memo(function Switch({ item }: { item: SwitchView }) {
  const dispatch = useAppDispatch();
  const name = commonHelpers.getName(item.name);
  return (
    <View style={styles.item}>
      <Touchable
        accessibilityLabel={`${name}, ${item.state}`}
        aria-busy={item.isWaiting}
        testID={`device-${item.id}`}
        onPress={() => dispatch(devicesAction.toggleSwitch(item.id))}
      >
        <DeviceIcon device={item} />
        <View style={styles.unconfirmed}>
          <Unconfirmed device={item} />
        </View>
      </Touchable>
      <Text numberOfLines={2} style={styles.name}>
        {name}
      </Text>
      <ChangeGuard state={item.state} />
    </View>
  );
});

const { dimension, text, theme } = appStyles;
const styles = createThemedStyles({
  strip: { flexGrow: 0, backgroundColor: theme.background },
  content: { paddingLeft: INSET },
  item: {
    width: (dimension.fullWidth / 3.8) * Math.min(1.4, appStyles.fontScale),
    alignItems: 'center',
    gap: STATUS_TEXT_PADDING,
    paddingVertical: 0.2 * CIRCLE_SIZE,
    paddingHorizontal: PADDING_VERTICAL,
  },
  unconfirmed: { position: 'absolute', right: -0.1 * CIRCLE_SIZE, bottom: 0 },
  name: { ...text.small, color: theme.text1, textAlign: 'center' },
});
