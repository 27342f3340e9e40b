import React from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { SolidButton as CoreSolidButton } from '@core/views/buttons/SolidButton';
import { appStyles } from '@/theme';
import { outlinedButtonTypes } from '@/vocabulary/appConstants';
import { BUTTON_HEIGHT, BUTTON_WIDTH, SMALL_BUTTON_HEIGHT, smallText, text } from './buttonStyles';

type CoreProps = React.ComponentProps<typeof CoreSolidButton>;
type Props = Omit<CoreProps, 'height' | 'width' | 'backgroundColor' | 'borderColor'> & {
  small?: boolean;
  width?: number;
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

export function OutlinedButton({ small, width = BUTTON_WIDTH, type, textStyle, ...props }: Props) {
  const { color, ...box } = getColors(type, props.disabled);
  return (
    <CoreSolidButton
      {...props}
      {...box}
      height={small ? SMALL_BUTTON_HEIGHT : BUTTON_HEIGHT}
      width={width}
      textStyle={[small ? smallText : text, { color }, textStyle]}
    />
  );
}
