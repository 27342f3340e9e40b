import React from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { appStyles } from '@/theme';
import { outlinedButtonTypes } from '@/vocabulary/appConstants';
import { PillButton, type ButtonProps } from './PillButton';

type Props = ButtonProps & {
  /** One of `outlinedButtonTypes`; any other value looks like the first. */
  type?: string;
  textStyle?: StyleProp<TextStyle>;
};

function getColors(type: string | undefined, disabled: boolean | undefined) {
  const { getAccent, getLine1, getOnPrimary, getPrimary, getPrimaryText } = appStyles.theme;
  switch (type) {
    case outlinedButtonTypes.TYPE3:
      return { color: getOnPrimary(), borderColor: getAccent(), backgroundColor: getPrimary() };
    case outlinedButtonTypes.TYPE2:
      return { color: getPrimaryText(), borderColor: getAccent(), backgroundColor: 'transparent' };
    default: {
      const color = disabled ? getLine1() : getPrimaryText();
      return { color, borderColor: color, backgroundColor: 'transparent' };
    }
  }
}

export const OutlinedButton = ({ type, ...props }: Props) => (
  <PillButton {...props} {...getColors(type, props.disabled)} />
);
