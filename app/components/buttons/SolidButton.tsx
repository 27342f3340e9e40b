import React from 'react';
import { SolidButton as CoreSolidButton } from '@core/views/buttons/SolidButton';
import { appStyles } from '@/theme';
import { BUTTON_HEIGHT, BUTTON_WIDTH, SMALL_BUTTON_HEIGHT, smallText, text } from './buttonStyles';

type CoreProps = React.ComponentProps<typeof CoreSolidButton>;
type Props = Omit<CoreProps, 'height' | 'width' | 'textStyle'> & {
  small?: boolean;
  width?: number;
  textColor?: string;
};

/** The app's filled button. */
export function SolidButton({ small, width = BUTTON_WIDTH, textColor, ...props }: Props) {
  const { getLine1, getPrimary, getText2 } = appStyles.theme;
  const { disabled, backgroundColor = disabled ? getLine1() : getPrimary() } = props;
  const color = textColor ?? (disabled ? getText2() : appStyles.readableOn(backgroundColor));
  return (
    <CoreSolidButton
      {...props}
      height={small ? SMALL_BUTTON_HEIGHT : BUTTON_HEIGHT}
      width={width}
      textStyle={[small ? smallText : text, { color }]}
      backgroundColor={backgroundColor}
    />
  );
}
