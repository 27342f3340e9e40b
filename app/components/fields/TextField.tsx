import React from 'react';
import { Field, type FieldProps } from '@core/views/fields/Field';
import { appStyles } from '@/theme';
import { getFieldColors } from './fieldColors';
import { OutlinedTextInput } from './OutlinedTextInput';
import { TextInputWithLabel } from './TextInputWithLabel';

const Underlined = (props: FieldProps) => (
  <Field
    {...getFieldColors()}
    outlineColor={appStyles.theme.getPrimaryDark25()}
    {...props}
    look="underlined"
  />
);
const looks = { pill: TextInputWithLabel, outlined: OutlinedTextInput, underlined: Underlined };

/** A text field with a label, in one of the looks that the forms have. */
export function TextField({ look = 'pill', ...props }: FieldProps) {
  const Look = looks[look];
  return <Look {...props} />;
}
