import { Text, View } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';

/** Names the partner that does the reporting. */
export const LevelCreditHeaderRight = () => (
  <View style={styles.box}>
    <Text maxFontSizeMultiplier={1.1} style={styles.small}>
      powered by
    </Text>
    <Text maxFontSizeMultiplier={1.1} style={styles.name}>
      LevelCredit
    </Text>
  </View>
);

const { space, text } = appStyles;
const styles = createThemedStyles({
  box: { alignItems: 'flex-end', marginRight: space.m },
  small: { ...text.caption, lineHeight: undefined },
  name: { ...text.tag, ...text.strong },
});
