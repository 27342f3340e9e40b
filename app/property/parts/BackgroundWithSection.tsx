import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { cornerTriangles } from '@/components/screens/cornerTriangles';
import { appStyles, createThemedStyles } from '@/theme';

type Props = { first: ReactNode; second?: ReactNode; button: ReactNode };

/** Two sections whose colours cut into each other's corners, with the button in the lower one. */
export function BackgroundWithSection({ first, second, button }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <View style={[styles.section, styles.upper]}>
        <View style={styles.topRight} />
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
        <View style={styles.bottomLeft} />
        {second}
        {button}
      </View>
    </ScrollView>
  );
}

const { color, space, theme } = appStyles;
const styles = createThemedStyles({
  screen: { flex: 1, backgroundColor: color.screenBg },
  content: { flexGrow: 1 },
  section: { alignItems: 'center', justifyContent: 'center', gap: space.l, padding: space.xl },
  upper: { flexGrow: 55 },
  lower: { flexGrow: 45, backgroundColor: theme.background },
  buttonOnly: { justifyContent: 'flex-end' },
  topRight: cornerTriangles.topRight,
  bottomLeft: { ...cornerTriangles.bottomLeft, borderBottomColor: color.screenBg },
});
