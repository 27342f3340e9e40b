import { type Control, Controller } from 'react-hook-form';
import { View } from 'react-native';
import { toDateTime } from '@core/utils/time';
import { TextInputWithLabel } from '@/components/fields/TextInputWithLabel';
import { FormDate, FormMasked, FormText } from '@/components/form/fields';
import { appStyles, createThemedStyles } from '@/theme';
import type { Files } from '../kinds/createKind';
import { type Field, toList, type Values } from '../kinds/fields';
import { getDate } from '../kinds/getDate';
import { ChoiceField } from './ChoiceField';
import { ColorInput } from './ColorInput';
import { DocumentField } from './DocumentField';
import { YesNoField } from './YesNoField';

export type RegistrationValues = { values: Values; files: Files };
type FormControl = Control<RegistrationValues>;

export const RegistrationForm = ({ fields, control }: { fields: readonly Field[]; control: FormControl }) => (
  <View style={styles.fields}>
    {fields.map((field) => (
      <FormField key={field.name} field={field} control={control} />
    ))}
  </View>
);

function FormField({ field, control }: { field: Field; control: FormControl }) {
  const { kind, label } = field;
  const bound = { control, name: `values.${field.name}`, label } as const;
  switch (kind) {
    case 'text':
      return <FormText {...bound} multiline={field.isLong} keyboardType={field.keyboardType} />;
    case 'phone':
      return (
        <FormMasked
          {...bound}
          placeholder="Phone"
          keyboardType="phone-pad"
          maskType="custom"
          maskOptions={phone}
        />
      );
    case 'date':
      return <FormDate {...bound} format={getDate} keep={toMoment} />;
    case 'document':
      return (
        <Controller
          control={control}
          name="files.vaccinationRecord"
          render={({ field: { value, onChange } }) => (
            <DocumentField label={label} document={value} onPick={onChange} />
          )}
        />
      );
  }
  return (
    <Controller
      {...bound}
      render={({ field: { value, onChange } }) => {
        const props = { label, value: String(value), onChange };
        if (kind === 'yesNo') return <YesNoField {...props} />;
        if (kind === 'choice') return <ChoiceField {...props} load={field.load} />;
        if (kind === 'choices') return <ColorInput {...props} value={toList(value)} load={field.load} />;
        return <TextInputWithLabel label={label} value={props.value} editable={false} style={styles.fixed} />;
      }}
    />
  );
}

const phone = { mask: '(999) 999-9999' };

/** The service stores days as UTC timestamps: midnight in the phone's time zone. */
const toMoment = (date: Date) => toDateTime(date).toUTC().toISO({ suppressMilliseconds: true }) ?? '';

const { dimension, space, theme } = appStyles;
const styles = createThemedStyles({
  fields: { gap: space.l, paddingVertical: space.l, paddingHorizontal: 0.1 * dimension.fullWidth },
  fixed: { backgroundColor: theme.background },
});
