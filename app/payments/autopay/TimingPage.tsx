/*
 * Collects how often an autopay runs, its first day and its last month. The values live in the
 * caller's `Timing`, and each field reports just the part it changed. The only state here is
 * whether the resident has tried to continue: until then faults stay hidden, and afterwards they
 * are worked out anew on each render. Whether the wizard moves on isn't decided here; the reducer
 * runs the same `checkTiming` when it gets the confirmation.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { DropDown } from '@/components/fields/DropDown';
import { TextInputWithMask } from '@/components/fields/TextInputWithMask';
import { appStyles, createThemedStyles } from '@/theme';
import { maskSettings, maskTypes } from '../parts/forms/masks';
import { CheckBoxButton } from '../parts/CheckBoxButton';
import { HelpButton } from '../parts/HelpButton';
import { ScreenWithBottomButton } from '../parts/ScreenWithBottomButton';
import type { HeaderRight } from '../parts/ScrollViewWithAnimatedHeader';
import { FirstPayment } from './FirstPayment';
import { frequencies, getAllowedDays, checkTiming, type Timing } from './schedule';

type Props = {
  /**
   * May be incomplete while the resident types, for example with `lastMonth` at "03/2".
   */
  timing: Timing;
  /** Autopays run between these days of the month. */
  settings?: { startDay?: number; endDay?: number };
  /**
   * Hides the choice between "Indefinite" and "Set Date" when false. The month field then shows
   * only if `timing.isIndefinite` is false too, which `startWizard` ensures by setting it from the
   * property's configuration.
   */
  allowIndefinite: boolean;
  headerRight: HeaderRight;
  /**
   * Receives only the changed fields, which the reducer merges into the rest. Switching to
   * "Indefinite" and back therefore keeps the month that was typed.
   */
  onChange: (timing: Partial<Timing>) => void;
  onBack: () => void;
  onContinue: () => void;
};

/** Frequency, first payment and last payment. */
export function TimingPage({ timing, settings, allowIndefinite, onChange, ...page }: Props) {
  const { frequency, firstDay, isIndefinite, lastMonth } = timing;
  // Never set back to false while the page is mounted, so after the first press a new fault shows
  // as soon as an entry causes it.
  const [isChecked, setChecked] = useState(false);
  const checked = checkTiming(timing);
  // `checkTiming` reports one fault at a time, the first day before the last month. Without a
  // first day and with "13/2027" as the month, only the calendar is marked; once a day is chosen,
  // the message moves to the month field. That is why the two fields test `firstDay` in opposite
  // ways.
  const error = isChecked && 'fault' in checked ? checked.fault : undefined;
  return (
    <ScreenWithBottomButton
      headerText="Specify when you would like the autopay to happen"
      headerRight={page.headerRight}
      onBackPress={page.onBack}
      onPress={() => {
        // Set on each press, valid or not. If the reducer refuses the timing, the page stays and
        // this makes the reason visible; if it accepts, there is no fault to show.
        setChecked(true);
        page.onContinue();
      }}
    >
      <View style={styles.content}>
        <DropDown
          title="Frequency"
          titleStyle={styles.label}
          defaultText="Select"
          value={frequency}
          options={frequencies}
          onSelect={(chosen) => onChange({ frequency: chosen })}
          style={styles.wide}
        />
        <View style={styles.block}>
          <View style={styles.row}>
            <Text style={styles.label}>First Payment</Text>
            <HelpButton
              about="First Payment"
              text="Payment will reoccur on the selected Calendar day of the month"
            />
          </View>
          <FirstPayment
            day={firstDay}
            hasError={!!error && !firstDay}
            allowedDays={getAllowedDays(settings)}
            onChange={(day) => onChange({ firstDay: day })}
          />
        </View>
        <View style={styles.block}>
          <View style={styles.row}>
            <Text style={styles.label}>Last Payment</Text>
            {!isIndefinite && (
              <HelpButton about="Last Payment" text="Final payment will occur in chosen month and year" />
            )}
          </View>
          {allowIndefinite && (
            <View role="radiogroup" aria-label="Last Payment" style={[styles.row, styles.choices]}>
              <CheckBoxButton
                small
                title="Indefinite"
                checked={isIndefinite}
                onPress={() => onChange({ isIndefinite: true })}
              />
              <CheckBoxButton
                small
                title="Set Date"
                checked={!isIndefinite}
                onPress={() => onChange({ isIndefinite: false })}
              />
            </View>
          )}
          {!isIndefinite && (
            <TextInputWithMask
              autoFocus={allowIndefinite} // it appears when "Set Date" is chosen
              aria-label="Last Payment"
              {...(error && firstDay && { error })}
              maskType={maskTypes.CUSTOM}
              maskOptions={{ mask: maskSettings.monthAndYear }}
              placeholder="mm/yyyy"
              value={lastMonth}
              onChangeMaskValue={(text) => onChange({ lastMonth: text })}
              style={styles.wide}
            />
          )}
        </View>
      </View>
    </ScreenWithBottomButton>
  );
}

const { space, text } = appStyles;
const styles = createThemedStyles({
  content: { gap: space.l },
  block: { gap: space.s },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  choices: { flexWrap: 'wrap' },
  label: text.rowTitle,
  wide: { width: '100%' },
});
