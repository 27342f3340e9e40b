import { Text } from 'react-native';
import { Touchable } from '@core/views/buttons/Touchable';
import { Icon, type IconName } from '@core/views/pictures/Icon';
import { appStyles, createThemedStyles } from '@/theme';

type Props = { text: string; icon?: IconName; onPress: () => void };

/** For secondary actions. */
export const LightButton = ({ text, icon, onPress }: Props) => (
  <Touchable accessibilityLabel={text} onPress={onPress} style={styles.button}>
    <Text style={styles.text}>{text}</Text>
    {icon && <Icon name={icon} size={20} color={appStyles.theme.getPrimaryDark25()} />}
  </Touchable>
);

const { radius, space, text, theme } = appStyles;
const styles = createThemedStyles({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.s,
    minHeight: appStyles.touchTarget,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderRadius: radius.s,
    backgroundColor: theme.accentLight15,
  },
  text: { ...text.label, flexShrink: 1, color: theme.primaryDark25 },
});
