import React from 'react';
import { appStyles } from '@/theme';
import { TextButton, type TextButtonProps } from './TextButton';

type Props = TextButtonProps & { underlinedColor?: string };

/** A link; the line under it is as wide as its text. */
export function UnderlinedTextButton({ textStyle, containerStyle, underlinedColor, ...props }: Props) {
  const { isDefault, getAccentDark25, getPrimaryDark25 } = appStyles.theme;
  const color = isDefault() ? appStyles.darken(getAccentDark25(), 3) : getPrimaryDark25(); // to be read on grey too
  return (
    <TextButton
      {...props}
      textStyle={[{ color }, textStyle]}
      containerStyle={[
        { borderBottomWidth: 1, alignSelf: 'flex-start' },
        containerStyle,
        { borderColor: underlinedColor ?? color },
      ]}
    />
  );
}
