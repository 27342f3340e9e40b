import { Image, ScrollView, View } from 'react-native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { api } from '@core/api';
import type { Amenity } from '@core/api/types';
import { tracker } from '@core/services/tracker';
import { EndSpace } from '@core/views/lists/EndSpace';
import { Hyperlink } from '@/components/cards/Hyperlink';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { ScreenWithStickyButton } from '@/components/screens/ScreenWithStickyButton';
import { useAppSelector } from '@/store/hooks';
import { useServerData } from '@/store/hooks/server';
import { unitSelector } from '@/store/unit/selectors';
import { appStyles, createThemedStyles } from '@/theme';
import { appMessages } from '@/vocabulary/appMessages';
import type { AmenitiesParams } from '../routes';

type Props = NativeStackScreenProps<AmenitiesParams, 'AmenityDetails'>;

export default function AmenityDetails({ navigation, route }: Props) {
  const { amenityId } = route.params;
  const propertyId = useAppSelector(unitSelector.getPropertyId);
  const amenity = useServerData(
    () => api.getSingleAmenity(propertyId, amenityId),
    appMessages.failedToFetchAmenityDetails,
  );
  return (
    <WhenLoaded answer={amenity} failure="This amenity could not be loaded.">
      {(data) => (
        <Details
          amenity={data}
          reserve={() => {
            tracker.logEvent('AMENITY_RESERVE_DETAILS_CLICKED');
            navigation.navigate('AmenityReserveForm', { amenityId, amenityName: data.name });
          }}
        />
      )}
    </WhenLoaded>
  );
}

type DetailsProps = { amenity: Amenity; reserve: () => void };

function Details({ amenity: { type, photos, description }, reserve }: DetailsProps) {
  const content = (
    <>
      {photos?.main && <Image source={{ uri: photos.main }} style={styles.photo} aria-hidden />}
      <View style={styles.texts}>
        <Hyperlink style={styles.description}>{description}</Hyperlink>
      </View>
    </>
  );
  if (type !== 'reservable')
    return (
      <ScrollView style={styles.screen}>
        {content}
        <EndSpace />
      </ScrollView>
    );
  return (
    <ScreenWithStickyButton buttonText="Reserve" onPress={reserve}>
      {content}
    </ScreenWithStickyButton>
  );
}

const { color, dimension, text, theme } = appStyles;
const styles = createThemedStyles({
  screen: { flex: 1, backgroundColor: color.screenBg },
  photo: { width: dimension.fullWidth, height: 0.25 * dimension.fullHeight },
  texts: { padding: 0.05 * dimension.fullWidth },
  description: { ...text.body, color: theme.text1 },
});
