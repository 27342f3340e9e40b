import React, { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DateTime } from 'luxon';
import { isRefused, toDate, toDay, type Day, type DayLimits } from '@core/utils/days';
import { TapGuard } from '@core/views/overlays/TapGuard';
import { appStyles } from '@/theme';
import { CellGrid } from './CellGrid';
import { DAY_CHOOSER_HEIGHT, DayChooser } from './DayChooser';
import { PickerSheet } from './PickerSheet';
import { formatMinutes, TimeChooser } from './TimeChooser';

type Limits = { minimumDate?: Date; maximumDate?: Date } & Omit<DayLimits, 'minimumDay' | 'maximumDay'>;

export type DateTimePickerProps = Limits & {
  isVisible: boolean;
  mode?: 'date' | 'time' | 'datetime';
  /** The date at which the picker opens. Defaults to now. */
  date?: Date;
  onConfirm: (date: Date) => void;
  onCancel: () => void;
};

const labels = { date: 'Date', time: 'Time', datetime: 'Date and time' };

type Step = 'date' | 'time';
type Picked = { day?: Day; minutes: number };

const STEP = 5 * 60_000;
const LAST_MINUTE = 24 * 60 - 1;
const minutesOf = (date: Date) => date.getHours() * 60 + date.getMinutes();

/** The current time, rounded up to five minutes unless that is tomorrow. */
function getNextStep(): Date {
  const now = new Date();
  const next = new Date(Math.ceil(now.getTime() / STEP) * STEP);
  return toDay(next) === toDay(now) ? next : new Date(next.getTime() - STEP);
}

function getStart({ date, minimumDate, maximumDate, ...lists }: Limits & { date?: Date }): Picked {
  let start = date ?? getNextStep();
  if (minimumDate && start < minimumDate) start = minimumDate;
  if (maximumDate && start > maximumDate) start = maximumDate;
  const day = toDay(start);
  return { day: isRefused(day, lists) ? undefined : day, minutes: minutesOf(start) };
}

/** Picks a day, a time or both. With both, choosing the day leads on to the time. */
export function DateTimePicker(props: DateTimePickerProps) {
  const { isVisible, mode = 'date', onConfirm, onCancel } = props;
  const { minimumDate, maximumDate, allowedDays, disabledDays } = props;
  const [wasVisible, setWasVisible] = useState(false);
  const [picked, setPicked] = useState<Picked>({ minutes: 0 });
  const [step, setStep] = useState<Step>('date');
  if (isVisible !== wasVisible) {
    setWasVisible(isVisible);
    if (isVisible) {
      setPicked(getStart(props));
      setStep(mode === 'time' ? 'time' : 'date');
    }
  }

  const { day, minutes } = picked;
  const minimumDay = minimumDate && toDay(minimumDate);
  const maximumDay = maximumDate && toDay(maximumDate);
  const earliest = (of: Day) => (minimumDate && of === minimumDay ? minutesOf(minimumDate) : 0);
  const latest = (of: Day) => (maximumDate && of === maximumDay ? minutesOf(maximumDate) : LAST_MINUTE);

  const pickDay = (next: Day) => {
    setPicked({ day: next, minutes: Math.min(Math.max(minutes, earliest(next)), latest(next)) });
    if (mode === 'datetime') setStep('time');
  };
  const confirm = () => {
    if (!day) return;
    const result = toDate(day);
    if (mode !== 'date') result.setHours(0, minutes);
    onConfirm(result);
  };

  return (
    <PickerSheet
      isVisible={isVisible}
      label={labels[mode]}
      onCancel={onCancel}
      onDone={confirm}
      isDoneDisabled={!day}
    >
      {mode === 'datetime' && (
        <View style={styles.steps}>
          <CellGrid<Step>
            testID="step"
            columns={2}
            selected={step}
            onSelect={setStep}
            cells={[
              { value: 'date', text: day ? DateTime.fromISO(day).toFormat('ccc, LLL d') : 'Date' },
              { value: 'time', text: formatMinutes(minutes), disabled: !day },
            ]}
          />
        </View>
      )}
      {step === 'time' && day ? (
        <View style={mode === 'datetime' && styles.time}>
          <TimeChooser
            value={minutes}
            onChange={(next) => setPicked({ day, minutes: next })}
            minimum={earliest(day)}
            maximum={latest(day)}
          />
        </View>
      ) : (
        <DayChooser
          {...{ minimumDay, maximumDay, allowedDays, disabledDays }}
          value={day}
          onChange={pickDay}
        />
      )}
      <TapGuard key={step} />
    </PickerSheet>
  );
}

const styles = StyleSheet.create({
  steps: { marginBottom: appStyles.space.s },
  time: { minHeight: DAY_CHOOSER_HEIGHT }, // the sheet stays where it is
});
