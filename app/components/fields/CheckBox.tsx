import React from 'react';
import { Text, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Picture, type PictureSource } from '@core/views/pictures/Icon';
import { Touchable, type TouchableProps } from '@core/views/buttons/Touchable';
import { appStyles } from '@/theme';
import { checkBoxTextStyle } from './checkBoxTextStyle';

export type CheckBoxProps = Omit<TouchableProps, 'style' | 'children' | 'onPress'> & {
  /** A text, possibly with links in it. */
  title?: React.ReactNode;
  checked: boolean;
  /** The caller flips `checked`. */
  onPress?: () => void;
  /** A square box says "any of these", the usual round one "one of these". */
  isCheckboxSquare?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  checkedIcon?: PictureSource;
  uncheckedIcon?: PictureSource;
  /** `null` leaves a ticked picture its own colours. */
  checkedColor?: string | null;
  iconSize?: number;
};

/** A check box or radio button with its title, for forms. */
export function CheckBox({
  title,
  checked,
  isCheckboxSquare,
  titleStyle,
  style,
  checkedIcon = isCheckboxSquare ? 'checkbox' : 'radio-button-on',
  uncheckedIcon = isCheckboxSquare ? 'square-outline' : 'radio-button-off',
  iconSize = 24,
  ...props
}: CheckBoxProps) {
  const { isDefault, getAccent, getLine1, getText1, getText2, getPrimaryText } = appStyles.theme;
  const { checkedColor = isDefault() ? getAccent() : getPrimaryText(), ...touchable } = props;
  const tint = checked ? checkedColor : getLine1();
  return (
    <Touchable
      role={isCheckboxSquare ? 'checkbox' : 'radio'}
      aria-checked={checked}
      accessibilityLabel={typeof title === 'string' ? title : undefined}
      {...touchable}
      style={[styles.box, style]}
    >
      <Picture
        source={checked ? checkedIcon : uncheckedIcon}
        style={{ width: iconSize, height: iconSize, tintColor: tint ?? undefined }}
      />
      {!!title && (
        <Text
          style={[checkBoxTextStyle, { color: checked ? getText1() : getText2() }, styles.title, titleStyle]}
        >
          {title}
        </Text>
      )}
    </Touchable>
  );
}

const styles = {
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: appStyles.space.s,
    minHeight: appStyles.touchTarget,
    paddingVertical: appStyles.space.s,
  },
  title: { flexShrink: 1 },
} as const;
