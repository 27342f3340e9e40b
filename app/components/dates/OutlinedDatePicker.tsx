import React from 'react';
import { OutlinedSelectButton } from '../buttons/OutlinedSelectButton';
import { useDatePicker, type PickerInputs } from './useDatePicker';

type Props = PickerInputs & {
  label?: string | number;
  value?: string | number;
  isCalendar?: boolean;
  width?: number;
  error?: string;
  testID?: string;
};

/** `DatePicker` in the outlined look. */
export function OutlinedDatePicker({ isCalendar, ...props }: Props) {
  const { Picker, pickerProps, showPicker } = useDatePicker({ isCalendar });
  return (
    <>
      <OutlinedSelectButton
        {...props}
        icon="calendar-outline"
        expanded={pickerProps.isDatePickerVisible}
        onPress={showPicker}
      />
      <Picker {...pickerProps} {...props} />
    </>
  );
}
