import { Image, Text, View } from 'react-native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { api } from '@core/api';
import type { Amenity } from '@core/api/types';
import { tracker } from '@core/services/tracker';
import { List } from '@core/views/lists/List';
import { SolidButton } from '@/components/buttons/SolidButton';
import { TouchableNative } from '@/components/buttons/TouchableNative';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { EmptyBackgroundWithMessage } from '@/components/screens/EmptyBackgroundWithMessage';
import { useAppSelector } from '@/store/hooks';
import { useServerData } from '@/store/hooks/server';
import { unitSelector } from '@/store/unit/selectors';
import { appStyles, createThemedStyles } from '@/theme';
import { appMessages } from '@/vocabulary/appMessages';
import type { AmenitiesParams } from '../routes';

type Props = NativeStackScreenProps<AmenitiesParams, 'AmenitiesReserve'>;

export function Amenities({ navigation }: Props) {
  const propertyId = useAppSelector(unitSelector.getPropertyId);
  const amenities = useServerData(() => api.getAmenities(propertyId), appMessages.failedToFetchAmenities);
  return (
    <WhenLoaded answer={amenities} failure="The amenities could not be loaded.">
      {(data) => (
        <List
          data={data}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => {
            const params = { amenityId: item.id, amenityName: item.name };
            return (
              <AmenityCard
                amenity={item}
                open={() => {
                  tracker.logEvent('AMENITY_DETAILS_CLICKED');
                  navigation.navigate('AmenityDetails', params);
                }}
                reserve={() => {
                  tracker.logEvent('AMENITY_RESERVE_SUMMARY_CLICKED');
                  navigation.navigate('AmenityReserveForm', params);
                }}
              />
            );
          }}
          renderEmptyComponent={NoAmenities}
          refreshing={amenities.isRefetching}
          onRefresh={amenities.refetch}
          reachesEdge
          style={styles.list}
          contentContainerStyle={styles.cards}
        />
      )}
    </WhenLoaded>
  );
}

const NoAmenities = () => <EmptyBackgroundWithMessage message="There are currently no amenities" />;

type CardProps = { amenity: Amenity; open: () => void; reserve: () => void };

const AmenityCard = ({ amenity: { name, type, photos }, open, reserve }: CardProps) => (
  <View style={styles.card}>
    <TouchableNative accessibilityLabel={name} onPress={open} style={styles.about}>
      <Image source={{ uri: photos?.main }} style={styles.photo} aria-hidden />
      <Text
        style={[styles.name, type === 'reservable' && styles.besideButton]}
        numberOfLines={appStyles.oneLine}
      >
        {name}
      </Text>
    </TouchableNative>
    {type === 'reservable' && (
      <View style={styles.button}>
        <SolidButton small text="Reserve" width={0.3 * dimension.fullWidth} onPress={reserve} />
      </View>
    )}
  </View>
);

const { dimension, radius, shadowStyle, space, text, theme } = appStyles;
const WIDTH = 0.85 * dimension.fullWidth;
const ROW_HEIGHT = 32 + 2 * space.m;
const styles = createThemedStyles({
  list: { flex: 1, backgroundColor: theme.background },
  cards: { flexGrow: 1, alignItems: 'center', gap: space.l, paddingVertical: space.l },
  card: { width: WIDTH, borderRadius: radius.s, backgroundColor: 'white', ...shadowStyle },
  about: { borderRadius: radius.s, overflow: 'hidden' },
  photo: { width: WIDTH, height: 0.18 * dimension.fullHeight, backgroundColor: theme.line2 },
  name: {
    ...text.rowTitle,
    paddingVertical: (ROW_HEIGHT - text.rowTitle.lineHeight) / 2,
    paddingHorizontal: space.m,
  },
  besideButton: { width: '58%' },
  button: { position: 'absolute', right: space.m, bottom: 0, height: ROW_HEIGHT, justifyContent: 'center' },
});
