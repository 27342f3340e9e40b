import React, { useState } from 'react';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { OverlayHost } from '@core/views/overlays/overlay';
import type { DayRange } from '@core/utils/days';
import { appStyles } from '@/theme';
import { CalendarV2 } from './CalendarV2';
import { DatePicker } from './DatePicker';
import { MaterialDatePicker } from './MaterialDatePicker';

beforeAll(() => {
  jest.useFakeTimers();
  appStyles.applyDefaultTheme();
});

const press = (name: string | RegExp) => fireEvent.press(screen.getByLabelText(name));
const show = (field: React.ReactElement) => render(<OverlayHost>{field}</OverlayHost>);

describe('a typed date', () => {
  test.each([
    ['2024-02-29', ['2024-02-29']],
    ['2023-02-30', []],
    ['2024-13-01', []],
    ['2024-1', []],
  ])('%s is reported as %j, and shown either way', (typed, reported) => {
    const onComplete = jest.fn();
    show(<MaterialDatePicker label="Start" onComplete={onComplete} />);
    fireEvent.changeText(screen.getByLabelText('Start'), typed);
    expect(onComplete.mock.calls.flat()).toEqual(reported);
    expect(screen.getByDisplayValue(typed)).toBeTruthy();
  });

  test('gives way to a value that the caller changes', () => {
    const field = (value: string) => (
      <OverlayHost>
        <MaterialDatePicker label="Start" value={value} onComplete={jest.fn()} />
      </OverlayHost>
    );
    const { rerender } = render(field('2024-01-01'));
    fireEvent.changeText(screen.getByLabelText('Start'), '2024-0');
    rerender(field('2025-05-05'));
    expect(screen.getByDisplayValue('2025-05-05')).toBeTruthy();
  });
});

test('a picked date is reported in the format of the field', () => {
  const onComplete = jest.fn();
  show(
    <MaterialDatePicker
      label="Start"
      format="MM/DD/YYYY"
      date="2024-02-10"
      disableManualInput
      onComplete={onComplete}
    />,
  );
  press('Start');
  press('February 29, 2024');
  press('Done');
  expect(onComplete).toHaveBeenCalledWith('02/29/2024');
});

describe('the picker', () => {
  const openWith = (props: Partial<React.ComponentProps<typeof DatePicker>>) => {
    const onDatePicked = jest.fn();
    show(<DatePicker label="Visit" date="2026-05-10" onDatePicked={onDatePicked} {...props} />);
    press('Visit');
    return onDatePicked;
  };

  test.each([true, false])('refuses days that are not offered (as a calendar: %s)', (isCalendar) => {
    const onDatePicked = openWith({
      isCalendar,
      minimumDate: '2026-05-05',
      maximumDate: '2026-05-20',
      disabledDays: [15],
      allowedDays: [4, 7, 15, 21],
    });
    const offered = Array.from({ length: 31 }, (_, index) => index + 1).filter(
      (day) =>
        screen.getByTestId(`day-2026-05-${String(day).padStart(2, '0')}`).props.accessibilityState
          ?.disabled !== true,
    );
    expect(offered).toEqual([7]);
    press('May 15, 2026');
    press('May 7, 2026');
    press('Done');
    expect(onDatePicked.mock.calls).toEqual([[new Date(2026, 4, 7)]]);
  });

  test('leads from the day to the time, within the bounds', () => {
    const onDatePicked = openWith({ mode: 'datetime', minimumDate: new Date(2026, 4, 12, 14, 30) });
    press('May 12, 2026');
    press("2 o'clock");
    press('15 minutes'); // too early
    press('45 minutes');
    press('Done');
    expect(onDatePicked).toHaveBeenCalledWith(new Date(2026, 4, 12, 14, 45));
  });

  test('reports nothing when it is cancelled, and opens at its date again', () => {
    const onDatePicked = openWith({});
    press('May 20, 2026');
    press('Cancel');
    press('Visit');
    press('Done');
    expect(onDatePicked.mock.calls).toEqual([[new Date(2026, 4, 10)]]);
  });

  test('opens today, also just before midnight', () => {
    jest.setSystemTime(new Date(2026, 4, 10, 23, 57));
    const onDatePicked = openWith({ date: undefined, mode: 'datetime' });
    press('Done');
    expect(onDatePicked).toHaveBeenCalledWith(new Date(2026, 4, 10, 23, 55));
  });

  test('opens in the month of the next day that is offered', () => {
    jest.setSystemTime(new Date(2026, 3, 1, 12));
    const onDatePicked = openWith({ date: undefined, allowedDays: [31] });
    press('May 31, 2026');
    press('Done');
    expect(onDatePicked).toHaveBeenCalledWith(new Date(2026, 4, 31));
  });

  test.each([true, false])(
    'confirms no refused day that it was opened with (as a calendar: %s)',
    (isCalendar) => {
      const onDatePicked = openWith({ isCalendar, disabledDays: [10] });
      press('Done');
      expect(onDatePicked).not.toHaveBeenCalled();
    },
  );
});

test('two taps choose a range, within its limits; the next one begins another', () => {
  const onRangePicked = jest.fn();
  function Example() {
    const [range, setRange] = useState<DayRange>({ first: '2026-05-20', last: '2026-05-22' });
    onRangePicked.mockImplementation(setRange);
    const limits = { minDate: '2026-05-05', minRangeDuration: 2, maxRangeDuration: 4 };
    return <CalendarV2 range={range} onRangePicked={onRangePicked} {...limits} />;
  }
  render(<Example />);
  for (const day of [4, 10, 11, 16, 14, 18, 12]) press(`May ${day}, 2026`);
  expect(onRangePicked.mock.calls.flat()).toEqual([
    { first: '2026-05-10' },
    { first: '2026-05-11' }, // too short
    { first: '2026-05-16' }, // too long
    { first: '2026-05-14' }, // backwards
    { first: '2026-05-14', last: '2026-05-18' },
    { first: '2026-05-12' },
  ]);
});
