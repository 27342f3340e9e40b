import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { appStyles, createThemedStyles } from '@/theme';

/** The bar above a page that has no header of its own. */
export function Bar({ children }: { children?: ReactNode }) {
  const { top } = useSafeAreaInsets();
  return <View style={[styles.bar, { paddingTop: top, minHeight: top + HEADER }]}>{children}</View>;
}

const { color, size, space, theme } = appStyles;
const HEADER = appStyles.getHeaderHeightWithoutStatusBar();
const styles = createThemedStyles({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: space.s,
    paddingRight: space.m,
    borderBottomWidth: size.thinLine,
    borderColor: theme.line2,
    backgroundColor: color.screenBg,
  },
});
