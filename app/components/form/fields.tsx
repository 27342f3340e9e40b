import React from 'react';
import { type Control, type FieldPathByValue, type FieldValues, useController } from 'react-hook-form';
import type { FieldProps } from '@core/views/fields/Field';
import { DatePicker } from '../dates/DatePicker';
import { DropDown } from '../fields/DropDown';
import { TextField } from '../fields/TextField';
import { TextInputWithMask } from '../fields/TextInputWithMask';

// Fields for React Hook Form: `<FormText control={control} name="city" label="City" />`. Each fills its parent's width
// and shows its error below.

/** The form and the field's name in it. Some forms hold texts and lists in one record. */
export type Bound<Values extends FieldValues> = {
  control: Control<Values>;
  name: FieldPathByValue<Values, string | readonly string[]>;
};

export function useFormField<Values extends FieldValues>({ control, name }: Bound<Values>) {
  const { field, fieldState } = useController({ control, name });
  const { value, onChange, onBlur, ref } = field;
  const error = fieldState.error?.message;
  return {
    value: String(value),
    onChange,
    error: error === undefined ? undefined : { error },
    /** For a field that is typed into. */
    text: { ref, onBlur, autoCorrect: false },
  };
}

export type TextProps<Values extends FieldValues> = Bound<Values> & Omit<FieldProps, 'value' | 'ref'>;

/** Converts the typed text to the value that the form stores. */
type Keeping = { keep?: (typed: string) => string };

export function FormText<Values extends FieldValues>(allProps: TextProps<Values> & Keeping) {
  const { control, name, keep, ...props } = allProps;
  const { value, onChange, error, text } = useFormField({ control, name });
  return (
    <TextField
      {...text}
      {...props}
      {...error}
      value={value}
      onChangeText={keep ? (typed) => onChange(keep(typed)) : onChange}
      style={[wide, props.style]}
    />
  );
}

type MaskProps<Values extends FieldValues> = TextProps<Values> &
  Pick<React.ComponentProps<typeof TextInputWithMask>, 'maskType' | 'maskOptions'> & {
    /** Keeps the text as it is shown, not only what was typed into the mask. */
    keepsMask?: boolean;
  };

export function FormMasked<Values extends FieldValues>(allProps: MaskProps<Values>) {
  const { control, name, keepsMask, ...props } = allProps;
  const { value, onChange, error, text } = useFormField({ control, name });
  return (
    <TextInputWithMask
      {...text}
      {...props}
      {...error}
      value={value}
      onChangeText={onChange}
      onChangeMaskValue={keepsMask ? onChange : undefined}
      style={[wide, props.style]}
    />
  );
}

type SelectProps<Values extends FieldValues> = Bound<Values> &
  Pick<FieldProps, 'look'> & { label: string; options: readonly { name: string; value: string }[] };

/** Keeps the value of the chosen option. */
export function FormSelect<Values extends FieldValues>(allProps: SelectProps<Values>) {
  const { control, name, label, options, look } = allProps;
  const { value, onChange, error } = useFormField({ control, name });
  return (
    <DropDown
      {...error}
      look={look}
      title={label}
      defaultText="select"
      value={options.find((option) => option.value === value)?.name ?? value}
      options={options}
      onSelect={(option) => onChange(option.value)}
      style={wide}
    />
  );
}

type DateProps<Values extends FieldValues> = Bound<Values> &
  Pick<FieldProps, 'look' | 'label'> & {
    /** Converts the stored text to the one that is shown. */
    format: (kept: string) => string;
    /** Converts the chosen day to the text that the form stores. */
    keep: (date: Date) => string;
  };

export function FormDate<Values extends FieldValues>(allProps: DateProps<Values>) {
  const { control, name, format, keep, ...props } = allProps;
  const { value, onChange, error } = useFormField({ control, name });
  return (
    <DatePicker
      {...props}
      {...error}
      value={value && format(value)}
      date={value}
      onDatePicked={(date) => onChange(keep(date))}
      containerStyle={wide}
    />
  );
}

const wide = { width: '100%' } as const;
