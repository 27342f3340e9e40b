import React from 'react';
import { AutogrowTextInput as CoreAutogrowTextInput } from '@core/views/AutogrowTextInput';
import type { FieldProps } from '@core/views/Field';
import { useFieldColors } from './fieldColors';
import { outlinedTextInputStyles } from './OutlinedTextInput';

export const AutogrowTextInput = ({ style, ...props }: FieldProps) => (
  <CoreAutogrowTextInput {...useFieldColors()} {...props} style={[outlinedTextInputStyles, style]} />
);
