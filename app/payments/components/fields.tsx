import { type Control, type FieldPathByValue, type FieldValues, useController } from 'react-hook-form';
import { SMALL_FONT_SIZE } from '@core/views/fields/FieldFrame';
import { DropDown } from '@/components/fields/DropDown';
import { labelStyles, TextInputWithLabel } from '@/components/fields/TextInputWithLabel';
import { TextInputWithMask } from '@/components/fields/TextInputWithMask';
import { appStyles } from '@/theme';
import type { Option } from '../forms/regions';

// Fields of the payment forms. What is wrong is marked here, and told in the message bar, one thing at a time.

type Bound<Values extends FieldValues> = {
  control: Control<Values>;
  name: FieldPathByValue<Values, string>;
  /** What is wrong stands below the field: for forms that say it nowhere else. */
  saysError?: boolean;
};

function useBound<Values extends FieldValues>({ control, name, saysError }: Bound<Values>) {
  const { field, fieldState } = useController({ control, name });
  const { invalid, error } = fieldState;
  const mark = {
    ...(invalid && { 'aria-invalid': true, borderColor: appStyles.theme.getErrorText() }),
    ...(saysError && error && { error: error.message }),
  };
  return { ...field, value: String(field.value), mark };
}

type TextProps<Values extends FieldValues> = Bound<Values> &
  Omit<React.ComponentProps<typeof TextInputWithLabel>, 'value' | 'ref'>;

export function FormText<Values extends FieldValues>(allProps: TextProps<Values>) {
  const { control, name, saysError, ...props } = allProps;
  const { mark, ref, value, onChange, onBlur } = useBound({ control, name, saysError });
  return (
    <TextInputWithLabel
      autoCorrect={false}
      {...props}
      {...mark}
      ref={ref}
      value={value}
      onChangeText={onChange}
      onBlur={onBlur}
      style={[wide, props.style]}
    />
  );
}

type MaskProps<Values extends FieldValues> = Bound<Values> &
  Omit<React.ComponentProps<typeof TextInputWithMask>, 'value' | 'ref' | 'style'>;

export function FormMasked<Values extends FieldValues>({ control, name, ...props }: MaskProps<Values>) {
  const { mark, ref, value, onChange, onBlur } = useBound({ control, name });
  return (
    <TextInputWithMask
      {...props}
      {...mark}
      ref={ref}
      value={value}
      onChangeText={onChange}
      onBlur={onBlur}
      style={wide}
    />
  );
}

type SelectProps<Values extends FieldValues> = Bound<Values> & { title: string; options: readonly Option[] };

/** Keeps the value of the chosen option. */
export function FormSelect<Values extends FieldValues>({
  control,
  name,
  title,
  options,
  saysError,
}: SelectProps<Values>) {
  const { value, onChange, mark } = useBound({ control, name, saysError });
  return (
    <DropDown
      {...mark}
      title={title}
      titleStyle={[labelStyles.label, likeText]}
      defaultText="select"
      value={options.find((option) => option.value === value)?.name}
      options={options}
      onSelect={(option) => onChange(option.value)}
      style={wide}
    />
  );
}

const wide = { width: '100%' } as const;
/** The label stands as close as that of a text field beside it. */
const likeText = { lineHeight: 1.2 * SMALL_FONT_SIZE, marginBottom: appStyles.space.xs + 2 };
