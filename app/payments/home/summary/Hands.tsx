import { View } from 'react-native';
import { Icon } from '@core/views/pictures/Icon';
import { appStyles, createThemedStyles } from '@/theme';

/** A high five, for accounts without a balance. */
export const Hands = () => (
  <View style={styles.circle}>
    <Icon name="hand-right" size={40} color={appStyles.theme.getPrimaryText()} style={styles.left} />
    <Icon name="hand-left" size={40} color={appStyles.theme.getAccent()} style={styles.right} />
  </View>
);

const styles = createThemedStyles({
  circle: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    width: 96,
    height: 96,
    borderRadius: 48,
    backgroundColor: appStyles.theme.accentLight15,
  },
  left: { transform: [{ rotate: '12deg' }], marginRight: -6 },
  right: { transform: [{ rotate: '-12deg' }], marginLeft: -6 },
});
