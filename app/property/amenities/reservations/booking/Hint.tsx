import { Text } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';

/** Shown below a field: says what is missing before "Book Now" can be pressed. */
export const Hint = ({ children }: { children: string }) => <Text style={styles.hint}>{children}</Text>;

const { space, text } = appStyles;
const styles = createThemedStyles({
  hint: { ...text.small, marginTop: space.xs, pointerEvents: 'none' }, // lets touches through to the field above
});
