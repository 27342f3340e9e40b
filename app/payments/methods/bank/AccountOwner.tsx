import { useWatch } from 'react-hook-form';
import { Text, View } from 'react-native';
import { labelStyles } from '@/components/fields/TextInputWithLabel';
import { FormText } from '@/components/form/fields';
import type { SchemaForm } from '@/components/form/useSchemaForm';
import { appStyles } from '@/theme';
import { NameField } from '../../parts/forms/NameField';
import type { BankFormValues } from '../../parts/forms/methodForms';
import { CheckBoxButton } from '../../parts/CheckBoxButton';

/** All required fields are filled. */
export const getIsFilled = ({ isCheckCapture, checkImage, ...entered }: Partial<BankFormValues>): boolean =>
  Object.values(entered).every(Boolean);

/** The fields that can't be read from a check: owner, bank and account type. */
export function AccountOwner({ form: { control, setValue } }: { form: SchemaForm<BankFormValues> }) {
  const type = useWatch({ control, name: 'type' });
  const choice = (title: string, value: BankFormValues['type']) => (
    <CheckBoxButton small title={title} checked={type === value} onPress={() => setValue('type', value)} />
  );
  return (
    <>
      <NameField
        control={control}
        name="name"
        label="Name on Account"
        placeholder="full name"
        autoComplete="name"
      />
      <FormText
        control={control}
        name="bankName"
        label="Bank Name"
        placeholder="bank name"
        autoCapitalize="words"
      />
      <View role="radiogroup" aria-label="Account Type">
        <Text style={labelStyles.label}>Account Type</Text>
        <View style={styles.types}>
          {choice('Checking', 'CHECKING')}
          {choice('Savings', 'SAVINGS')}
        </View>
      </View>
    </>
  );
}

const { space } = appStyles;
const styles = {
  types: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m, marginTop: space.s },
} as const;
