import React from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Icon, type IconName } from '@core/views/pictures/Icon';
import { appStyles, createThemedStyles } from '@/theme';

type Props = { size: number; icon?: IconName; style?: StyleProp<ViewStyle> };

/** Stands for a person, or what the icon shows, without a picture. */
export const DefaultAvatar = ({ size, icon = 'person', style }: Props) => (
  <View style={[styles.box, { width: size, height: size }, style]}>
    <Icon name={icon} size={0.56 * size} color={appStyles.theme.getPrimaryText()} />
  </View>
);

const styles = createThemedStyles({
  box: { alignItems: 'center', justifyContent: 'center', backgroundColor: appStyles.theme.primaryLight15 },
});
