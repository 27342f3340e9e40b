import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Drawing } from '@core/views/pictures/Drawing';
import { Icon, type IconName } from '@core/views/pictures/Icon';
import { Touchable } from '@core/views/buttons/Touchable';
import { appStyles, createThemedStyles } from '@/theme';

type Props = {
  icon: IconName;
  name: string;
  status: string;
  /** Two tiles share the row. */
  split: boolean;
  onPress: () => void;
  children?: ReactNode;
};

/** A kind of automatic payment. */
export const Tile = ({ icon, name, status, split, onPress, children }: Props) => (
  <Touchable
    accessibilityLabel={`${name.replace('\n', ' ')}: ${status}. View Details`}
    onPress={onPress}
    style={[styles.tile, split && styles.half]}
  >
    <View style={styles.corner}>
      <Drawing
        width={split ? 64 : 96}
        plane={[96, 72]}
        shapes={[
          { d: 'M96 0V72C84 40 40 52 0 0Z', fill: appStyles.theme.getAccentLight15() },
          { d: 'M96 0V40C80 22 62 26 44 0Z', fill: appStyles.theme.getAccent() },
        ]}
      />
    </View>
    <View style={styles.logo}>
      <Icon name={icon} size={split ? 20 : 24} color={appStyles.theme.getPrimaryText()} />
      <Text style={split ? styles.smallName : styles.name}>{name}</Text>
    </View>
    <Text numberOfLines={appStyles.oneLine} style={split ? styles.smallStatus : styles.status}>
      {status}
    </Text>
    <View style={styles.details}>
      <Text style={styles.link}>View Details</Text>
      <Icon name="arrow-forward" size={16} color={appStyles.theme.getPrimaryText()} />
    </View>
    {children}
  </Touchable>
);

const { color, dimension, radius, space, text, theme } = appStyles;
const styles = createThemedStyles({
  tile: {
    ...appStyles.shadowStyle,
    flex: 1,
    justifyContent: 'space-between',
    minHeight: 0.3973 * dimension.fullWidth,
    padding: space.m,
    borderRadius: radius.m,
    backgroundColor: color.screenBg,
  },
  half: { flexBasis: '48%' },
  corner: { position: 'absolute', top: 0, right: 0, borderTopRightRadius: radius.m, overflow: 'hidden' },
  logo: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  name: { ...text.label, flexShrink: 1 },
  smallName: { ...text.tag, flexShrink: 1, color: theme.text1 },
  status: { ...text.screenTitle, ...text.strong },
  smallStatus: { ...text.dialogTitle, ...text.strong },
  details: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  link: { ...text.label, color: theme.primaryText },
});
