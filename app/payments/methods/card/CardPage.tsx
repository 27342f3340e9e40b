import { useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import type { PaymentMethod, PaymentOptionFlags } from '@core/api/types';
import { CheckBox } from '@/components/fields/CheckBox';
import { FormMasked, FormSelect, FormText } from '@/components/form/fields';
import { useSchemaForm } from '@/components/form/useSchemaForm';
import { useServerAction } from '@/store/hooks/server';
import { appStyles } from '@/theme';
import { NameField } from '../../parts/forms/NameField';
import { createCardForm, creditCardSchema, toPaymentCardInput } from '../../parts/forms/methodForms';
import { RegionTable } from '../../parts/forms/RegionTable';
import { FieldPair } from '../../parts/forms/FieldPair';
import { StateSelect } from '../../parts/forms/StateSelect';
import { maskSettings, maskTypes } from '../../parts/forms/masks';
import { getKnownMethods } from '../../state/known';
import { useOpened, usePaymentContext } from '../../state/usePaymentContext';
import { ScreenWithBottomButton } from '../../parts/ScreenWithBottomButton';
import type { HeaderRight } from '../../parts/ScrollViewWithAnimatedHeader';

type Props = {
  /** When both are accepted, the form asks which it is. */
  cardOptions: Pick<PaymentOptionFlags, 'cc' | 'debit'>;
  headerRight?: HeaderRight;
  onBack: () => void;
  onCreated: (method: PaymentMethod) => void;
};

/** Saves a new card. Its details are sent to the service and stored nowhere. */
export function CardPage({ cardOptions, headerRight, onBack, onCreated }: Props) {
  const { createPaymentMethod } = usePaymentContext();
  const opened = useOpened(getKnownMethods);
  const [create, isCreating] = useServerAction(createPaymentMethod, {
    onDone: (method) => method && onCreated(method),
  });
  const { control, setValue, submit } = useSchemaForm(creditCardSchema, createCardForm(cardOptions), {
    isQuietAtFirst: true,
  });
  const [isDebitCard, country] = useWatch({ control, name: ['isDebitCard', 'country'] });
  const kind = (title: string, isDebit: boolean) => (
    <CheckBox
      title={title}
      checked={isDebitCard === isDebit}
      onPress={() => setValue('isDebitCard', isDebit)}
    />
  );
  return (
    <ScreenWithBottomButton
      headerText="Create a Payment Method"
      headerRight={headerRight}
      buttonText="Save"
      isLoading={isCreating}
      onBackPress={onBack}
      onPress={() => submit((card) => create(toPaymentCardInput(card), opened))}
    >
      <View style={styles.form}>
        {cardOptions.cc && cardOptions.debit && (
          <View role="radiogroup" aria-label="Kind of card" style={styles.kinds}>
            {kind('Credit', false)}
            {kind('Debit', true)}
          </View>
        )}
        <NameField
          control={control}
          name="name"
          label="Name on Card"
          placeholder="full name"
          autoComplete="cc-name"
        />
        <FormMasked
          control={control}
          name="cardNumber"
          label="Card Number"
          placeholder="card number"
          autoComplete="cc-number"
          maskType={maskTypes.CREDIT_CARD}
        />
        <FieldPair letters={6}>
          <FormMasked
            control={control}
            name="expirationDate"
            label="Expiration Date"
            placeholder="mm/yy"
            autoComplete="cc-exp"
            maskType={maskTypes.CUSTOM}
            maskOptions={{ mask: maskSettings.expirationDate }}
          />
          <FormText
            control={control}
            name="ccv"
            label="CCV"
            placeholder="000"
            autoComplete="cc-csc"
            keyboardType="number-pad"
            maxLength={4}
          />
        </FieldPair>
        <FormText
          control={control}
          name="address"
          label="Address"
          placeholder="street address"
          autoComplete="street-address"
          autoCapitalize="words"
        />
        <RegionTable>
          {({ getCountryOptions }) => (
            <FormSelect control={control} name="country" label="Country" options={getCountryOptions()} />
          )}
        </RegionTable>
        <FormText control={control} name="city" label="City" placeholder="city name" autoCapitalize="words" />
        {country === 'US' && (
          <FieldPair letters={13}>
            <StateSelect control={control} name="state" />
            <FormText
              control={control}
              name="zipCode"
              label="Zip Code"
              placeholder="00000"
              autoComplete="postal-code"
              keyboardType="number-pad"
            />
          </FieldPair>
        )}
      </View>
    </ScreenWithBottomButton>
  );
}

const { space } = appStyles;
const styles = StyleSheet.create({
  form: { gap: space.m },
  kinds: { flexDirection: 'row', justifyContent: 'center', gap: space.xl },
});
