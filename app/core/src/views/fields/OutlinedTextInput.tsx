import React from 'react';
import { styles } from '@core/styles';
import { Field, type FieldProps } from './Field';

const multilineTextBox = { height: 0.15 * styles.dimension.fullHeight };

/** An outlined field with a floating label. Long text scrolls inside it. */
export const OutlinedTextInput = ({ style, ...props }: FieldProps) => (
  <Field {...props} look="outlined" grows={false} style={[props.multiline && multilineTextBox, style]} />
);
