import { StyleSheet, Text, View } from 'react-native';
import type { CalendarLook } from './CellGrid';

const names = ['S', 'M', 'T', 'W', 'Th', 'F', 'S'];
export const WEEKDAY_HEIGHT = 24;

/** Above the columns of a week. Each day says its whole date to screen readers. */
export const WeekdayNames = ({ look }: { look: CalendarLook }) => (
  <View style={styles.row} aria-hidden>
    {names.map((name, index) => (
      <Text
        key={index}
        style={[
          styles.name,
          { fontFamily: look.textDayHeaderFontFamily, fontSize: look.textDayHeaderFontSize ?? 12 },
        ]}
      >
        {name}
      </Text>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1, height: WEEKDAY_HEIGHT, textAlign: 'center', color: '#707070' },
});
