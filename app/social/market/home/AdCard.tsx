import { Text } from 'react-native';
import { Touchable } from '@core/views/buttons/Touchable';
import { appStyles, createThemedStyles } from '@/theme';
import { cardFrame } from '../parts/cardFrame';

type Props = { description: string; actionText: string; onPress: () => void };

export const AdCard = ({ description, actionText, onPress }: Props) => (
  <Touchable onPress={onPress} style={styles.card}>
    <Text style={styles.description}>{description}</Text>
    <Text style={styles.action}>{actionText}</Text>
  </Touchable>
);

const { space, text, theme } = appStyles;
const styles = createThemedStyles({
  card: { ...cardFrame, gap: space.s },
  description: { ...text.body, color: theme.text1 },
  action: { ...text.label, alignSelf: 'flex-end', color: theme.primaryText },
});
