import { Text, View } from 'react-native';
import type { Facility } from '@core/api/types';
import { DropDown } from '@/components/fields/DropDown';
import { createThemedStyles, appStyles } from '@/theme';
import { asksForGuests, type Choice, getGuestOptions } from './booking';
import { Hint } from './Hint';

type Props = {
  facility: Facility;
  choice: Choice;
  /** The group's size, including the resident. */
  value?: number;
  onChange: (groupSize: number) => void;
};

export const FIELD_WIDTH = 0.85 * appStyles.dimension.fullWidth;

export function GuestsField({ facility, choice, value, onChange }: Props) {
  if (facility.amenityType === 'item')
    return <Text style={styles.note}>This reservation is for 1 {facility.name || 'item'}.</Text>;
  if (!asksForGuests(facility))
    return <Text style={styles.note}>This reservation is for the resident only.</Text>;
  const options = getGuestOptions(facility, choice);
  const chosen = options.find(({ id, disabled }) => id === value && !disabled);
  return (
    <View>
      <DropDown
        look="outlined"
        title="Guests"
        style={{ width: FIELD_WIDTH }}
        options={options}
        value={chosen?.name}
        onSelect={({ id }) => onChange(id)}
      />
      {!chosen && <Hint>Please choose how many people are coming.</Hint>}
    </View>
  );
}

const { radius, space, text, theme } = appStyles;
const styles = createThemedStyles({
  note: {
    ...text.label,
    padding: space.m,
    borderRadius: radius.s,
    backgroundColor: theme.accentLight15,
    textAlign: 'center',
  },
});
