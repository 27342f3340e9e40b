import React from 'react';
import { Field, type FieldProps } from '@core/views/fields/Field';
import { appStyles } from '@/theme';
import { getFieldColors } from './fieldColors';

const { fullHeight, fullWidth } = appStyles.dimension;
export const outlinedFieldWidth = { width: 0.77 * fullWidth };
const multilineHeight = { height: 0.15 * fullHeight };

/** An outlined field with a floating label. Long text scrolls inside it. */
export const OutlinedTextInput = ({ style, ...props }: FieldProps) => (
  <Field
    {...getFieldColors()}
    {...props}
    look="outlined"
    grows={false}
    style={[props.multiline && multilineHeight, outlinedFieldWidth, style]}
  />
);
