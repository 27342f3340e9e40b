import React, { useState } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { DateTime } from 'luxon';
import { Icon } from '@core/views/pictures/Icon';
import { maskOfFormat } from '@core/views/fields/mask';
import { PickerField } from '@core/views/fields/PickerField';
import { Touchable } from '@core/views/buttons/Touchable';
import { appStyles } from '@/theme';
import { getFieldColors } from '../fields/fieldColors';
import { TextInputWithMask } from '../fields/TextInputWithMask';
import { useDatePicker, type PickerInputs } from './useDatePicker';

type Props = Omit<PickerInputs, 'onDatePicked' | 'onDonePressed' | 'onHideDateTimePicker'> & {
  label?: string | number;
  /** In the given format. */
  value?: string | number;
  /** Receives each complete date that exists, in the given format. */
  onComplete: (date: string) => void;
  isCalendar?: boolean;
  format?: string;
  /** The whole field opens the picker; nothing can be typed. */
  disableManualInput?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  error?: string;
  testID?: string;
};

const toLuxon = (format: string) => format.replace(/Y/g, 'y').replace(/D/g, 'd');

/** A date, typed or picked. */
export function MaterialDatePicker(props: Props) {
  const { date, minimumDate, maximumDate, mode, allowedDays, disabledDays, isCalendar, ...rest } = props;
  const {
    value = '',
    onComplete,
    format = 'YYYY-MM-DD',
    disableManualInput,
    containerStyle,
    ...field
  } = rest;
  const { Picker, pickerProps, showPicker } = useDatePicker({ isCalendar });
  const colors = getFieldColors();
  const [text, setText] = useState(String(value));
  const [lastValue, setLastValue] = useState(value);
  if (value !== lastValue) {
    setLastValue(value);
    setText(String(value));
  }
  const read = (date: string) => DateTime.fromFormat(date, toLuxon(format));
  const change = (next: string) => {
    setText(next);
    if (read(next).isValid) onComplete(next);
  };
  const shownDate = read(text).isValid ? read(text).toJSDate() : undefined;

  return (
    <>
      {disableManualInput ? (
        <PickerField
          {...colors}
          {...field}
          look="underlined"
          icon="calendar-outline"
          iconColor={appStyles.theme.getPrimaryText()}
          value={text}
          placeholder={format}
          expanded={pickerProps.isDatePickerVisible}
          onPress={showPicker}
          style={containerStyle}
        />
      ) : (
        <TextInputWithMask
          {...field}
          look="underlined"
          maskType="custom"
          maskOptions={{ mask: maskOfFormat(format) }}
          value={text}
          placeholder={format}
          onChangeMaskValue={change}
          style={containerStyle}
          accessory={
            <Touchable accessibilityLabel="Open the calendar" onPress={showPicker} style={styles.icon}>
              <Icon name="calendar-outline" size={20} color={appStyles.theme.getPrimaryText()} />
            </Touchable>
          }
        />
      )}
      <Picker
        {...pickerProps}
        {...{ minimumDate, maximumDate, mode, allowedDays, disabledDays }}
        date={date ?? shownDate}
        onDatePicked={(picked) => change(DateTime.fromJSDate(picked).toFormat(toLuxon(format)))}
      />
    </>
  );
}

const styles = StyleSheet.create({
  icon: {
    width: appStyles.touchTarget,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
