import React, { useImperativeHandle, useState, type Ref } from 'react';
import type { CalendarLook } from './CellGrid';
import { DayChooser } from './DayChooser';
import { isRefused, type Day, type DayLimits } from './days';
import { PickerSheet } from './PickerSheet';

export type CalendarHandle = { show: () => void; hide: () => void };
/** The text is empty as long as no day was chosen. */
export type CalendarDay = { dateString: string };

type Props = CalendarLook &
  DayLimits & {
    initialDay?: Day;
    onDonePressed: (day: CalendarDay) => void;
    ref?: Ref<CalendarHandle>;
  };

/** A month calendar that opens by its handle and remembers the day chosen last. */
export function Calendar(props: Props) {
  const {
    ref,
    initialDay = '',
    onDonePressed,
    minimumDay,
    maximumDay,
    allowedDays,
    disabledDays,
    ...look
  } = props;
  const [isVisible, setVisible] = useState(false);
  const [day, setDay] = useState(initialDay);
  const hide = () => setVisible(false);
  const limits = { minimumDay, maximumDay, allowedDays, disabledDays };
  useImperativeHandle(ref, () => ({ show: () => setVisible(true), hide }));
  return (
    <PickerSheet
      isVisible={isVisible}
      look={look}
      isDoneDisabled={!!day && isRefused(day, limits)}
      onCancel={hide}
      onDone={() => {
        hide();
        onDonePressed({ dateString: day });
      }}
    >
      <DayChooser {...limits} look={look} value={day} onChange={setDay} />
    </PickerSheet>
  );
}
