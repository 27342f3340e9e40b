import React from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import type { FieldLook } from '@core/views/fields/FieldFrame';
import { appStyles } from '@/theme';
import { SelectButton } from '../buttons/SelectButton';
import { useDatePicker, type PickerInputs } from './useDatePicker';

type Props = PickerInputs & {
  look?: FieldLook;
  label?: string | number;
  value?: string | number;
  defaultText?: string;
  isCalendar?: boolean;
  containerStyle?: StyleProp<TextStyle>;
  disabled?: boolean;
  error?: string;
  testID?: string;
};

/** Shows a date, which the caller formats, and opens the picker. */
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
