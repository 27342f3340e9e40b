import React from 'react';
import { Text, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Picture, type PictureSource } from '@core/views/Icon';
import { Touchable, type TouchableProps } from '@core/views/Touchable';
import { appStyles } from '@/theme';
import { checkBoxTextStyle } from './checkBoxTextStyle';

type Props = Omit<TouchableProps, 'style' | 'children' | 'onPress'> & {
  title?: string;
  checked: boolean;
  /** The caller flips `checked`. */
  onPress?: () => void;
  /** A square box says "any of these", the usual round one "one of these". */
  isCheckboxSquare?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  checkedIcon?: PictureSource;
  uncheckedIcon?: PictureSource;
};

/** The titled choice of forms. */
export function CheckBox({
  title,
  checked,
  isCheckboxSquare,
  titleStyle,
  style,
  checkedIcon = isCheckboxSquare ? 'checkbox' : 'radio-button-on',
  uncheckedIcon = isCheckboxSquare ? 'square-outline' : 'radio-button-off',
  ...props
}: Props) {
  const { isDefault, getAccent, getPrimary, getLine1, getText1 } = appStyles.theme;
  const checkedColor = isDefault() ? getAccent() : getPrimary();
  return (
    <Touchable
      role={isCheckboxSquare ? 'checkbox' : 'radio'}
      aria-checked={checked}
      accessibilityLabel={title}
      {...props}
      style={[styles.box, style]}
    >
      <Picture
        source={checked ? checkedIcon : uncheckedIcon}
        style={{ width: 24, height: 24, tintColor: checked ? checkedColor : getLine1() }}
      />
      {!!title && (
        <Text
          style={[checkBoxTextStyle, { color: checked ? getText1() : getLine1() }, styles.title, titleStyle]}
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
