import { Text, View } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';
import { ExitButton } from '../../ExitButton';

/** The exit link and the note about accepted credit cards. */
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
