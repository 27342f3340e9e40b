import React from 'react';
import { AutogrowTextInput as CoreAutogrowTextInput } from '@core/views/fields/AutogrowTextInput';
import type { FieldProps } from '@core/views/fields/Field';
import { useFieldColors } from './fieldColors';
import { outlinedTextInputStyles } from './OutlinedTextInput';

export const AutogrowTextInput = ({ style, ...props }: FieldProps) => (
  <CoreAutogrowTextInput {...useFieldColors()} {...props} style={[outlinedTextInputStyles, style]} />
);
