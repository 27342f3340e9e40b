import { ActivityIndicator, Text, View } from 'react-native';
import { Touchable } from '@core/views/buttons/Touchable';
import { Icon, type IconName } from '@core/views/pictures/Icon';
import { appStyles, createThemedStyles } from '@/theme';

type Props = { icon: IconName; title: string; text: string; isLoading?: boolean; onPress: () => void };

/** A way to add a bank account without typing its numbers. */
export const WayCard = ({ icon, title, text: explanation, isLoading = false, onPress }: Props) => (
  <Touchable
    accessibilityLabel={title}
    accessibilityHint={explanation}
    aria-busy={isLoading}
    disabled={isLoading}
    onPress={onPress}
    style={styles.card}
  >
    <View style={styles.circle}>
      {isLoading ? (
        <ActivityIndicator color={appStyles.theme.getOnPrimary()} />
      ) : (
        <Icon name={icon} size={24} color={appStyles.theme.getOnPrimary()} />
      )}
    </View>
    <View style={styles.texts}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.text}>{explanation}</Text>
    </View>
  </Touchable>
);

const { radius, space, text, theme } = appStyles;
const styles = createThemedStyles({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.m,
    borderRadius: radius.m,
    backgroundColor: theme.accentLight15,
  },
  circle: {
    width: 48,
    height: 48,
    borderRadius: radius.round,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.primary,
  },
  texts: { flex: 1 },
  title: text.rowTitle,
  text: text.small,
});
