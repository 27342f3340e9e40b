/*
 * Shows a dead end with a message and one button that leaves the screen. It reads no payment data,
 * so it can be rendered when `startWizard` returns undefined and there is no wizard state to pass
 * on.
 */
import { Text, View } from 'react-native';
import { useNavigation } from '@react-navigation/native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@core/views/pictures/Icon';
import { SolidButton } from '@/components/buttons/SolidButton';
import { appStyles, createThemedStyles } from '@/theme';

/** For residents whose property allows no autopay. */
export function NoAutopay() {
  const { goBack } = useNavigation();
  // The bottom inset is added to the normal padding, so the button stays clear of the system's
  // home indicator and keeps its usual distance from it.
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.screen, { paddingBottom: space.l + bottom }]}>
      <View style={styles.content}>
        <View aria-hidden>
          <Icon name="calendar-outline" size={96} color={theme.getAccent()} />
          <View style={styles.coin}>
            <Icon name="logo-usd" size={28} color={theme.getPrimaryText()} />
          </View>
        </View>
        <Text style={styles.text}>
          Unfortunately, an AutoPay cannot be created at this time. Contact your Property Manager for more
          information about AutoPay policies.
        </Text>
      </View>
      <SolidButton small text="Return to Summary" onPress={goBack} />
    </View>
  );
}

const { color, space, text, theme } = appStyles;
/**
 * The badge's offsets and radius derive from this size: 48 puts it 12 beyond the icon's right edge
 * and 6 below its bottom, with a radius of 24 for a full circle. Its fill equals the screen's
 * background, so it looks cut out of the calendar icon.
 */
const COIN = 48;
const styles = createThemedStyles({
  screen: { flex: 1, alignItems: 'center', paddingHorizontal: space.l, backgroundColor: color.screenBg },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.l },
  coin: {
    position: 'absolute',
    right: -COIN / 4,
    bottom: -COIN / 8,
    width: COIN,
    height: COIN,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: COIN / 2,
    backgroundColor: color.screenBg,
  },
  text: { ...text.body, textAlign: 'center' },
});
