import { StatusBar } from 'react-native';
import { useIsFocused } from '@react-navigation/native';
import { appStyles } from '@/theme';

/** Lets the phone's clock be read over a screen whose upper edge has this colour, for as long as the screen is open. */
export function StatusBarOver({ background }: { background: string }) {
  const isDark = appStyles.readableOn(background) === 'white';
  return useIsFocused() && <StatusBar barStyle={isDark ? 'light-content' : 'dark-content'} />;
}
