import { Text, View } from 'react-native';
import { Logo } from '@/components/cards/Logo';
import { appStyles, createThemedStyles } from '@/theme';
import { headerEdge } from './edge';
import { LOGO_HEIGHT, logoBox } from './headerStyles';

/** The app's own name, shown if the header has the property's logo. */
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
