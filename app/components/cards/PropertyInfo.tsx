import React from 'react';
import { Text, View } from 'react-native';
import { string } from '@core/utils/string';
import { appStyles, createThemedStyles } from '@/theme';
import { cardTexts } from './cardTexts';
import { InfoCard, wavePositions } from './InfoCard';

export type PropertyData = {
  propertyName?: string;
  addressLine1?: string;
  addressLine2?: string;
  city?: string;
  state?: string;
  zipCode?: string;
  phoneNumber?: string;
  officeHours?: string;
  pms?: string;
};

/** Where the property's office is, and when it is open. */
export function PropertyInfo({ data }: { data: PropertyData }) {
  const { propertyName, addressLine1, addressLine2, city, state, zipCode, phoneNumber, officeHours } = data;
  const town =
    city && state && zipCode && `${string.humanizeString(city)}, ${string.toUpperCase(state)} ${zipCode}`;
  const lines = [addressLine1, addressLine2, town, phoneNumber].filter(Boolean);
  return (
    <View>
      <View style={[styles.accent, !appStyles.theme.isDefault() && styles.ownColor]} />
      <InfoCard wavePosition={wavePositions.NONE} style={styles.card}>
        <Text style={cardTexts.small}>General Info</Text>
        <View style={styles.columns}>
          <View style={styles.left}>
            <Text style={cardTexts.large}>{string.humanizeString(propertyName)}</Text>
            {lines.map((line) => (
              <Text key={line} style={cardTexts.small}>
                {line}
              </Text>
            ))}
          </View>
          {!!officeHours && (
            <View style={styles.right}>
              <Text style={[cardTexts.bold, styles.hours]}>Office Hours</Text>
              <Text style={[cardTexts.small, styles.hours]}>{officeHours}</Text>
            </View>
          )}
        </View>
      </InfoCard>
    </View>
  );
}

const { dimension, radius, space, theme } = appStyles;
const styles = createThemedStyles({
  accent: {
    position: 'absolute',
    top: 0,
    right: 0.04 * dimension.fullWidth,
    width: 0.24 * dimension.fullWidth,
    height: 0.1 * dimension.fullHeight,
    borderRadius: radius.s,
    backgroundColor: theme.accent,
  },
  ownColor: { backgroundColor: theme.primary },
  card: { padding: space.m },
  columns: { ...appStyles.splitRow, alignItems: 'flex-start', marginTop: space.s },
  left: { flexGrow: 1, flexShrink: 1, flexBasis: '45%', alignItems: 'flex-start' },
  right: { ...appStyles.splitEnd, maxWidth: `${50 * appStyles.fontScale}%` }, // room for "9:00 AM to 6:00 PM" in one line
  hours: { textAlign: 'right' },
});
