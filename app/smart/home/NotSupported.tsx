import { Text, View } from 'react-native';
import { Logo } from '@/components/cards/Logo';
import { appStyles, createThemedStyles } from '@/theme';

/** Shown when the property offers Tolva Smart, but this unit doesn't have it. */
export const NotSupported = () => (
  <View style={styles.screen}>
    <Text style={styles.title}>Sorry, you do not currently have Tolva Smart</Text>
    <Logo size={0.15 * appStyles.dimension.fullHeight} color={appStyles.theme.getText2()} />
    <Text style={styles.text}>
      If you would like to learn more about Tolva Smart, please contact your property manager.
    </Text>
  </View>
);

const { dimension, text, theme } = appStyles;
const styles = createThemedStyles({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 0.06 * dimension.fullHeight,
    paddingHorizontal: 0.1 * dimension.fullWidth,
    backgroundColor: theme.background,
  },
  title: { ...text.screenTitle, color: theme.text2, textAlign: 'center' },
  text: { ...text.body, textAlign: 'center' },
});
