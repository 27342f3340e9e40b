import { StatusBar } from 'react-native';
import { useIsFocused } from '@react-navigation/native';
import { appStyles } from '@/theme';

/** Makes the status bar's text readable on this background while the screen is open. */
export function StatusBarOver({ background }: { background: string }) {
  const isDark = appStyles.readableOn(background) === 'white';
  return useIsFocused() && <StatusBar barStyle={isDark ? 'light-content' : 'dark-content'} />;
}
