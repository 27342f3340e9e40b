import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Icon } from '@core/views/pictures/Icon';
import { appStyles, createThemedStyles } from '@/theme';

/** A card that lies on a picture of money. */
export function CashPicture({ children }: { children: ReactNode }) {
  const { getAccent, getOnPrimary } = appStyles.theme;
  return (
    <View>
      <View style={styles.picture}>
        <Icon name="storefront-outline" size={44} color={getOnPrimary()} />
        <Icon name="cash-outline" size={64} color={getAccent()} />
        <Icon name="home-outline" size={44} color={getOnPrimary()} />
      </View>
      <View style={styles.card}>{children}</View>
    </View>
  );
}

const { color, radius, space, theme } = appStyles;
const styles = createThemedStyles({
  picture: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    marginTop: -space.l,
    marginHorizontal: -space.l,
    paddingTop: space.l,
    paddingBottom: 2.5 * space.l,
    backgroundColor: theme.primary,
  },
  card: {
    ...appStyles.shadowStyle,
    marginTop: -1.5 * space.l,
    padding: space.l,
    gap: space.m,
    borderRadius: radius.m,
    backgroundColor: color.screenBg,
  },
});
