import { Text } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';

/** The price is the same everywhere, and no service provides it. */
export const LookBackPrice = () => (
  <Text style={styles.price}>
    $49<Text style={styles.cents}>.95</Text>
  </Text>
);

const { font, text } = appStyles;
const styles = createThemedStyles({ price: text.amount, cents: { fontSize: font.size.m } });
