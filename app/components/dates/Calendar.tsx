import React, { useImperativeHandle, useState, type Ref } from 'react';
import { isRefused, type Day, type DayLimits } from '@core/utils/days';
import { DayChooser } from './DayChooser';
import { PickerSheet } from './PickerSheet';

export type CalendarHandle = { show: () => void; hide: () => void };
/** `dateString` is empty until a day is chosen. */
export type CalendarDay = { dateString: string };

type Props = DayLimits & {
  initialDay?: Day;
  onDonePressed: (day: CalendarDay) => void;
  ref?: Ref<CalendarHandle>;
};

/** A month calendar that opens by its handle and remembers the day chosen last. */
export function Calendar({ ref, initialDay = '', onDonePressed, ...limits }: Props) {
  const [isVisible, setVisible] = useState(false);
  const [day, setDay] = useState(initialDay);
  const hide = () => setVisible(false);
  useImperativeHandle(ref, () => ({ show: () => setVisible(true), hide }));
  return (
    <PickerSheet
      isVisible={isVisible}
      isDoneDisabled={!!day && isRefused(day, limits)}
      onCancel={hide}
      onDone={() => {
        hide();
        onDonePressed({ dateString: day });
      }}
    >
      <DayChooser {...limits} value={day} onChange={setDay} />
    </PickerSheet>
  );
}
