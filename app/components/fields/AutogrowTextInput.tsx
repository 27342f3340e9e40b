import React from 'react';
import { Field, type FieldProps } from '@core/views/fields/Field';
import { getFieldColors } from './fieldColors';
import { outlinedFieldWidth } from './OutlinedTextInput';

/** The outlined field for text of any length: it grows with its content and tells how high that is. */
export const AutogrowTextInput = ({ style, ...props }: FieldProps) => (
  <Field {...getFieldColors()} {...props} look="outlined" style={[outlinedFieldWidth, style]} />
);
