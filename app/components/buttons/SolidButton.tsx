import React from 'react';
import { appStyles } from '@/theme';
import { PillButton, type ButtonProps } from './PillButton';

type Props = ButtonProps & { backgroundColor?: string; borderColor?: string; textColor?: string };

/** The app's filled button. */
export function SolidButton({ textColor, ...props }: Props) {
  const { getLine1, getPrimary, getText2 } = appStyles.theme;
  const { disabled, backgroundColor = disabled ? getLine1() : getPrimary() } = props;
  const color = textColor ?? (disabled ? getText2() : appStyles.readableOn(backgroundColor));
  return <PillButton {...props} color={color} backgroundColor={backgroundColor} />;
}
