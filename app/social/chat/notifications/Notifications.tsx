import { Text, View } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';
import { NotificationsContainer } from './NotificationsContainer';

export const Notifications = () => (
  <View style={styles.screen}>
    <Text role="heading" style={styles.band}>
      Notifications
    </Text>
    <NotificationsContainer />
  </View>
);

const { space, text, theme } = appStyles;
const styles = createThemedStyles({
  screen: { flex: 1, backgroundColor: theme.background },
  band: {
    ...text.rowTitle,
    paddingVertical: space.m,
    paddingHorizontal: space.l,
    color: theme.primaryDark25,
    backgroundColor: theme.primaryLight15,
  },
});
