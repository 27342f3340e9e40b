import React from 'react';
import {
  DateTimePicker as CoreDateTimePicker,
  type DateTimePickerProps,
} from '@core/views/dates/DateTimePicker';
import { appStyles } from '@/theme';

const { font, theme } = appStyles;

/** What the app's calendars and time pickers look like in the current theme. */
export const getCalendarLook = () => ({
  arrowColor: theme.getText1(),
  selectedDayBackgroundColor: theme.getPrimary(),
  rangeBackgroundColor: theme.getAccentLight15(),
  todayTextColor: theme.getAccentDark25(),
  doneActionColor: theme.getPrimaryText(),
  textDayHeaderFontFamily: font.type.medium,
  textDayFontFamily: font.type.medium,
  textMonthFontFamily: font.type.semiBold,
  textActionFontFamily: font.type.bold,
  textActionFontSize: font.size.s,
});

export const DateTimePicker = (props: DateTimePickerProps) => (
  <CoreDateTimePicker {...getCalendarLook()} {...props} />
);
