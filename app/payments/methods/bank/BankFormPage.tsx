import { useWatch } from 'react-hook-form';
import { View } from 'react-native';
import type { PaymentOptionFlags } from '@core/api/types';
import { FormText } from '@/components/form/fields';
import type { SchemaForm } from '@/components/form/useSchemaForm';
import { appStyles } from '@/theme';
import type { BankFormValues } from '../../parts/forms/methodForms';
import { ScreenWithBottomButton } from '../../parts/ScreenWithBottomButton';
import type { HeaderRight } from '../../parts/ScrollViewWithAnimatedHeader';
import { AccountOwner, getIsFilled } from './AccountOwner';
import { BalanceCheckNote } from './BalanceCheckNote';
import { CheckScanAd } from './check/CheckScanAd';

type Props = {
  form: SchemaForm<BankFormValues>;
  paymentOptions: PaymentOptionFlags;
  headerRight?: HeaderRight;
  isCreating: boolean;
  /** Shows the button for scanning a check. */
  onTakePhoto?: () => void;
  onSave: (account: BankFormValues) => void;
  onBack: () => void;
};

/** The form for typing in an account. */
export function BankFormPage(props: Props) {
  const { form, paymentOptions, headerRight, isCreating, onTakePhoto, onSave, onBack } = props;
  const { control, submit } = form;
  const isFilled = getIsFilled(useWatch({ control }));
  return (
    <ScreenWithBottomButton
      headerText="Bank Account"
      headerRight={headerRight}
      isDisabled={!isFilled}
      isLoading={isCreating}
      onBackPress={onBack}
      onPress={() => submit(onSave)}
    >
      <View style={styles.form}>
        {onTakePhoto && <CheckScanAd onPress={onTakePhoto} />}
        <AccountOwner form={form} />
        <FormText
          control={control}
          name="routingNumber"
          label="Routing Number (9 digits)"
          placeholder="xxxxxxxxx"
          {...number}
        />
        <FormText
          control={control}
          name="accountNumber"
          label="Account Number"
          placeholder="xxxxxxxxx"
          {...number}
        />
        <FormText
          control={control}
          name="confirmAccountNumber"
          label="Confirm Account Number"
          placeholder="xxxxxxxxx"
          {...number}
        />
        {paymentOptions.plaidBalanceChecks && <BalanceCheckNote />}
      </View>
    </ScreenWithBottomButton>
  );
}

const number = { keyboardType: 'number-pad', autoComplete: 'off' } as const;
const styles = { form: { gap: appStyles.space.m } };
