import { Text, View } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';

export default function ChecklistSuccess() {
  return (
    <View style={styles.screen}>
      <Text role="heading" style={styles.title}>
        Success!
      </Text>
      <Text style={styles.text}>Your Checklist has been submitted</Text>
    </View>
  );
}

const { space, text } = appStyles;
const styles = createThemedStyles({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.s, padding: space.xl },
  title: text.screenTitle,
  text: { ...text.lead, textAlign: 'center' },
});
