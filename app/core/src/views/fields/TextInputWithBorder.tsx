import React from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { Field, type FieldProps } from './Field';

export type TextInputWithBorderProps = Omit<FieldProps, 'style' | 'placeholder'> & {
  placeHolder?: string;
  inputStyle?: StyleProp<TextStyle>;
};

/** A bordered field that keeps the keyboard when its text is submitted, for forms that go on to the next field. */
export const TextInputWithBorder = ({ placeHolder, inputStyle, ...props }: TextInputWithBorderProps) => (
  <Field blurOnSubmit={false} {...props} placeholder={placeHolder} style={inputStyle} />
);
