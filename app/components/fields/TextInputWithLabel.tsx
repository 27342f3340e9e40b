import React from 'react';
import type { FieldProps } from '@core/views/fields/Field';
import { SMALL_FONT_SIZE } from '@core/views/fields/FieldFrame';
import { appStyles, createThemedStyles } from '@/theme';
import { TextInputWithBorder } from './TextInputWithBorder';

/** A small label above the bordered field. */
export const TextInputWithLabel = ({ style, ...props }: FieldProps) => (
  <TextInputWithBorder
    labelStyle={labelStyles.label}
    {...props}
    style={[props.multiline ? inputStyles.multiline : inputStyles.singleLine, style]}
  />
);

/** The look of the labels above form fields. */
export const labelStyles = createThemedStyles({
  label: {
    fontFamily: appStyles.font.type.regular,
    fontSize: SMALL_FONT_SIZE,
    color: appStyles.theme.text1,
  },
});

const width = 0.8 * appStyles.dimension.fullWidth;
const inputStyles = {
  singleLine: { width, minHeight: Math.max(appStyles.touchTarget, 0.05 * appStyles.dimension.fullHeight) },
  multiline: { width, minHeight: 0.15 * appStyles.dimension.fullHeight },
};
