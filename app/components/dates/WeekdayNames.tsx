import { StyleSheet, Text, View } from 'react-native';
import { appStyles } from '@/theme';

const names = ['S', 'M', 'T', 'W', 'Th', 'F', 'S'];
export const WEEKDAY_HEIGHT = 24;

/** The head of a calendar. Hidden from screen readers: each day names its whole date. */
export const WeekdayNames = () => (
  <View style={styles.row} aria-hidden>
    {names.map((name, index) => (
      <Text key={index} style={styles.name}>
        {name}
      </Text>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  name: {
    flex: 1,
    height: WEEKDAY_HEIGHT,
    textAlign: 'center',
    fontFamily: appStyles.font.type.medium,
    fontSize: 12,
    color: '#707070',
  },
});
