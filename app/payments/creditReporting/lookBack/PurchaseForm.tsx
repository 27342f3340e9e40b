import type { Control } from 'react-hook-form';
import { Text, View } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';
import { CardNumberInput, ExpirationInput, Input, SecretInput, StateDropDown } from '../fields';
import type { PurchaseValues } from './values';

/** The card and whose it is. */
export const PurchaseForm = ({ control }: { control: Control<PurchaseValues> }) => (
  <View style={styles.form}>
    <Input control={control} name="nameOnCard" label="Name on Card" autoComplete="cc-name" />
    <CardNumberInput control={control} name="cardNumber" label="Card Number" />
    <ExpirationInput control={control} name="expiration" label="Expiration" />
    <SecretInput control={control} name="cvv" label="CVV" autoComplete="cc-csc" maxLength={4} />
    <Input control={control} name="addressLine1" label="Billing Address" autoComplete="address-line1" />
    <Input
      control={control}
      name="addressLine2"
      label="Apartment, suite, unit, etc"
      autoComplete="address-line2"
    />
    <Input control={control} name="zip" label="Zip" autoComplete="postal-code" />
    <Input control={control} name="city" label="City" />
    <StateDropDown control={control} name="state" label="Payer Home State" />
    <Text style={styles.note}>
      *Tolva will provide your payment information to LevelCredit for processing
    </Text>
  </View>
);

const { space, text } = appStyles;
const styles = createThemedStyles({ form: { gap: space.m }, note: text.small });
