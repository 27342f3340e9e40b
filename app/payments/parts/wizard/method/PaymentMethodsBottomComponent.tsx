import { Text, View } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';
import { ExitButton } from '../../ExitButton';

/** Below a list of new kinds: the way out, and what the star means. */
export const PaymentMethodsBottomComponent = () => (
  <View style={styles.bottom}>
    <ExitButton />
    <Text style={styles.note}>
      * Please note that Credit Cards accepted are Visa, Mastercard, American Express and Discover
    </Text>
  </View>
);

const { space, text } = appStyles;
const styles = createThemedStyles({
  bottom: { gap: space.m },
  note: { ...text.caption, textAlign: 'center' },
});
