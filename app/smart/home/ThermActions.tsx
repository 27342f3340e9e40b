import { Text } from 'react-native';
import { useNavigation } from '@react-navigation/native';
import type { Id } from '@core/api/types';
import { string } from '@core/utils/string';
import { Touchable } from '@core/views/buttons/Touchable';
import { Icon, type IconName } from '@core/views/pictures/Icon';
import { Line } from '@/components/cards/Line';
import { BottomSheet } from '@/components/overlays/BottomSheet';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { appStyles, createThemedStyles } from '@/theme';
import { baseBoardModes, fanModes, thermModes } from '@/vocabulary/devices';
import { ChangeGuard } from '../parts/ChangeGuard';
import type { SmartNavigation } from '../routes';
import { devicesAction } from '../state/devices/actions';
import { devicesSelector } from '../state/devices/selectors';
import type { ThermostatView } from '../state/devices/views';

type Props = { deviceId: Id | undefined; isVisible: boolean; hide: () => void };

export function ThermActions({ deviceId, isVisible, hide }: Props) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation<SmartNavigation>();
  const device = useAppSelector((state) =>
    deviceId === undefined ? undefined : devicesSelector.findThermostat(state, deviceId),
  );
  const thenHide = (act: () => void) => () => {
    hide();
    act();
  };
  return (
    <BottomSheet
      isVisible={isVisible && !!device}
      onBackdropPress={hide}
      contentContainerStyle={styles.sheet}
    >
      <Text role="heading" style={styles.title}>
        Adjust Thermostat
      </Text>
      {device && (
        <Content
          {...device}
          toggleFan={thenHide(() => {
            const mode = device.fanMode === fanModes.AUTO ? fanModes.ON : fanModes.AUTO;
            dispatch(devicesAction.updateThermFanMode(device.id, mode));
          })}
          changeMode={thenHide(() => navigation.navigate('ChangeMode', { deviceId: device.id }))}
          changeTemp={thenHide(() => navigation.navigate('ChangeTemp', { deviceId: device.id }))}
        />
      )}
    </BottomSheet>
  );
}

type ContentProps = Pick<ThermostatView, 'fanMode' | 'systemMode' | 'heatSetpoint' | 'coolSetpoint'> & {
  toggleFan: () => void;
  changeMode: () => void;
  changeTemp: () => void;
};

function Content(props: ContentProps) {
  const { fanMode, systemMode, heatSetpoint, coolSetpoint, toggleFan, changeMode, changeTemp } = props;
  const { isDefault, getAccentDark25, getCool, getHeatDark25, getText2, getPrimaryText } = appStyles.theme;
  const heatColor = isDefault() ? getAccentDark25() : getHeatDark25(); // both have enough contrast on white
  const modeColors: Partial<Record<string, string>> = {
    [thermModes.COOL]: getCool(),
    [thermModes.HEAT]: heatColor,
    [thermModes.AUTO]: getPrimaryText(),
  };
  const modeColor = modeColors[systemMode] ?? getText2();
  const heat = { text: `${heatSetpoint}°`, color: heatColor };
  const cool = { text: `${coolSetpoint}°`, color: getCool() };
  const setpoints = { [thermModes.COOL]: [cool], [thermModes.HEAT]: [heat] }[systemMode] ?? [heat, cool];
  return (
    <>
      {!!fanMode && (
        <Row
          title="fan mode"
          values={[
            {
              text: string.humanizeString(fanMode),
              color: fanMode === fanModes.ON ? getPrimaryText() : getText2(),
            },
          ]}
          icon="aperture"
          onPress={toggleFan}
        />
      )}
      <Row
        title="system mode"
        values={[{ text: string.humanizeString(systemMode), color: modeColor }]}
        icon="options"
        onPress={changeMode}
      />
      {systemMode !== thermModes.OFF && systemMode !== baseBoardModes.ECO && (
        <Row title="Setpoint" values={setpoints} icon="thermometer" onPress={changeTemp} />
      )}
      <ChangeGuard state={`${systemMode} ${fanMode}`} />
    </>
  );
}

type Value = { text: string; color: string };
type RowProps = { title: string; values: Value[]; icon: IconName; onPress: () => void };

const Row = ({ title, values, icon, onPress }: RowProps) => (
  <>
    <Line />
    <Touchable
      accessibilityLabel={`${string.humanizeString(title)}, ${values.map(({ text }) => text).join(' ')}`}
      highlight={appStyles.color.touchableBg}
      onPress={onPress}
      style={styles.row}
    >
      <Text style={styles.label}>{string.humanizeString(title)}</Text>
      {values.map(({ text, color }, index) => (
        <Text key={index} maxFontSizeMultiplier={1.6} style={[styles.value, { color }]}>
          {text}
        </Text>
      ))}
      <Icon
        name={icon}
        size={24}
        color={values.length > 1 ? appStyles.theme.getPrimaryText() : values[0]?.color}
      />
    </Touchable>
  </>
);

const { dimension, space, text } = appStyles;
const styles = createThemedStyles({
  sheet: { paddingHorizontal: 0, paddingVertical: 0.05 * dimension.fullHeight },
  title: { ...text.sectionTitle, textAlign: 'center', marginBottom: space.l },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 64,
    paddingHorizontal: 0.1 * dimension.fullWidth,
  },
  label: { ...text.rowTitle, flex: 1 },
  value: { ...text.rowTitle, ...text.strong },
});
