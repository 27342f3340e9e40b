import React from 'react';
import { StyleSheet, Text, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Touchable } from '@core/views/buttons/Touchable';
import { appStyles, createThemedStyles } from '@/theme';

export type TextButtonProps = {
  text: string;
  onPress?: () => void;
  disabled?: boolean;
  textStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
};

/** Text that can be pressed. Its touch area is high enough for a thumb. */
export function TextButton({
  text,
  textStyle,
  containerStyle,
  accessibilityLabel = text,
  ...props
}: TextButtonProps) {
  const style = StyleSheet.flatten([styles.text, textStyle]);
  const room = Math.max(0, (appStyles.touchTarget - LINE_HEIGHT * (style.fontSize ?? 0)) / 2);
  return (
    <Touchable
      {...props}
      accessibilityLabel={accessibilityLabel}
      hitSlop={{ top: room, bottom: room, left: 10, right: 10 }}
      style={containerStyle}
    >
      <Text style={style}>{text}</Text>
    </Touchable>
  );
}

/** Line height of the app's font, as a multiple of its size. */
const LINE_HEIGHT = 1.2;

const styles = createThemedStyles({
  text: {
    ...appStyles.text.body,
    lineHeight: undefined, // keeps an underline close to the text
    color: appStyles.theme.primaryDark25,
  },
});
