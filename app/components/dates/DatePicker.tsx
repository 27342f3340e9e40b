import React from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { appStyles } from '@/theme';
import { SelectButton } from '../buttons/SelectButton';
import { useDatePicker, type PickerInputs } from './useDatePicker';

type Props = PickerInputs & {
  label?: string | number;
  value?: string | number;
  defaultText?: string;
  isCalendar?: boolean;
  containerStyle?: StyleProp<TextStyle>;
  disabled?: boolean;
  error?: string;
  testID?: string;
};

/** A label above a pill that shows a date and opens the picker. The caller writes the date as it likes. */
export function DatePicker({ defaultText, isCalendar, containerStyle, ...props }: Props) {
  const { Picker, pickerProps, showPicker } = useDatePicker({ isCalendar });
  return (
    <>
      <SelectButton
        {...props}
        icon="calendar-outline"
        iconColor={appStyles.theme.getPrimaryText()}
        placeholder={defaultText}
        expanded={pickerProps.isDatePickerVisible}
        onPress={showPicker}
        style={containerStyle}
      />
      <Picker {...pickerProps} {...props} />
    </>
  );
}
