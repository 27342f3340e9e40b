import { Text, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { unitAction } from '@/store/unit/actions';
import { unitSelector } from '@/store/unit/selectors';
import { appStyles, createThemedStyles } from '@/theme';
import { ScheduleSwitch } from '../parts/ScheduleSwitch';

/** Shows whether the schedule is set to home or away, and switches between them. */
export function ScheduleToggle() {
  const dispatch = useAppDispatch();
  const isEnabled = useAppSelector(unitSelector.getScheduleEnabled);
  const isHome = useAppSelector(unitSelector.getScheduleState) === 'home';
  if (!isEnabled) return null;
  const text = `Schedule is on & set to ${isHome ? 'home' : 'away'}`;
  const { isDefault, getAccentLight50, getBackground, getPrimaryLight15 } = appStyles.theme;
  const home = isDefault() ? getAccentLight50() : getPrimaryLight15();
  return (
    <View style={[styles.bar, { backgroundColor: isHome ? home : getBackground() }]}>
      <Text style={isHome ? styles.home : styles.away}>{text}</Text>
      <ScheduleSwitch
        label="Set schedule to home"
        value={isHome}
        onValueChange={(value) => dispatch(unitAction.updateScheduleState(value))}
      />
    </View>
  );
}

const { dimension, space, text, theme } = appStyles;
const styles = createThemedStyles({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    minHeight: Math.max(appStyles.touchTarget, 0.065 * dimension.fullHeight),
    paddingHorizontal: space.m,
  },
  home: { ...text.label, color: theme.text1 },
  away: { ...text.label, color: theme.text2 },
});
