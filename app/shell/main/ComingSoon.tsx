import { Text, View } from 'react-native';
import { useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Icon } from '@core/views/pictures/Icon';
import { space } from '@core/styles/tokens';
import { appStyles, createThemedStyles } from '@/theme';
import { getTabScreenNavigationOptions } from '@/navigation/headers/getTabScreenNavigationOptions';

const ComingSoon = () => (
  <View style={styles.screen}>
    <View style={styles.badge}>
      <Icon name="sparkles-outline" size={36} color={appStyles.theme.getAccentDark25()} />
    </View>
    <Text style={styles.title}>Coming soon</Text>
    <Text style={styles.text}>We’re getting this part ready for you.</Text>
  </View>
);

const Stack = createNativeStackNavigator();

/** Keeps the place of a feature's stack until it is there. */
export default function ComingSoonNavigator() {
  const { name } = useRoute();
  return (
    <Stack.Navigator>
      <Stack.Screen name={name} component={ComingSoon} options={getTabScreenNavigationOptions} />
    </Stack.Navigator>
  );
}

const { text, theme } = appStyles;

const styles = createThemedStyles({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: space.xl, gap: space.s },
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
