import React from 'react';
import { Field, type FieldProps } from '@core/views/fields/Field';
import { getFieldColors } from './fieldColors';
import { outlinedFieldWidth } from './OutlinedTextInput';

/** An outlined field that grows with its text. */
export const AutogrowTextInput = ({ style, ...props }: FieldProps) => (
  <Field {...getFieldColors()} {...props} look="outlined" style={[outlinedFieldWidth, style]} />
);
