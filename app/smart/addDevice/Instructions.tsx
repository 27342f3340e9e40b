import { Text, View } from 'react-native';
import { Line } from '@/components/cards/Line';
import { appStyles, createThemedStyles } from '@/theme';

export const Instructions = ({ data }: { data: readonly { text: string }[] }) => (
  <View style={styles.list}>
    {data.map(({ text }, index) => (
      <View key={text}>
        {index > 0 && <Line />}
        <View style={styles.row}>
          <Text style={styles.number}>{index + 1}.</Text>
          <Text style={styles.text}>{text}</Text>
        </View>
      </View>
    ))}
  </View>
);

const { dimension, space, text, theme } = appStyles;
const styles = createThemedStyles({
  list: { flexGrow: 1, alignSelf: 'stretch' },
  row: { flexDirection: 'row', gap: space.s, paddingVertical: 0.025 * dimension.fullHeight },
  number: { ...text.label, width: (2 * space.s + space.xs) * appStyles.fontScale, color: theme.primaryText },
  text: { ...text.body, flex: 1 },
});
