import type { ReactNode } from 'react';
import { StatusBar, View } from 'react-native';
import { useIsFocused } from '@react-navigation/native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { os } from '@core/platform/os';
import { appStyles, createThemedStyles } from '@/theme';

type Props = {
  /** How far the wizard has come. Its place is kept until it is there, so that nothing moves then. */
  bar?: ReactNode;
  children: ReactNode;
};

export function WizardFrame({ bar, children }: Props) {
  const insets = useSafeAreaInsets();
  const isFocused = useIsFocused();
  return (
    <View style={[styles.wizard, { paddingTop: insets.top }]}>
      {/* iPhones keep its room free, so that nothing moves. */}
      {os === 'ios' && isFocused && <StatusBar hidden />}
      <View style={styles.bar}>{bar}</View>
      <SafeAreaInsetsContext value={{ ...insets, top: 0 }}>{children}</SafeAreaInsetsContext>
    </View>
  );
}

const { color, size, theme } = appStyles;
const styles = createThemedStyles({
  wizard: { flex: 1, backgroundColor: color.screenBg },
  bar: { height: size.progressBarHeight, backgroundColor: theme.line2 },
});
