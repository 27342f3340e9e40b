import { Text } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';

/** For properties that check the balance before a payment. */
export const BalanceCheckNote = () => (
  <Text style={styles.note}>
    * Tolva uses Plaid to link your bank and check your account balance prior to payment
  </Text>
);

const { space, text } = appStyles;
const styles = createThemedStyles({ note: { ...text.caption, marginTop: space.m, textAlign: 'center' } });
