import type { Control } from 'react-hook-form';
import { Text, View } from 'react-native';
import { FormMasked, FormText } from '@/components/form/fields';
import { appStyles, createThemedStyles } from '@/theme';
import { NameField } from '../../parts/forms/NameField';
import { StateSelect } from '../../parts/forms/StateSelect';
import { maskSettings, maskTypes } from '../../parts/forms/masks';
import type { PurchaseValues } from './values';

/** The card and its billing address. */
export function PurchaseForm({ control }: { control: Control<PurchaseValues> }) {
  const field = { control, look: 'outlined', autoCapitalize: 'words' } as const;
  return (
    <View style={styles.form}>
      <NameField {...field} name="nameOnCard" label="Name on Card" autoComplete="cc-name" />
      <FormMasked
        {...field}
        name="cardNumber"
        label="Card Number"
        maskType={maskTypes.CREDIT_CARD}
        autoComplete="cc-number"
      />
      <FormMasked
        {...field}
        name="expiration"
        label="Expiration"
        maskType={maskTypes.CUSTOM}
        maskOptions={{ mask: maskSettings.expirationDate }}
        placeholder="MM/YY"
        autoComplete="cc-exp"
      />
      <FormText
        {...field}
        name="cvv"
        label="CVV"
        secureTextEntry
        keyboardType="number-pad"
        autoComplete="cc-csc"
        maxLength={4}
      />
      <FormText {...field} name="addressLine1" label="Billing Address" autoComplete="address-line1" />
      <FormText
        {...field}
        name="addressLine2"
        label="Apartment, suite, unit, etc"
        autoComplete="address-line2"
      />
      <FormText
        {...field}
        name="zip"
        label="Zip"
        autoComplete="postal-code"
        keyboardType="numbers-and-punctuation"
      />
      <FormText {...field} name="city" label="City" />
      <StateSelect control={control} name="state" label="Payer Home State" look="outlined" hasCodes />
      <Text style={styles.note}>
        *Tolva will provide your payment information to LevelCredit for processing
      </Text>
    </View>
  );
}

const { space, text } = appStyles;
const styles = createThemedStyles({ form: { gap: space.m }, note: text.small });
