import { Text, View } from 'react-native';
import { Touchable } from '@core/views/buttons/Touchable';
import { appStyles, createThemedStyles } from '@/theme';
import { accentLine, cardFrame } from '../parts/cardFrame';

type Props = { title: string; action: string; description: string; onPress: () => void };

/** Opens a part of the marketplace. */
export const GenericCard = ({ title, action, description, onPress }: Props) => (
  <Touchable onPress={onPress} style={styles.card}>
    <View style={styles.top}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.view}>view</Text>
    </View>
    <Text style={styles.action}>{action}</Text>
    <View style={styles.line} />
    <Text style={styles.description}>{description}</Text>
  </Touchable>
);

const { space, text, theme } = appStyles;
const styles = createThemedStyles({
  card: { ...cardFrame, gap: space.s },
  top: { flexDirection: 'row', justifyContent: 'space-between' },
  title: text.body,
  view: { ...text.label, color: theme.primaryText },
  action: { ...text.rowTitle, ...text.strong },
  line: { ...accentLine, marginBottom: space.xs },
  description: text.body,
});
