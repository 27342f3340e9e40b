import { Text } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';

/** Stands under a field and says what is missing before "Book Now" can be pressed. */
export const Hint = ({ children }: { children: string }) => <Text style={styles.hint}>{children}</Text>;

const { space, text } = appStyles;
const styles = createThemedStyles({
  hint: { ...text.small, marginTop: space.xs, pointerEvents: 'none' }, // the touch area of what is above reaches over it
});
