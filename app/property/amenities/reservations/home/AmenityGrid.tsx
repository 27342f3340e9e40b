import { View } from 'react-native';
import type { Facility } from '@core/api/types';
import { EmptyBackgroundWithMessage } from '@/components/screens/EmptyBackgroundWithMessage';
import { useAppSelector } from '@/store/hooks';
import { appStyles } from '@/theme';
import { amenitySelector } from '../../state/selectors';
import { AmenityCard } from './AmenityCard';
import { orderAmenities } from './order';

type Props = {
  type: NonNullable<Facility['amenityType']>;
  facilities: readonly Facility[];
  open: (facility: Facility) => void;
};

export function AmenityGrid({ type, facilities, open }: Props) {
  const pinned = useAppSelector(amenitySelector.getPinned);
  if (facilities.length === 0)
    return (
      <EmptyBackgroundWithMessage
        message={`There are no Amenity Reservation ${type}s added for your property yet. Check back later.`}
      />
    );
  return (
    <View style={styles.grid}>
      {orderAmenities(facilities, pinned).map((facility) => (
        <AmenityCard key={facility.facilityUuid} facility={facility} onPress={() => open(facility)} />
      ))}
    </View>
  );
}

const { fullHeight, fullWidth } = appStyles.dimension;
const MARGIN = ((1 - 2 * 0.413) / 3) * fullWidth;
const styles = {
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: MARGIN,
    paddingTop: MARGIN,
    paddingHorizontal: MARGIN,
    paddingBottom: MARGIN + 0.04 * fullHeight,
  },
} as const;
