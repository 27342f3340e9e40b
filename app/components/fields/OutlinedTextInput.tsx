import React from 'react';
import type { FieldProps } from '@core/views/fields/Field';
import { OutlinedTextInput as CoreOutlinedTextInput } from '@core/views/fields/OutlinedTextInput';
import { appStyles } from '@/theme';
import { useFieldColors } from './fieldColors';

export const outlinedTextInputStyles = { width: 0.77 * appStyles.dimension.fullWidth };

export const OutlinedTextInput = ({ style, ...props }: FieldProps) => (
  <CoreOutlinedTextInput {...useFieldColors()} {...props} style={[outlinedTextInputStyles, style]} />
);
