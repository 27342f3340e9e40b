import React from 'react';
import { Text, type StyleProp, type ViewStyle } from 'react-native';
import { Picture, type PictureSource } from '@core/views/Icon';
import { Touchable } from '@core/views/Touchable';
import { appStyles } from '@/theme';
import { checkBoxTextStyle } from './checkBoxTextStyle';

type Props = {
  checked: boolean;
  /** The caller flips `checked`. */
  onPress: () => void;
  title?: string;
  enableTitleColor?: boolean;
  small?: boolean;
  checkedImage?: PictureSource;
  unCheckedImage?: PictureSource;
  /** A ticked picture in several colours keeps them. */
  ignoreCheckedColor?: boolean;
  disabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
};

const SIDE = 0.064 * appStyles.dimension.fullWidth;

export function CustomCheckBox({
  checked,
  onPress,
  title,
  enableTitleColor,
  small,
  checkedImage = 'checkmark-circle',
  unCheckedImage = 'ellipse-outline',
  ignoreCheckedColor,
  disabled = false,
  containerStyle,
  testID,
  accessibilityLabel = title,
}: Props) {
  const { getPrimary, getLine1, getText2 } = appStyles.theme;
  const side = small ? SIDE / 1.4 : SIDE;
  const room = (appStyles.touchTarget - side) / 2;
  const tickedTint = ignoreCheckedColor ? undefined : getPrimary();
  return (
    <Touchable
      role="checkbox"
      aria-checked={checked}
      onPress={onPress}
      disabled={disabled}
      testID={testID}
      accessibilityLabel={accessibilityLabel}
      hitSlop={room}
      style={[styles.row, containerStyle]}
    >
      <Picture
        source={checked ? checkedImage : unCheckedImage}
        style={{ width: side, height: side, tintColor: checked ? tickedTint : getLine1() }}
      />
      {!!title && (
        <Text
          style={[
            checkBoxTextStyle,
            { color: checked && enableTitleColor ? getPrimary() : getText2() },
            small && { fontSize: appStyles.font.size.xs },
            styles.title,
          ]}
        >
          {title}
        </Text>
      )}
    </Touchable>
  );
}

const styles = {
  row: { flexDirection: 'row', alignItems: 'center', gap: appStyles.space.s },
  title: { flexShrink: 1 },
} as const;
