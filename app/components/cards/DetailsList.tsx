import { Text, View } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';
import { Line } from './Line';

/** Names and their values, with a line under each. */
export const DetailsList = ({ data }: { data: readonly { name: string; value?: string }[] }) =>
  data.map(({ name, value }) => (
    <View key={name}>
      <View style={styles.row}>
        <Text style={styles.name}>{name}</Text>
        <Text style={styles.value}>{value}</Text>
      </View>
      <Line />
    </View>
  ));

const { text } = appStyles;
const styles = createThemedStyles({
  row: { ...appStyles.splitRow, paddingVertical: 12 },
  name: { ...text.body, flexShrink: 0 },
  value: { ...text.label, flexShrink: 1, minWidth: 0, textAlign: 'right' }, // long numbers break anywhere
});
