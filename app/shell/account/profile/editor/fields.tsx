import React, { type ReactNode } from 'react';
import { type FieldPathByValue, useFormContext, useWatch } from 'react-hook-form';
import { View } from 'react-native';
import { Icon } from '@core/views/pictures/Icon';
import { MaterialDatePicker } from '@/components/dates/MaterialDatePicker';
import { DropDown } from '@/components/fields/DropDown';
import { FormMasked, FormText, useFormField } from '@/components/form/fields';
import { maskSettings, maskTypes } from '@/payments/parts/forms/masks';
import { appStyles, createThemedStyles } from '@/theme';
import { reminderFrequencyMap } from '../reminderFrequencyMap';
import type { ProfileForm } from './form';

// The fields of the profile's form.

type FieldName = FieldPathByValue<ProfileForm, string>;
type TextProps = Omit<React.ComponentProps<typeof FormText<ProfileForm>>, 'control'> & {
  /** Shows a check box before the field, ticked while the field has a value. */
  hasTick?: boolean;
};

export function ProfileText({ hasTick, ...props }: TextProps) {
  const { control } = useFormContext<ProfileForm>();
  const field = (
    <FormText {...props} control={control} look="underlined" autoCapitalize="none" style={styles.field} />
  );
  return hasTick ? <Ticked by={props.name}>{field}</Ticked> : field;
}

export function ProfilePhone({ hasTick, ...props }: TextProps) {
  const { control } = useFormContext<ProfileForm>();
  const field = (
    <FormMasked
      keyboardType="phone-pad"
      autoComplete="tel"
      {...props}
      control={control}
      look="underlined"
      maskType={maskTypes.CUSTOM}
      maskOptions={{ mask: maskSettings.phoneNumber }}
      keepsMask
      style={styles.field}
    />
  );
  return hasTick ? <Ticked by={props.name}>{field}</Ticked> : field;
}

type DateFieldProps = { label: string; name: FieldName; minimumDate: string };

export function ReminderDate({ name, ...props }: DateFieldProps) {
  const { control } = useFormContext<ProfileForm>();
  const { value, onChange, error } = useFormField({ control, name });
  return (
    <MaterialDatePicker
      {...props}
      {...error}
      format="YYYY-MM-DD"
      disableManualInput
      value={value}
      onComplete={onChange}
    />
  );
}

const frequencies = Object.entries(reminderFrequencyMap).map(([id, name]) => ({ id, name }));

export function FrequencyField() {
  const { control } = useFormContext<ProfileForm>();
  const { value, onChange } = useFormField({ control, name: 'reminder.frequency' });
  return (
    <DropDown
      title="Frequency"
      defaultText="Select One"
      value={frequencies.find(({ id }) => id === value)?.name}
      options={frequencies}
      onSelect={({ id }) => onChange(id)}
      style={styles.dropDown}
    />
  );
}

const BOX_SIZE = 22;
/** Left edge of a field with a check box, and of everything that belongs to it. */
export const TICKED_INSET = BOX_SIZE + appStyles.space.m;

function Ticked({ by, children }: { by: FieldName; children: ReactNode }) {
  const isFilled = !!useWatch<ProfileForm, FieldName>({ name: by });
  const { getLine1, getPrimaryDark25 } = appStyles.theme;
  return (
    <View style={styles.ticked}>
      <Icon
        name={isFilled ? 'checkbox' : 'square-outline'}
        size={BOX_SIZE}
        color={isFilled ? getPrimaryDark25() : getLine1()}
      />
      {children}
    </View>
  );
}

const styles = createThemedStyles({
  ticked: { flexDirection: 'row', alignItems: 'center', gap: appStyles.space.m },
  field: { flexShrink: 1 },
  dropDown: { width: '100%' },
});
