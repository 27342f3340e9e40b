import React from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { PictureSource } from '@core/views/pictures/Icon';
import { appStyles } from '@/theme';
import { CheckBox, type CheckBoxProps } from './CheckBox';

type Props = Pick<
  CheckBoxProps,
  'checked' | 'title' | 'disabled' | 'testID' | 'accessibilityLabel' | 'hitSlop'
> & {
  /** The caller flips `checked`. */
  onPress: () => void;
  enableTitleColor?: boolean;
  small?: boolean;
  checkedImage?: PictureSource;
  unCheckedImage?: PictureSource;
  /** Keeps the colours of a check mark that has several. */
  ignoreCheckedColor?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
};

const SIDE = 0.064 * appStyles.dimension.fullWidth;

/** A small round check box for an additional choice. */
export function CustomCheckBox({
  enableTitleColor,
  small,
  checkedImage = 'checkmark-circle',
  unCheckedImage = 'ellipse-outline',
  ignoreCheckedColor,
  containerStyle,
  ...props
}: Props) {
  const { getText2, getPrimaryText } = appStyles.theme;
  const side = small ? SIDE / 1.4 : SIDE;
  return (
    <CheckBox
      role="checkbox"
      hitSlop={(appStyles.touchTarget - side) / 2}
      {...props}
      checkedIcon={checkedImage}
      uncheckedIcon={unCheckedImage}
      checkedColor={ignoreCheckedColor ? null : getPrimaryText()}
      iconSize={side}
      titleStyle={[
        { color: props.checked && enableTitleColor ? getPrimaryText() : getText2() },
        small && { fontSize: appStyles.text.small.fontSize },
      ]}
      style={[styles.row, containerStyle]}
    />
  );
}

const styles = { row: { flexShrink: 1, minHeight: 0, paddingVertical: 0 } } as const;
