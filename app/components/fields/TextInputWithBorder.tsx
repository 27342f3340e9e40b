import React from 'react';
import { Field, type FieldProps } from '@core/views/fields/Field';
import { appStyles } from '@/theme';
import { getFieldColors } from './fieldColors';

const { dimension, font, text, theme } = appStyles;

/** The pill-shaped field of the sign-in and account forms. */
export const TextInputWithBorder = ({ style, showHideTextStyle, ...props }: FieldProps) => (
  <Field
    {...getFieldColors()}
    borderColor={theme.getLine1()}
    fontFamily={font.type.medium}
    {...props}
    style={[inputStyle, style]}
    showHideTextStyle={[showHideStyle(), showHideTextStyle]}
  />
);

const inputStyle = {
  width: 0.64 * dimension.fullWidth - 2,
  minHeight: Math.max(appStyles.touchTarget, 0.06 * dimension.fullHeight),
};
const showHideStyle = () => ({ ...text.tag, ...text.strong, color: theme.getText2() });
