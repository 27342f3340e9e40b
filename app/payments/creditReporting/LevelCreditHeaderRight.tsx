import { Text, View } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';

/** Names the partner that does the reporting. */
export const LevelCreditHeaderRight = () => (
  <View style={styles.box}>
    <Text style={styles.small}>powered by</Text>
    <Text style={styles.name}>LevelCredit</Text>
  </View>
);

const { space, text } = appStyles;
const styles = createThemedStyles({
  box: { alignItems: 'flex-end', marginRight: space.m },
  small: { ...text.caption, lineHeight: undefined },
  name: { ...text.tag, ...text.strong },
});
