import { Text, View } from 'react-native';
import { Logo } from '@/components/cards/Logo';
import { appStyles, createThemedStyles } from '@/theme';
import { headerEdge } from './edge';
import { LOGO_HEIGHT, logoBox } from './headerStyles';

/** Says whose app it is where the property's own brand stands in front. */
export const TolvaHeaderRight = () => (
  <View role="img" aria-label="Powered by Tolva" style={[styles.box, logoBox]}>
    <Text style={styles.small} allowFontScaling={false} numberOfLines={1}>
      powered by
    </Text>
    <View style={styles.brand}>
      <Logo size={0.42 * LOGO_HEIGHT} color={appStyles.color.primary} />
      <Text style={styles.name} allowFontScaling={false}>
        tolva
      </Text>
    </View>
  </View>
);

const { color, font, theme } = appStyles;

const styles = createThemedStyles({
  box: { alignItems: 'flex-end', justifyContent: 'center', marginRight: headerEdge.picture },
  small: { fontFamily: font.type.medium, fontSize: 0.24 * LOGO_HEIGHT, color: theme.text2 },
  brand: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  name: { fontFamily: font.type.bold, fontSize: 0.42 * LOGO_HEIGHT, color: color.primary },
});
