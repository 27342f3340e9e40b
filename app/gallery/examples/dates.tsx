import React from 'react';
import { DateTime } from 'luxon';
import type { DayRange } from '@core/utils/days';
import { CalendarV2 } from '@/components/dates/CalendarV2';
import { DatePicker } from '@/components/dates/DatePicker';
import { MaterialDatePicker } from '@/components/dates/MaterialDatePicker';
import { Live, type Examples } from '../example';

const write = (format: string, date?: Date) => (date ? DateTime.fromJSDate(date).toFormat(format) : '');

export const dates: Examples = {
  MaterialDatePicker: [
    <Live key={1} start="2026-03-14">
      {(value, set) => <MaterialDatePicker label="Start Date" value={value} onComplete={set} />}
    </Live>,
    <Live key={2} start="">
      {(value, set) => (
        <MaterialDatePicker
          label="Remind Me On"
          value={value}
          onComplete={set}
          minimumDate={new Date()}
          disableManualInput
        />
      )}
    </Live>,
  ],
  DatePicker: [
    <Live<Date | undefined> key={1} start={undefined}>
      {(date, set) => (
        <DatePicker
          label="Start"
          defaultText="select"
          mode="datetime"
          value={write('L/d/yy h:mm a', date)}
          date={date}
          minimumDate={new Date()}
          onDatePicked={set}
        />
      )}
    </Live>,
    <Live<Date | undefined> key={2} start={undefined}>
      {(date, set) => (
        <DatePicker
          label="Visit"
          defaultText="not on the 1st or the 15th"
          isCalendar
          disabledDays={[1, 15]}
          value={write('L/d/yy', date)}
          date={date}
          onDatePicked={set}
        />
      )}
    </Live>,
    <DatePicker key={3} label="Lease End" value="12/31/26" disabled />,
    <Live<Date | undefined> key={4} start={undefined}>
      {(date, set) => (
        <DatePicker
          look="outlined"
          label="Date of Birth"
          value={write('LL/dd/yyyy', date)}
          date={date}
          maximumDate={new Date()}
          onDatePicked={set}
        />
      )}
    </Live>,
  ],
  CalendarV2: [
    <Live<DayRange> key={1} start={{}}>
      {(range, set) => <CalendarV2 range={range} onRangePicked={set} maxRangeDuration={7} />}
    </Live>,
  ],
};
