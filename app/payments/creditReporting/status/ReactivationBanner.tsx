import { Text, View } from 'react-native';
import { Icon } from '@core/views/pictures/Icon';
import { appStyles, createThemedStyles } from '@/theme';
import { ImageButton } from '../ImageButton';

/** For residents who have left credit reporting. */
export const ReactivationBanner = ({ onReactivate }: { onReactivate: () => void }) => (
  <View style={styles.band}>
    <View style={styles.texts}>
      <Text role="heading" style={styles.title}>
        {"Don't Miss Out"}
      </Text>
      <Text style={styles.text}>Get Credit for Your Payments!</Text>
      <ImageButton text="Reactivate" onPress={onReactivate} />
    </View>
    <Icon name="trending-up" size={72} color={appStyles.theme.getPrimaryText()} />
  </View>
);

const { color, space, text } = appStyles;
const styles = createThemedStyles({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.l,
    backgroundColor: color.reactivate_banner_bg,
  },
  texts: { flex: 1, gap: space.s },
  title: { ...text.screenTitle, ...text.strong },
  text: text.label,
});
