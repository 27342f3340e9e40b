import { View } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';

/** Placed in the margin, so that nothing moves when it disappears. */
export const UnfinishedMark = () => <View role="img" aria-label="Not complete" style={styles.dot} />;

const SIDE = 8;
const { space, theme } = appStyles;
const styles = createThemedStyles({
  dot: {
    position: 'absolute',
    left: -(space.m + SIDE) / 2,
    width: SIDE,
    height: SIDE,
    borderRadius: SIDE,
    backgroundColor: theme.error,
  },
});
