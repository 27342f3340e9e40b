import React, { useRef, useState, type RefObject } from 'react';
import { toDateTime, type DateInput } from '@core/utils/time';
import { toDay, type DayLimits } from '@core/utils/days';
import { Calendar, type CalendarDay, type CalendarHandle } from './Calendar';
import { DateTimePicker, type DateTimePickerProps } from './DateTimePicker';

type Limit = DateInput | (() => DateInput);

/** The props that a date field passes on to its picker. */
export type PickerInputs = Pick<DateTimePickerProps, 'mode'> &
  Pick<DayLimits, 'allowedDays' | 'disabledDays'> & {
    /** The date at which the picker opens. */
    date?: DateInput;
    minimumDate?: Limit;
    maximumDate?: Limit;
    onDatePicked?: (date: Date) => void;
    /** Called after "Done" in the calendar, even if no day was chosen. */
    onDonePressed?: (day: CalendarDay) => void;
    onHideDateTimePicker?: () => void;
  };

type PickerState = {
  isCalendar: boolean;
  calendarRef: RefObject<CalendarHandle | null>;
  isDatePickerVisible: boolean;
  hideDatePicker: () => void;
};

function readDate(limit: Limit | undefined): Date | undefined {
  const value = typeof limit === 'function' ? limit() : limit;
  const moment = value === undefined || value === '' ? undefined : toDateTime(value);
  return moment?.isValid ? moment.toJSDate() : undefined;
}

/** A calendar or a date and time picker, as `isCalendar` says. */
function Picker({
  isCalendar,
  calendarRef,
  isDatePickerVisible,
  hideDatePicker,
  ...inputs
}: PickerState & PickerInputs) {
  const { mode, allowedDays, disabledDays, onDatePicked, onDonePressed, onHideDateTimePicker } = inputs;
  const start = readDate(inputs.date);
  const minimumDate = readDate(inputs.minimumDate);
  const maximumDate = readDate(inputs.maximumDate);
  if (isCalendar)
    return (
      <Calendar
        ref={calendarRef}
        initialDay={start && toDay(start)}
        allowedDays={allowedDays}
        disabledDays={disabledDays}
        minimumDay={minimumDate && toDay(minimumDate)}
        maximumDay={maximumDate && toDay(maximumDate)}
        onDonePressed={(day) => {
          onDonePressed?.(day);
          const picked = readDate(day.dateString);
          if (picked) onDatePicked?.(picked);
        }}
      />
    );

  const hide = () => {
    hideDatePicker();
    onHideDateTimePicker?.();
  };
  return (
    <DateTimePicker
      mode={mode}
      allowedDays={allowedDays}
      disabledDays={disabledDays}
      date={start}
      minimumDate={minimumDate}
      maximumDate={maximumDate}
      isVisible={isDatePickerVisible}
      onCancel={hide}
      onConfirm={(picked) => {
        hide();
        onDatePicked?.(picked);
      }}
    />
  );
}

/** Returns the picker of a date field, its state, and the function that opens it. */
export function useDatePicker({ isCalendar = false }: { isCalendar?: boolean } = {}) {
  const calendarRef = useRef<CalendarHandle>(null);
  const [isDatePickerVisible, setVisible] = useState(false);
  const pickerProps: PickerState = {
    isCalendar,
    calendarRef,
    isDatePickerVisible,
    hideDatePicker: () => setVisible(false),
  };
  const showPicker = () => (isCalendar ? calendarRef.current?.show() : setVisible(true));
  return { Picker, pickerProps, showPicker };
}
