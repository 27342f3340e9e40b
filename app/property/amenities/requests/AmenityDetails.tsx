import { Image, ScrollView, View } from 'react-native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { api } from '@core/api';
import { tracker } from '@core/services/tracker';
import { Hyperlink } from '@/components/cards/Hyperlink';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { TryAgain } from '@/components/loading/TryAgain';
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
  const { data, isFetching, isRefetching, refetch } = useServerData(
    () => api.getSingleAmenity(propertyId, amenityId),
    appMessages.failedToFetchAmenityDetails,
  );
  if (isFetching || (isRefetching && !data)) return <JumpingDots />;
  if (!data) return <TryAgain onRetry={refetch} />;

  const { name: amenityName, type, photos, description } = data;
  const content = (
    <>
      {photos?.main && <Image source={{ uri: photos.main }} style={styles.photo} aria-hidden />}
      <View style={styles.texts}>
        <Hyperlink style={styles.description}>{description}</Hyperlink>
      </View>
    </>
  );
  if (type !== 'reservable') return <ScrollView style={styles.screen}>{content}</ScrollView>;
  return (
    <ScreenWithStickyButton
      buttonText="Reserve"
      onPress={() => {
        tracker.logEvent('AMENITY_RESERVE_DETAILS_CLICKED');
        navigation.navigate('AmenityReserveForm', { amenityId, amenityName });
      }}
    >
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
