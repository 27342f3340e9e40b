import { Text, View } from 'react-native';
import type { Facility } from '@core/api/types';
import { appStyles, createThemedStyles } from '@/theme';
import { getDetails } from './details';

export const AmenityDetail = ({ amenity }: { amenity: Facility }) => (
  <View style={styles.details}>
    {getDetails(amenity).map(({ label, text: said }) => (
      <Text key={label ?? said} style={styles.paragraph}>
        {label && <Text style={styles.label}>{label} </Text>}
        {said}
      </Text>
    ))}
  </View>
);

const { space, text } = appStyles;
const styles = createThemedStyles({
  details: { padding: space.l, gap: space.m },
  paragraph: text.body,
  label: text.strong,
});
