import type { FieldValues } from 'react-hook-form';
import { type Bound, FormSelect } from '@/components/form/fields';
import type { FieldLook } from '@core/views/fields/FieldFrame';
import { RegionTable } from './RegionTable';

type Props<Values extends FieldValues> = Bound<Values> & {
  label?: string;
  look?: FieldLook;
  /** Keeps "TX" in place of "Texas". */
  hasCodes?: boolean;
};

export const StateSelect = <Values extends FieldValues>({
  label = 'State',
  hasCodes,
  ...props
}: Props<Values>) => (
  <RegionTable>
    {({ getStateOptions }) => (
      <FormSelect {...props} label={label} options={getStateOptions('United States', hasCodes)} />
    )}
  </RegionTable>
);
