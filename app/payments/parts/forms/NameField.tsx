import type { FieldValues } from 'react-hook-form';
import { FormText, type TextProps } from '@/components/form/fields';

/** For the name of a person. iPhones type ’ for its apostrophe, where banks and credit bureaus know only '. */
export const NameField = <Values extends FieldValues>(props: TextProps<Values>) => (
  <FormText autoCapitalize="words" {...props} keep={(typed) => typed.replace(/’/g, "'")} />
);
