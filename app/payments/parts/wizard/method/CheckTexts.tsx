import { Text, View } from 'react-native';
import { Icon } from '@core/views/pictures/Icon';
import { appStyles, createThemedStyles } from '@/theme';

/** Advantages, each with a check mark. */
export const CheckTexts = ({ texts }: { texts: readonly string[] }) => (
  <View style={styles.texts}>
    {texts.map((text) => (
      <View key={text} style={styles.row}>
        <Icon name="checkmark" size={18} color={appStyles.theme.getAccentDark25()} />
        <Text style={styles.text}>{text}</Text>
      </View>
    ))}
  </View>
);

const { space, text } = appStyles;
const styles = createThemedStyles({
  texts: { gap: space.xs },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  text: { ...text.body, flexShrink: 1 },
});
