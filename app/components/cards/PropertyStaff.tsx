import React from 'react';
import { Text, View } from 'react-native';
import { navigation } from '@core/services/navigation';
import { appStyles, createThemedStyles } from '@/theme';
import { cardTexts } from './cardTexts';
import { CircleAvatar } from '../people/CircleAvatar';
import { InfoCard, wavePositions } from './InfoCard';
import { Line } from './Line';
import { TouchableNative } from '../buttons/TouchableNative';

export type StaffMember = { name?: string; title?: string; picture?: string | null; bio?: string };

/** The property manager's team. A press opens a member's profile. */
export const PropertyStaff = ({ data }: { data: readonly StaffMember[] }) => (
  <InfoCard wavePosition={wavePositions.NONE} style={styles.card}>
    <View style={[styles.accent, !appStyles.theme.isDefault() && styles.ownColor]} />
    <Text style={[cardTexts.small, styles.label]}>Property Team</Text>
    {data.map(({ name, title, picture, bio }, index) => (
      <TouchableNative
        key={index}
        accessibilityLabel={[name, title].filter(Boolean).join(', ')}
        onPress={() => navigation.navigate('SimpleProfile', { profile: { name, title, picture, bio } })}
        style={styles.member}
      >
        <CircleAvatar imageURI={picture} containerStyle={styles.avatar} imageStyle={styles.picture} />
        <View style={styles.texts}>
          <Text numberOfLines={appStyles.oneLine} style={cardTexts.bold}>
            {name}
          </Text>
          <Line style={styles.line} />
          <Text style={cardTexts.small}>{title}</Text>
        </View>
      </TouchableNative>
    ))}
  </InfoCard>
);

const { dimension, radius, space, theme } = appStyles;
const PICTURE = 0.15 * dimension.fullWidth;
const styles = createThemedStyles({
  card: { paddingVertical: space.m },
  accent: {
    position: 'absolute',
    top: -space.xs,
    right: -space.xs,
    width: 0.48 * dimension.fullWidth,
    height: space.s,
    borderRadius: radius.s,
    backgroundColor: theme.warning,
  },
  ownColor: { backgroundColor: theme.accent },
  label: { paddingHorizontal: space.m, marginBottom: space.s },
  member: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingVertical: space.s,
    paddingHorizontal: space.m,
  },
  avatar: { marginLeft: 0 },
  picture: { width: PICTURE, height: PICTURE },
  texts: { flex: 1, justifyContent: 'center' },
  line: { width: 0.07 * dimension.fullWidth, marginVertical: space.xs, backgroundColor: theme.primary },
});
