import { useState } from 'react';
import { useWatch } from 'react-hook-form';
import { Image, Text, View } from 'react-native';
import type { PaymentOptionFlags } from '@core/api/types';
import { TouchableImage } from '@/components/buttons/TouchableImage';
import { TextInputWithBorder } from '@/components/fields/TextInputWithBorder';
import type { SchemaForm } from '@/components/form/useSchemaForm';
import { appStyles, createThemedStyles } from '@/theme';
import { Bar } from '../../../parts/Bar';
import type { BankFormValues } from '../../../parts/forms/methodForms';
import { ScreenWithBottomButton } from '../../../parts/ScreenWithBottomButton';
import { AccountOwner, getIsFilled } from '../AccountOwner';
import { BalanceCheckNote } from '../BalanceCheckNote';
import { CheckCard } from './CheckCard';

export type CheckNumbers = Pick<BankFormValues, 'routingNumber' | 'accountNumber'>;

type Props = {
  form: SchemaForm<BankFormValues>;
  image: string;
  /** What the service read in the photo. */
  read: CheckNumbers;
  paymentOptions: PaymentOptionFlags;
  isCreating: boolean;
  onSave: (account: BankFormValues) => void;
  /** Only for Android's own back button. */
  onBack: () => void;
};

/** The photo is sent only with the numbers that were read in it: corrected ones count as typed in. */
export const withPhoto = (account: BankFormValues, read: CheckNumbers, image: string): BankFormValues => {
  const isAsRead =
    account.routingNumber === read.routingNumber && account.accountNumber === read.accountNumber;
  return { ...account, isCheckCapture: isAsRead, checkImage: isAsRead ? image : '' };
};

/** The numbers from the photo, which can be corrected, and the details that a check doesn't have. */
export function ConfirmBankAccount(props: Props) {
  const { form, image, read, paymentOptions, isCreating, onSave, onBack } = props;
  const { control, setValue, submit } = form;
  const account = useWatch({ control });
  return (
    <ScreenWithBottomButton
      headerText="Create a Payment Method"
      renderHeader={() => <Bar />}
      isDisabled={!getIsFilled(account)}
      isLoading={isCreating}
      onBackPress={onBack}
      onPress={() => submit((entered) => onSave(withPhoto(entered, read, image)))}
    >
      <View style={styles.form}>
        <CheckCard>
          <Image source={{ uri: image }} resizeMode="contain" style={styles.image} />
          <ReadNumber
            label="Routing Number"
            value={account.routingNumber}
            onChange={(digits) => setValue('routingNumber', digits)}
          />
          <ReadNumber
            label="Account Number"
            value={account.accountNumber}
            onChange={(digits) => {
              setValue('accountNumber', digits);
              setValue('confirmAccountNumber', digits);
            }}
          />
        </CheckCard>
        <AccountOwner form={form} />
        {paymentOptions.plaidBalanceChecks && <BalanceCheckNote />}
      </View>
    </ScreenWithBottomButton>
  );
}

type NumberProps = { label: string; value?: string; onChange: (digits: string) => void };

function ReadNumber({ label, value = '', onChange }: NumberProps) {
  const [isEditing, setEditing] = useState(false);
  return (
    <View style={styles.row}>
      <Text style={styles.label}>{`${label}:`}</Text>
      {isEditing ? (
        <TextInputWithBorder
          autoFocus
          aria-label={label}
          keyboardType="number-pad"
          value={value}
          onChangeText={onChange}
          style={styles.field}
        />
      ) : (
        <View style={styles.value}>
          <Text style={styles.number}>{value}</Text>
          <TouchableImage
            imageSource="pencil"
            accessibilityLabel={`Edit ${label}`}
            onPress={() => setEditing(true)}
            imageStyle={styles.pencil}
          />
        </View>
      )}
    </View>
  );
}

const { space, text, theme } = appStyles;
const styles = createThemedStyles({
  form: { gap: space.m },
  image: { width: '100%', height: 90 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.m, minHeight: 44 },
  label: text.small,
  field: { flex: 1, width: undefined, minWidth: 150 },
  value: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: space.s },
  number: { ...text.rowTitle, flexShrink: 1 },
  pencil: { width: 20, height: 20, tintColor: theme.primaryText },
});
