import { Text, View } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';

/** A status and its explanation. */
export const Note = ({ title, text: more }: { title: string; text: string }) => (
  <View style={styles.note}>
    <Text style={styles.title}>{title}</Text>
    <Text style={styles.text}>{more}</Text>
  </View>
);

const { space, text } = appStyles;
const styles = createThemedStyles({
  note: { gap: space.xs },
  title: { ...text.body, ...text.strong },
  text: text.body,
});
