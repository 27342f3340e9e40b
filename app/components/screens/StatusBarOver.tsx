import { StatusBar } from 'react-native';
import { useIsFocused } from '@react-navigation/native';
import { appStyles } from '@/theme';

/** Colours the status bar's texts so that they can be read on this colour, while the screen is open. */
export function StatusBarOver({ background }: { background: string }) {
  const isDark = appStyles.readableOn(background) === 'white';
  return useIsFocused() && <StatusBar barStyle={isDark ? 'light-content' : 'dark-content'} />;
}
