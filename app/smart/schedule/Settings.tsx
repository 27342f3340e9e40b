import { ScrollView, Text, View } from 'react-native';
import { useNavigation } from '@react-navigation/native';
import { Touchable } from '@core/views/buttons/Touchable';
import { EmptyBackgroundWithMessage } from '@/components/screens/EmptyBackgroundWithMessage';
import { Header } from '@/components/screens/Header';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { unitAction } from '@/store/unit/actions';
import type { ScheduleSetting } from '@/store/unit/schedule';
import { unitSelector } from '@/store/unit/selectors';
import { appStyles, createThemedStyles } from '@/theme';
import { thermModes } from '@/vocabulary/devices';
import { ScheduleSwitch } from '../parts/ScheduleSwitch';
import type { SmartNavigation } from '../routes';

const getHeaderTexts = (isEnabled: boolean, state = '') =>
  isEnabled
    ? { primaryText: 'Schedule On', secondaryText: `currently set to ${state}` }
    : { primaryText: 'Schedule Off', secondaryText: `will be set to ${state} if turned on` };

/** The thermostat settings for home and for away. */
export function Settings() {
  const dispatch = useAppDispatch();
  const sections = useAppSelector(unitSelector.getScheduleSettings);
  const isEnabled = !!useAppSelector(unitSelector.getScheduleEnabled);
  const state = useAppSelector(unitSelector.getScheduleState);
  if (sections.length === 0)
    return <EmptyBackgroundWithMessage message="You have not created a schedule yet!" />;
  return (
    <ScrollView style={styles.screen}>
      <Header {...getHeaderTexts(isEnabled, state)}>
        <ScheduleSwitch
          label="Schedule"
          value={isEnabled}
          style={styles.switch}
          onValueChange={(enabled) => dispatch(unitAction.updateScheduleEnabled(enabled))}
        />
      </Header>
      {sections.map(({ title, data }) => (
        <View key={title}>
          <View style={styles.sectionHeader}>
            <Text role="heading" style={styles.title}>
              {title}
            </Text>
          </View>
          {data.map((item, index) => (
            <Row key={item.text} item={item} index={index} />
          ))}
        </View>
      ))}
    </ScrollView>
  );
}

function Row({ item, index }: { item: ScheduleSetting; index: number }) {
  const navigation = useNavigation<SmartNavigation>();
  const { homeAwayMode: side, systemMode, circleText, text } = item;
  const open = () => {
    if (item.kind) navigation.navigate('ChangeTemp', { side, kind: item.kind });
    else navigation.navigate('ChangeMode', { side });
  };
  const { getBackground, getText1, getPrimaryText } = appStyles.theme;
  const isOff = systemMode === thermModes.OFF;
  return (
    <Touchable
      accessibilityLabel={`${side} ${text}, ${circleText}`}
      onPress={open}
      style={[styles.row, index % 2 === 1 && { backgroundColor: appStyles.setAlpha(getBackground(), 0.4) }]}
    >
      <View style={styles.circle}>
        <Text
          allowFontScaling={false}
          style={[styles.value, { color: isOff ? getText1() : getPrimaryText() }]}
        >
          {circleText}
        </Text>
      </View>
      <Text style={styles.text}>{text}</Text>
    </Touchable>
  );
}

const { color, dimension, text, theme } = appStyles;
const PADDING_LEFT = appStyles.edge;
const SECTION_HEADER_HEIGHT = 0.095 * dimension.fullHeight;
const CIRCLE = 0.675 * SECTION_HEADER_HEIGHT;

const styles = createThemedStyles({
  screen: { flex: 1, backgroundColor: color.screenBg },
  switch: { alignSelf: 'flex-end' },
  sectionHeader: {
    minHeight: 0.6 * SECTION_HEADER_HEIGHT,
    justifyContent: 'center',
    paddingLeft: PADDING_LEFT,
    backgroundColor: theme.background,
  },
  title: text.sectionTitle,
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: PADDING_LEFT,
    minHeight: 0.9 * SECTION_HEADER_HEIGHT,
    paddingHorizontal: PADDING_LEFT,
  },
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    borderRadius: CIRCLE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
    ...appStyles.shadowStyle,
  },
  value: { ...text.label, ...text.strong },
  text: { ...text.body, flexShrink: 1 },
});
