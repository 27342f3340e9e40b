import React from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { styles as core } from '@core/styles';
import { FieldFrame, hasFloatingLabel, type FieldAppearance } from './FieldFrame';
import { Icon, type IconName } from '../pictures/Icon';
import { Touchable } from '../buttons/Touchable';

export type PickerFieldProps = Omit<FieldAppearance, 'accessory'> & {
  value?: string | number;
  placeholder?: string;
  placeholderTextColor?: string;
  icon: IconName;
  iconColor?: string;
  onPress: () => void;
  /** Whether the dialog that it opens is open. */
  expanded?: boolean;
  testID?: string;
  accessibilityLabel?: string;
};

/** Looks like the text fields beside it; a press opens something to choose from. */
export function PickerField(props: PickerFieldProps) {
  const {
    look = 'pill',
    label,
    value = '',
    placeholder = '',
    icon,
    onPress,
    expanded = false,
    disabled,
    testID,
  } = props;
  const { accessibilityLabel = String(label || placeholder), borderColor } = props;
  const { placeholderTextColor = borderColor, iconColor = placeholderTextColor } = props;
  const text = String(value);
  return (
    <FieldFrame {...props} focused={expanded} filled={!!text}>
      {(style) => (
        <Touchable
          role="combobox"
          aria-expanded={expanded}
          accessibilityValue={{ text: text || placeholder }} // phones only: a browser reads the text inside
          accessibilityLabel={accessibilityLabel}
          disabled={disabled}
          testID={testID}
          onPress={onPress}
          style={[styles.content, { borderRadius: core.radius[look === 'pill' ? 'round' : 's'] }]}
        >
          <Text
            numberOfLines={core.oneLine}
            style={[style, styles.text, !text && { color: placeholderTextColor }]}
          >
            {text || (hasFloatingLabel(props) ? '' : placeholder)}
          </Text>
          <View style={styles.icon}>
            <Icon name={icon} size={20} color={iconColor} />
          </View>
        </Touchable>
      )}
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center' },
  text: { alignSelf: 'center' },
  icon: { width: core.touchTarget, alignItems: 'center' },
});
