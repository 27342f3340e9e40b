import { Text, View } from 'react-native';
import { Icon } from '@core/views/pictures/Icon';
import { appStyles, createThemedStyles } from '@/theme';

export const ReauthTitle = () => (
  <View style={styles.title}>
    <Icon name="warning" size={40} color={appStyles.theme.getWarning()} />
    <Text role="heading" style={styles.text}>
      Reauthorization Needed
    </Text>
  </View>
);

const { space, text } = appStyles;
const styles = createThemedStyles({
  title: { alignItems: 'center', gap: space.s },
  text: { ...text.sectionTitle, textAlign: 'center' },
});
