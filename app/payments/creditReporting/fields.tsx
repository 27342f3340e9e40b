import { useState } from 'react';
import { type Control, type FieldPathByValue, type FieldValues, useController } from 'react-hook-form';
import { DateTime } from 'luxon';
import { toDateTime } from '@core/utils/time';
import { OutlinedDatePicker } from '@/components/dates/OutlinedDatePicker';
import { OutlinedDropdown } from '@/components/fields/OutlinedDropdown';
import { OutlinedTextInput } from '@/components/fields/OutlinedTextInput';
import { TextInputWithMask, textInputWithMaskTypes } from '@/components/fields/TextInputWithMask';
import { appStyles } from '@/theme';
import { RegionTable } from '../forms/RegionTable';
import { maskSettings, maskTypes } from '../paymentConstants';
import { formatDateMDYYYY } from '../rules/dates';

// Fields of the forms of credit reporting. What is wrong with one stands below it.

type Bound<Values extends FieldValues> = {
  control: Control<Values>;
  name: FieldPathByValue<Values, string>;
  label: string;
};

function useBound<Values extends FieldValues>({ control, name, label }: Bound<Values>) {
  const { field, fieldState } = useController({ control, name });
  const { value, onChange, onBlur, ref } = field;
  const error = fieldState.error && { error: fieldState.error.message };
  return { change: onChange, text: { ref, onBlur }, shown: { label, value: String(value), ...error } };
}

type InputProps<Values extends FieldValues> = Bound<Values> &
  Omit<React.ComponentProps<typeof OutlinedTextInput>, 'value' | 'ref' | 'label'>;

export function Input<Values extends FieldValues>({ control, name, label, ...props }: InputProps<Values>) {
  const { change, text, shown } = useBound({ control, name, label });
  return (
    <OutlinedTextInput
      autoCorrect={false}
      autoCapitalize="words"
      {...props}
      {...text}
      {...shown}
      onChangeText={change}
      style={{ width: FIELD_WIDTH }}
    />
  );
}

/** Numbers that nobody beside the resident may read. */
export const SecretInput = <Values extends FieldValues>(props: InputProps<Values>) => (
  <Input secureTextEntry autoComplete="off" keyboardType="number-pad" {...props} />
);

type MaskedProps<Values extends FieldValues> = Bound<Values> &
  Pick<
    React.ComponentProps<typeof TextInputWithMask>,
    'maskType' | 'maskOptions' | 'placeholder' | 'autoComplete'
  >;

function MaskedInput<Values extends FieldValues>({ control, name, label, ...mask }: MaskedProps<Values>) {
  const { change, text, shown } = useBound({ control, name, label });
  return (
    <TextInputWithMask
      {...mask}
      {...text}
      {...shown}
      inputType={textInputWithMaskTypes.OUTLINED_TEXT_INPUT}
      onChangeText={change}
      style={{ width: FIELD_WIDTH }}
    />
  );
}

/** In groups, as on the card itself. */
export const CardNumberInput = <Values extends FieldValues>(props: Bound<Values>) => (
  <MaskedInput {...props} maskType={maskTypes.CREDIT_CARD} autoComplete="cc-number" />
);

export const ExpirationInput = <Values extends FieldValues>(props: Bound<Values>) => (
  <MaskedInput
    {...props}
    maskType={maskTypes.CUSTOM}
    maskOptions={{ mask: maskSettings.expirationDate }}
    placeholder="MM/YY"
    autoComplete="cc-exp"
  />
);

/** The day as it begins on the phone, with its distance from UTC. */
const toSent = (day: DateTime) => day.toFormat("yyyy-MM-dd'T'HH:mm:ss.SSSZZ");

export function DatePicker<Values extends FieldValues>(props: Bound<Values>) {
  const { change, shown } = useBound(props);
  return (
    <OutlinedDatePicker
      {...shown}
      value={formatDateMDYYYY(shown.value)}
      date={shown.value}
      mode="date"
      width={FIELD_WIDTH}
      onDatePicked={(date) => change(toSent(toDateTime(date).startOf('day')))}
    />
  );
}

/** A day that is quicker typed than looked up. Until it is a whole and possible one there is none. */
export function DateInput<Values extends FieldValues>(props: Bound<Values>) {
  const { change, text, shown } = useBound(props);
  const [typed, setTyped] = useState(() =>
    shown.value ? toDateTime(shown.value).toFormat('MM/dd/yyyy') : '',
  );

  function read(entry: string) {
    setTyped(entry);
    const day = DateTime.fromFormat(entry, 'MM/dd/yyyy');
    change(day.isValid ? toSent(day) : '');
  }
  return (
    <TextInputWithMask
      {...text}
      {...shown}
      value={typed}
      inputType={textInputWithMaskTypes.OUTLINED_TEXT_INPUT}
      maskType="datetime"
      maskOptions={{ format: 'MM/DD/YYYY' }}
      placeholder="MM/DD/YYYY"
      onChangeText={read}
      style={{ width: FIELD_WIDTH }}
    />
  );
}

/** Keeps the state's short code. */
export function StateDropDown<Values extends FieldValues>(props: Bound<Values>) {
  const { change, shown } = useBound(props);
  return (
    <RegionTable>
      {({ getStateOptions }) => {
        const items = getStateOptions('United States', true);
        return (
          <OutlinedDropdown
            {...shown}
            value={items.find(({ value }) => value === shown.value)?.name ?? shown.value}
            items={items}
            width={FIELD_WIDTH}
            onSelect={({ value }) => change(value)}
          />
        );
      }}
    </RegionTable>
  );
}

const FIELD_WIDTH = appStyles.dimension.fullWidth - 2 * appStyles.space.l;
