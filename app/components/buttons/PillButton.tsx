import React from 'react';
import { ActivityIndicator, StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native';
import { Touchable } from '@core/views/buttons/Touchable';
import { Icon, type IconName } from '@core/views/pictures/Icon';
import { appStyles } from '@/theme';

export type ButtonProps = {
  onPress?: () => void;
  text?: string;
  small?: boolean;
  width?: number;
  withShadow?: boolean;
  /** "facebook" or "google" shows that provider's icon. */
  name?: string;
  isLoading?: boolean;
  disabled?: boolean;
  testID?: string;
  accessibilityLabel?: string;
};

type Props = ButtonProps & {
  color: string;
  backgroundColor: string;
  borderColor?: string;
  textStyle?: StyleProp<TextStyle>;
};

const { dimension, radius, shadowStyle, space, text: texts, touchTarget } = appStyles;
const providerIcons: Record<string, IconName> = { facebook: 'logo-facebook', google: 'logo-google' };

// Fractions of the screen, but never too low for a thumb or for the text.
const HEIGHT = Math.max(touchTarget, 0.06 * dimension.fullHeight);
export const SMALL_BUTTON_HEIGHT = Math.max(32, 0.04 * dimension.fullHeight);
export const BUTTON_WIDTH = 0.8 * dimension.fullWidth;

/** What the filled and the outlined button share. It grows with large text, up to the width of its parent. */
export function PillButton({
  onPress,
  text = '',
  small = false,
  width = BUTTON_WIDTH,
  color,
  backgroundColor,
  borderColor,
  textStyle,
  withShadow = false,
  name = '',
  isLoading = false,
  disabled = false,
  testID,
  accessibilityLabel = text,
}: Props) {
  const height = small ? SMALL_BUTTON_HEIGHT : HEIGHT;
  const icon = providerIcons[name];
  const iconSize = 0.55 * height;
  const borderWidth = borderColor ? 2 : 0;
  const room = Math.max(0, (touchTarget - height) / 2) + borderWidth; // browsers measure it from inside the border
  const box = {
    minHeight: height,
    minWidth: width,
    backgroundColor,
    borderColor,
    borderWidth,
    paddingHorizontal: Math.max(12, 0.05 * width),
  };

  return (
    <Touchable
      onPress={onPress}
      disabled={disabled || isLoading}
      aria-busy={isLoading}
      testID={testID}
      accessibilityLabel={accessibilityLabel}
      hitSlop={{ top: room, bottom: room }}
      style={[styles.button, box, withShadow && shadowStyle]}
      highlight={appStyles.darken(backgroundColor === 'transparent' ? 'white' : backgroundColor)}
    >
      {isLoading ? (
        <ActivityIndicator aria-hidden size="small" color={color} />
      ) : (
        <View style={styles.content}>
          {icon && <Icon name={icon} size={iconSize} color={color} />}
          <Text style={[styles.text, small && styles.smallText, { color }, textStyle]}>{text}</Text>
          {icon && <View style={{ width: iconSize }} />}
        </View>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexShrink: 1,
    maxWidth: '100%',
    paddingVertical: space.xs, // seen only around large text
    borderRadius: radius.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
  content: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', gap: space.xs },
  text: { ...texts.button, flexGrow: 1, flexShrink: 1, textAlign: 'center' },
  smallText: { fontSize: texts.label.fontSize },
});
