import { useForm } from 'react-hook-form';
import { Text, View } from 'react-native';
import type { PaymentResident } from '@core/api/types';
import { tracker } from '@core/services/tracker';
import { FormText } from '@/components/form/fields';
import { schemaResolver } from '@/components/form/schemaResolver';
import { appStyles, createThemedStyles } from '@/theme';
import { residentAddressSchema } from '../parts/forms/personForms';
import { FieldPair } from '../parts/forms/FieldPair';
import { StateSelect } from '../parts/forms/StateSelect';
import { type AddressValues, getInitialValues } from '../rules/resident';
import { ScreenWithBottomButton } from '../parts/ScreenWithBottomButton';

const resolver = schemaResolver<AddressValues>(residentAddressSchema);

type Props = {
  resident: PaymentResident;
  isSaving: boolean;
  onSave: (values: AddressValues) => void;
  onClose: () => void;
};

/** The form for the resident's address and email. */
export function AddressInfo({ resident, isSaving, onSave, onClose }: Props) {
  const { control, handleSubmit } = useForm({
    defaultValues: getInitialValues(resident),
    resolver,
    mode: 'onTouched',
  });

  const save = handleSubmit((values) => {
    tracker.logEvent('BEST_EGG_FORM_SUBMIT');
    onSave(values);
  });
  return (
    <ScreenWithBottomButton
      renderHeader={() => null}
      buttonText="Confirm & Continue"
      isLoading={isSaving}
      exitText="Go Back"
      onBackPress={onClose}
      onPressExit={onClose}
      onPress={() => void save()}
    >
      <View style={styles.form}>
        <Text style={styles.text}>
          Please confirm your details before proceeding to Best Egg. The email entered here will also update
          your notification preferences.
        </Text>
        <FormText
          control={control}
          name="address"
          label="Address"
          placeholder="Street Address"
          autoComplete="address-line1"
          autoCapitalize="words"
        />
        <FormText
          control={control}
          name="address2"
          label="Address 2 (Optional)"
          placeholder="Unit, suite, etc."
          autoComplete="address-line2"
          autoCapitalize="words"
        />
        <FormText control={control} name="city" label="City" autoCapitalize="words" />
        <FieldPair letters={13}>
          <StateSelect control={control} name="state" hasCodes />
          <FormText
            control={control}
            name="postalCode"
            label="Zip Code"
            autoComplete="postal-code"
            keyboardType="numbers-and-punctuation"
          />
        </FieldPair>
        <FormText
          control={control}
          name="email"
          label="Email"
          placeholder="Email"
          autoComplete="email"
          autoCapitalize="none"
          keyboardType="email-address"
        />
      </View>
    </ScreenWithBottomButton>
  );
}

const { space, text } = appStyles;
const styles = createThemedStyles({
  form: { gap: space.m },
  text: text.body,
});
