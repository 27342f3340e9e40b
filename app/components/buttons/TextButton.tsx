import React from 'react';
import { Text, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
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

export const TextButton = ({
  text,
  textStyle,
  containerStyle,
  accessibilityLabel = text,
  ...props
}: TextButtonProps) => (
  <Touchable
    {...props}
    accessibilityLabel={accessibilityLabel}
    hitSlop={appStyles.size.hitSlop}
    style={containerStyle}
  >
    <Text style={[styles.text, textStyle]}>{text}</Text>
  </Touchable>
);

const styles = createThemedStyles({
  text: {
    ...appStyles.text.body,
    lineHeight: undefined, // a line under it stands close
    color: appStyles.theme.primaryDark25,
  },
});
