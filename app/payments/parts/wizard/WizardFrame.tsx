import type { ReactNode } from 'react';
import { StatusBar, View } from 'react-native';
import { useIsFocused } from '@react-navigation/native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { os } from '@core/platform/os';
import { appStyles, createThemedStyles } from '@/theme';

type Props = {
  /** The progress bar. Its space is reserved, so that nothing moves when it appears. */
  bar?: ReactNode;
  children: ReactNode;
};

export function WizardFrame({ bar, children }: Props) {
  const insets = useSafeAreaInsets();
  const isFocused = useIsFocused();
  return (
    <View style={[styles.wizard, { paddingTop: insets.top }]}>
      {/* Hiding the status bar doesn't move the page: the safe area stays the same. */}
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
