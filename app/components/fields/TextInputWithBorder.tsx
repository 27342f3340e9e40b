import React from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import {
  TextInputWithBorder as CoreTextInputWithBorder,
  type TextInputWithBorderProps as CoreProps,
} from '@core/views/fields/TextInputWithBorder';
import { appStyles } from '@/theme';
import { useFieldColors } from './fieldColors';

export type TextInputWithBorderProps = Omit<CoreProps, 'inputStyle'> & { style?: StyleProp<TextStyle> };

const { dimension, font, text, theme } = appStyles;

/** The pill of the sign-in and account forms. */
export const TextInputWithBorder = ({ style, showHideTextStyle, ...props }: TextInputWithBorderProps) => (
  <CoreTextInputWithBorder
    {...useFieldColors()}
    borderColor={theme.getLine1()}
    fontFamily={font.type.medium}
    {...props}
    inputStyle={[inputStyle, style]}
    showHideTextStyle={[showHideStyle(), showHideTextStyle]}
  />
);

const inputStyle = {
  width: 0.64 * dimension.fullWidth - 2,
  minHeight: Math.max(appStyles.touchTarget, 0.06 * dimension.fullHeight),
};
const showHideStyle = () => ({ ...text.tag, ...text.strong, color: theme.getText2() });
