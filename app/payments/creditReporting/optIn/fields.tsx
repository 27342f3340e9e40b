import { useState } from 'react';
import type { Control } from 'react-hook-form';
import { DateTime } from 'luxon';
import { toDateTime } from '@core/utils/time';
import { FormDate, FormText, useFormField } from '@/components/form/fields';
import { TextInputWithMask } from '@/components/fields/TextInputWithMask';
import { formatDateMDYYYY } from '../../rules/dates';
import type { OptInFormValues } from './values';

// Fields of both opt-in forms.

type Props = { control: Control<OptInFormValues>; label: string };

/** The start of the day as the service wants it, with the phone's offset from UTC. */
const toSent = (day: DateTime) => day.startOf('day').toFormat("yyyy-MM-dd'T'HH:mm:ss.SSSZZ");

export const SsnField = (props: Props & { name: 'socialSecurityNumber' | 'confirmSSN' }) => (
  <FormText {...props} look="outlined" secureTextEntry autoComplete="off" keyboardType="number-pad" />
);

export const LeaseEndDate = (props: Props) => (
  <FormDate
    {...props}
    name="leaseEndDate"
    look="outlined"
    format={formatDateMDYYYY}
    keep={(date) => toSent(toDateTime(date))}
  />
);

/**
 * The birth date is typed, which is quicker than going back decades in a calendar. The form's value stays empty until
 * the date is complete and valid, so the field shows an error as soon as the resident leaves it.
 */
export function BirthDate({ control, label }: Props) {
  const { value, onChange, error, text } = useFormField({ control, name: 'birthDate' });
  const [typed, setTyped] = useState(value && toDateTime(value).toFormat('MM/dd/yyyy'));
  const [wasLeft, setLeft] = useState(false);
  const isNoDate = wasLeft && typed !== '' && !value;

  function read(entry: string) {
    setTyped(entry);
    const day = DateTime.fromFormat(entry, 'MM/dd/yyyy');
    onChange(day.isValid ? toSent(day) : '');
  }
  return (
    <TextInputWithMask
      {...text}
      {...(isNoDate ? { error: 'Enter the date as MM/DD/YYYY' } : error)}
      look="outlined"
      label={label}
      value={typed}
      maskType="datetime"
      maskOptions={{ format: 'MM/DD/YYYY' }}
      placeholder="MM/DD/YYYY"
      onChangeText={read}
      onBlur={() => {
        text.onBlur();
        setLeft(true);
      }}
      style={{ width: '100%' }}
    />
  );
}
