import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Icon } from '@core/views/pictures/Icon';
import { appStyles, createThemedStyles } from '@/theme';

type Props = { isUnreadable?: boolean; children: ReactNode };

/** Frames the photo of a check. A check mark shows that it is readable. */
export const CheckCard = ({ isUnreadable = false, children }: Props) => (
  <View style={[styles.card, isUnreadable && styles.unreadable]}>
    {!isUnreadable && (
      <View style={styles.mark}>
        <Icon name="checkmark-circle" size={28} color={appStyles.theme.getPrimaryText()} />
      </View>
    )}
    {children}
  </View>
);

const { radius, space, theme } = appStyles;
const styles = createThemedStyles({
  card: { gap: space.s, padding: space.m, borderRadius: radius.m, backgroundColor: theme.accentLight15 },
  unreadable: { backgroundColor: theme.line2 },
  mark: { position: 'absolute', top: -14, right: space.m, zIndex: 1 },
});
