import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { appStyles, createThemedStyles } from '@/theme';

type Props = { first: ReactNode; second?: ReactNode; button: ReactNode };

/** Two sections whose colours cut into each other's corners, with the button in the lower one. */
export function BackgroundWithSection({ first, second, button }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <View style={[styles.section, styles.upper]}>
        <View style={[styles.triangle, styles.topRight]} />
        {first}
      </View>
      <View
        style={[
          styles.section,
          styles.lower,
          !second && styles.buttonOnly,
          { paddingBottom: bottom + space.xl },
        ]}
      >
        <View style={[styles.triangle, styles.bottomLeft]} />
        {second}
        {button}
      </View>
    </ScrollView>
  );
}

const { color, dimension, space, theme } = appStyles;
const width = 0.34 * dimension.fullWidth;
const height = 0.08 * dimension.fullHeight;

// A coloured border that meets a transparent one is drawn as a triangle.
const styles = createThemedStyles({
  screen: { flex: 1, backgroundColor: color.screenBg },
  content: { flexGrow: 1 },
  section: { alignItems: 'center', justifyContent: 'center', gap: space.l, padding: space.xl },
  upper: { flexGrow: 55 },
  lower: { flexGrow: 45, backgroundColor: theme.background },
  buttonOnly: { justifyContent: 'flex-end' },
  triangle: { position: 'absolute', width: 0, height: 0, borderColor: 'transparent' },
  topRight: {
    top: 0,
    right: 0,
    borderLeftWidth: width,
    borderTopWidth: height,
    borderTopColor: theme.background,
  },
  bottomLeft: {
    bottom: 0,
    left: 0,
    borderRightWidth: 1.8 * width,
    borderBottomWidth: 1.8 * height,
    borderBottomColor: color.screenBg,
  },
});
