import { View } from 'react-native';
import { Touchable } from '@core/views/buttons/Touchable';
import { appStyles, createThemedStyles } from '@/theme';

type Props = { count: number; selected: number; onPress: (index: number) => void };

/** The page indicator of the pictures. Each dot can be pressed. */
export const Dots = ({ count, selected, onPress }: Props) => (
  <View style={styles.row}>
    {Array.from({ length: count }, (_, index) => (
      <Touchable
        key={index}
        accessibilityLabel={`Picture ${index + 1} of ${count}`}
        aria-selected={index === selected}
        onPress={() => onPress(index)}
        style={styles.button}
      >
        <View style={[styles.dot, index === selected && styles.chosen]} />
      </Touchable>
    ))}
  </View>
);

const { dimension, space, theme, touchTarget } = appStyles;
const SIZE = 0.02 * dimension.fullWidth;
const styles = createThemedStyles({
  row: { flexDirection: 'row', justifyContent: 'center' },
  button: { minHeight: touchTarget, justifyContent: 'center', paddingHorizontal: space.s },
  dot: { width: SIZE, height: SIZE, borderRadius: SIZE, borderWidth: 1, borderColor: theme.accentDark25 },
  chosen: { backgroundColor: theme.accentDark25 },
});
