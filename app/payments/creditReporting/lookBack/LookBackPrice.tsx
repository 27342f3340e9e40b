import { Text } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';

/** The look-back has one price everywhere; no service names it. */
export const LookBackPrice = () => (
  <Text style={styles.price}>
    $49<Text style={styles.cents}>.95</Text>
  </Text>
);

const { font, text } = appStyles;
const styles = createThemedStyles({ price: text.amount, cents: { fontSize: font.size.m } });
