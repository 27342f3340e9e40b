import { Text, View } from 'react-native';
import { DropDown } from '@/components/fields/DropDown';
import { appStyles, createThemedStyles } from '@/theme';
import { formatMinutes, type Minutes, writeDay } from '../parts/clock';
import { isFullFacility } from '../schedule/facilityDay';
import { type Choice, type Draft, getHours, isAvailable } from './booking';
import { FIELD_WIDTH } from './GuestsField';
import { Hint } from './Hint';

type Props = { choice: Choice; draft: Draft };

const write = (...times: (Minutes | undefined)[]) =>
  times.flatMap((time) => (time === undefined ? [] : formatMinutes(time))).join(' - ');

export function Heading({ choice, draft }: Props) {
  const hours =
    'stay' in choice
      ? undefined
      : isFullFacility(choice.day.facility)
        ? getHours(choice.day, draft)
        : choice.slot;
  return (
    <View>
      <View style={styles.heading}>
        <Text role="heading" style={styles.title}>
          New Reservation
        </Text>
        {hours && <Text style={styles.time}>{write(hours.start, hours.end)}</Text>}
      </View>
      {'day' in choice && <Text style={styles.time}>{writeDay(choice.day.day)}</Text>}
      {!isAvailable(choice, draft) && <Text style={styles.taken}>This time is not available.</Text>}
    </View>
  );
}

/** Start and end can be chosen only when the whole facility is reserved. */
export function HoursFields({
  choice,
  draft,
  onChange,
}: Props & { onChange: (part: Partial<Draft>) => void }) {
  if ('stay' in choice || !isFullFacility(choice.day.facility)) return null;
  const { starts, ends, start, end } = getHours(choice.day, draft);
  return (
    <>
      <DropDown
        look="outlined"
        title="Start Time*"
        style={{ width: FIELD_WIDTH }}
        options={starts}
        value={write(start)}
        onSelect={({ id }) => onChange({ start: id })}
      />
      <View>
        <DropDown
          look="outlined"
          title="End Time*"
          style={{ width: FIELD_WIDTH }}
          options={ends}
          value={write(end)}
          onSelect={({ id }) => onChange({ end: id })}
        />
        {end === undefined && ends.length > 0 && <Hint>Please choose an end time.</Hint>}
      </View>
    </>
  );
}

const { space, text, theme } = appStyles;
const styles = createThemedStyles({
  heading: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: space.m,
  },
  title: text.sectionTitle,
  time: text.label,
  taken: { ...text.label, marginTop: space.xs, color: theme.errorText },
});
