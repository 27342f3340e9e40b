import type { ReactNode } from 'react';
import { useController, type FieldPathByValue } from 'react-hook-form';
import { View } from 'react-native';
import { Field, type FieldProps } from '@core/views/fields/Field';
import { Icon } from '@core/views/pictures/Icon';
import { DropDown } from '@/components/fields/DropDown';
import { getFieldColors } from '@/components/fields/fieldColors';
import { MaterialDatePicker } from '@/components/dates/MaterialDatePicker';
import { TextInputWithMask, textInputWithMaskTypes } from '@/components/fields/TextInputWithMask';
import { maskSettings, maskTypes } from '@/payments/paymentConstants';
import { appStyles, createThemedStyles } from '@/theme';
import { reminderFrequencyMap } from '../reminderFrequencyMap';
import type { ProfileForm } from './form';

// The fields of the profile's form; each keeps the value that its `fieldName` names.

type FieldName = FieldPathByValue<ProfileForm, string>;

type TextFieldProps = Pick<
  FieldProps,
  'label' | 'accessory' | 'multiline' | 'keyboardType' | 'autoComplete' | 'autoFocus'
> & {
  fieldName: FieldName;
  /** Shows a check box before the field, ticked while the field has a value. */
  labelCheckbox?: boolean;
};

function useFormField(fieldName: FieldName) {
  const { field, fieldState } = useController<ProfileForm, FieldName>({ name: fieldName });
  const error = fieldState.error?.message;
  return { field, error: error ? { error } : undefined };
}

export function ReminderTextField({ fieldName, labelCheckbox, ...props }: TextFieldProps) {
  const { field, error } = useFormField(fieldName);
  return (
    <Ticked when={labelCheckbox && !!field.value}>
      <Field
        {...getFieldColors()}
        outlineColor={appStyles.theme.getPrimaryDark25()}
        look="underlined"
        autoCapitalize="none"
        {...props}
        {...error}
        ref={field.ref}
        value={field.value}
        onChangeText={field.onChange}
        onBlur={field.onBlur}
        style={styles.field}
      />
    </Ticked>
  );
}

export function ReminderPhoneField({ fieldName, labelCheckbox, ...props }: TextFieldProps) {
  const { field, error } = useFormField(fieldName);
  return (
    <Ticked when={labelCheckbox && !!field.value}>
      <TextInputWithMask
        inputType={textInputWithMaskTypes.TEXT_FIELD}
        maskType={maskTypes.CUSTOM}
        maskOptions={{ mask: maskSettings.phoneNumber }}
        keyboardType="phone-pad"
        autoComplete="tel"
        {...props}
        {...error}
        ref={field.ref}
        value={field.value}
        onChangeMaskValue={field.onChange}
        onBlur={field.onBlur}
        style={appStyles.theme.getPrimaryDark25()}
        containerStyle={styles.field}
      />
    </Ticked>
  );
}

type DateFieldProps = { label: string; fieldName: FieldName; minimumDate: string };

export function ReminderDateField({ fieldName, ...props }: DateFieldProps) {
  const { field, error } = useFormField(fieldName);
  return (
    <MaterialDatePicker
      {...props}
      {...error}
      format="YYYY-MM-DD"
      disableManualInput
      value={field.value}
      onComplete={field.onChange}
    />
  );
}

const frequencies = Object.entries(reminderFrequencyMap).map(([id, name]) => ({ id, name }));

export function FrequencyField() {
  const { field } = useFormField('reminder.frequency');
  return (
    <DropDown
      title="Frequency"
      defaultText="Select One"
      value={frequencies.find(({ id }) => id === field.value)?.name}
      options={frequencies}
      onSelect={({ id }) => field.onChange(id)}
      style={styles.dropDown}
    />
  );
}

const BOX_SIZE = 22;
/** Left edge of a field with a check box, and of everything that belongs to it. */
export const TICKED_INSET = BOX_SIZE + appStyles.space.m;

/** Undefined draws no box. */
function Ticked({ when, children }: { when: boolean | undefined; children: ReactNode }) {
  if (when === undefined) return children;
  const { getLine1, getPrimaryDark25 } = appStyles.theme;
  return (
    <View style={styles.ticked}>
      <Icon
        name={when ? 'checkbox' : 'square-outline'}
        size={BOX_SIZE}
        color={when ? getPrimaryDark25() : getLine1()}
      />
      {children}
    </View>
  );
}

const styles = createThemedStyles({
  ticked: { flexDirection: 'row', alignItems: 'center', gap: appStyles.space.m },
  field: { flexGrow: 1, flexShrink: 1 },
  dropDown: { width: '100%' },
});
