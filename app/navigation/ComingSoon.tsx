import { Text, View } from 'react-native';
import { Icon } from '@core/views/pictures/Icon';
import { appStyles, createThemedStyles } from '@/theme';
import { WayBack } from './WayBack';

/** Keeps the place of a screen until it is there. */
export const ComingSoon = () => (
  <View style={styles.screen}>
    <WayBack />
    <View style={styles.content}>
      <View style={styles.badge}>
        <Icon name="sparkles-outline" size={36} color={appStyles.theme.getAccentDark25()} />
      </View>
      <Text style={styles.title}>Coming soon</Text>
      <Text style={styles.text}>We’re getting this part ready for you.</Text>
    </View>
  </View>
);

const { space, text, theme } = appStyles;

const styles = createThemedStyles({
  screen: { flex: 1 },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: space.xl, gap: space.s },
  badge: {
    width: 80,
    height: 80,
    borderRadius: 40,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: space.m,
    backgroundColor: theme.accentLight15,
  },
  title: { ...text.dialogTitle, ...text.strong },
  text: { ...text.body, textAlign: 'center' },
});
