import { View } from 'react-native';
import { toDateTime } from '@core/utils/time';
import { DatePicker } from '@/components/dates/DatePicker';
import { TextInputWithLabel } from '@/components/fields/TextInputWithLabel';
import { TextInputWithMask } from '@/components/fields/TextInputWithMask';
import { appStyles, createThemedStyles } from '@/theme';
import type { Files } from '../kinds/createKind';
import { type Field, listOf, textOf, type Values } from '../kinds/fields';
import { getDate } from '../kinds/getDate';
import { ChoiceField } from './ChoiceField';
import { ColorInput } from './ColorInput';
import { DocumentField } from './DocumentField';
import { YesNoField } from './YesNoField';

export type FormState = { values: Values; files: Files };
export type RegistrationFormProps = {
  fields: readonly Field[];
  form: FormState;
  /** Given how the present form changes: it may be another when a picked file comes back. */
  changeForm: (edit: (form: FormState) => FormState) => void;
};

export const withFiles = (files: Files) => (form: FormState) => ({
  ...form,
  files: { ...form.files, ...files },
});
const withValues = (values: Values) => (form: FormState) => ({
  ...form,
  values: { ...form.values, ...values },
});

/** The fields of a kind, as its description names them. */
export const RegistrationForm = ({ fields, ...props }: RegistrationFormProps) => (
  <View style={styles.fields}>
    {fields.map((field) => (
      <FormField key={field.name} field={field} {...props} />
    ))}
  </View>
);

type FieldProps = Omit<RegistrationFormProps, 'fields'> & { field: Field };

function FormField({ field, form, changeForm }: FieldProps) {
  const { name, label } = field;
  const value = textOf(form.values, name);
  const setValue = (next: string | readonly string[]) => changeForm(withValues({ [name]: next }));
  switch (field.kind) {
    case 'text':
      return (
        <TextInputWithLabel
          label={label}
          value={value}
          multiline={field.isLong}
          keyboardType={field.keyboardType}
          onChangeText={setValue}
        />
      );
    case 'fixed':
      return <TextInputWithLabel label={label} value={value} editable={false} style={styles.fixed} />;
    case 'phone':
      return (
        <TextInputWithMask
          label={label}
          value={value}
          placeholder="Phone"
          maskType="custom"
          maskOptions={phone}
          onChangeText={setValue}
        />
      );
    case 'date':
      return (
        <DatePicker
          label={label}
          value={value && getDate(value)}
          date={value}
          onDatePicked={(date) => setValue(toMoment(date))}
        />
      );
    case 'yesNo':
      return <YesNoField label={label} value={value} onChange={setValue} />;
    case 'choice':
      return <ChoiceField label={label} value={value} load={field.load} onChange={setValue} />;
    case 'choices':
      return (
        <ColorInput label={label} value={listOf(form.values, name)} load={field.load} onComplete={setValue} />
      );
    case 'document':
      return (
        <DocumentField
          label={label}
          document={form.files.vaccinationRecord}
          onPick={(vaccinationRecord) => changeForm(withFiles({ vaccinationRecord }))}
        />
      );
  }
}

const phone = { mask: '(999) 999-9999' };

/** The start of the picked day where the phone is, as the service keeps moments. */
const toMoment = (date: Date) => toDateTime(date).toUTC().toISO({ suppressMilliseconds: true }) ?? '';

const { space, theme } = appStyles;
const styles = createThemedStyles({
  fields: { alignItems: 'center', gap: space.l, paddingVertical: space.l },
  fixed: { backgroundColor: theme.background },
});
