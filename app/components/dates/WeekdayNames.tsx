import { StyleSheet, Text, View } from 'react-native';
import { appStyles } from '@/theme';

const names = ['S', 'M', 'T', 'W', 'Th', 'F', 'S'];
export const WEEKDAY_HEIGHT = 24;

/** Above the columns of a week. Each day says its whole date to screen readers. */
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
