import React from 'react';
import { ActivityIndicator, StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native';
import { styles as core } from '@core/styles';
import { Icon, type IconName } from '../pictures/Icon';
import { Touchable } from './Touchable';

type Props = {
  onPress?: () => void;
  height: number;
  width: number;
  text?: string;
  textStyle?: StyleProp<TextStyle>;
  backgroundColor?: string;
  borderColor?: string;
  withShadow?: boolean;
  /** "facebook" or "google" shows that provider's icon. */
  name?: string;
  isLoading?: boolean;
  disabled?: boolean;
  testID?: string;
  accessibilityLabel?: string;
};

const providerIcons: Record<string, IconName> = { facebook: 'logo-facebook', google: 'logo-google' };

/** The height is a minimum: large text makes the button grow. */
export const getButtonStyle = (
  height: number,
  width: number,
  backgroundColor: string,
  borderColor?: string,
) => ({
  minHeight: height,
  width,
  backgroundColor,
  borderColor,
  borderWidth: borderColor ? 2 : 0,
  borderRadius: core.radius.round,
  paddingHorizontal: 0.05 * width,
  alignItems: 'center' as const,
  justifyContent: 'center' as const,
});

export function SolidButton({
  onPress,
  height,
  width,
  text = '',
  textStyle,
  backgroundColor = 'white',
  borderColor,
  withShadow = false,
  name = '',
  isLoading = false,
  disabled = false,
  testID,
  accessibilityLabel = text,
}: Props) {
  const icon = providerIcons[name];
  const iconSize = 0.55 * height;
  const color = StyleSheet.flatten(textStyle)?.color ?? 'white';
  const pressedColor = core.darken(backgroundColor === 'transparent' ? 'white' : backgroundColor);
  const room = Math.max(0, (core.touchTarget - height) / 2);

  return (
    <Touchable
      onPress={onPress}
      disabled={disabled || isLoading}
      aria-busy={isLoading}
      testID={testID}
      accessibilityLabel={accessibilityLabel}
      hitSlop={{ top: room, bottom: room }}
      style={[getButtonStyle(height, width, backgroundColor, borderColor), withShadow && core.shadowStyle]}
      highlight={pressedColor}
    >
      {isLoading ? (
        <ActivityIndicator aria-hidden size="small" color={color} />
      ) : (
        <View style={styles.content}>
          {icon && <Icon name={icon} size={iconSize} color={color} />}
          <Text style={[styles.text, textStyle]}>{text}</Text>
          {icon && <View style={{ width: iconSize }} />}
        </View>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  content: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', gap: core.space.xs },
  text: { flex: 1, textAlign: 'center' },
});
