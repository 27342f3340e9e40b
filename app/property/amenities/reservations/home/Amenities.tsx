import { ScrollView } from 'react-native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { api } from '@core/api';
import type { Facility } from '@core/api/types';
import { tracker } from '@core/services/tracker';
import { RefreshControl } from '@core/views/lists/RefreshControl';
import { IntroImage } from '@/components/cards/IntroImage';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { TabView } from '@/components/screens/TabView';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useServerData, useVisits } from '@/store/hooks/server';
import { unitSelector } from '@/store/unit/selectors';
import { appStyles } from '@/theme';
import { appMessages } from '@/vocabulary/appMessages';
import type { AmenitiesNewParams } from '../../routes';
import { amenityAction } from '../../state/actions';
import { AmenityGrid } from './AmenityGrid';
import { NextReservation } from './NextReservation';

type Props = NativeStackScreenProps<AmenitiesNewParams, 'AmenitiesNew'>;

export function Amenities({ navigation }: Props) {
  const dispatch = useAppDispatch();
  const propertyId = useAppSelector(unitSelector.getPropertyId);
  const amenities = useServerData(() => api.getAmenitiesList(propertyId), appMessages.failedToFetchAmenities);
  useVisits((ask) => ask(amenityAction.fetchAmenitySettings()));

  function refresh() {
    void amenities.refetch();
    dispatch(amenityAction.reservationsChanged()); // they may have been changed on another device
    dispatch(amenityAction.fetchAmenitySettings());
  }

  return (
    <WhenLoaded answer={amenities} failure="The amenities could not be loaded.">
      {(facilities) => (
        <ScrollView
          style={styles.screen}
          contentContainerStyle={styles.content}
          refreshControl={<RefreshControl refreshing={amenities.isRefetching} onRefresh={refresh} />}
        >
          <IntroImage
            image={require('@/assets/images/market_intro.png')}
            text="Amenities"
            imageStyle={styles.picture}
          />
          <NextReservation
            facilities={facilities}
            openAll={() => {
              tracker.logEvent('AMENITY_RESERVE_SUMMARY_CLICKED');
              navigation.navigate('Reservations');
            }}
          />
          <AmenityTabs
            facilities={facilities}
            open={({ facilityUuid }) => {
              tracker.logEvent('AMENITY_DETAILS_CLICKED');
              navigation.navigate('AmenitiesNewDetail', { amenityId: facilityUuid });
            }}
          />
        </ScrollView>
      )}
    </WhenLoaded>
  );
}

const tabs = [
  { key: 'space', title: 'Spaces' },
  { key: 'item', title: 'Items' },
] as const;

type TabsProps = { facilities: readonly Facility[]; open: (facility: Facility) => void };

/** Starts with "Items" if there are no spaces. */
function AmenityTabs({ facilities, open }: TabsProps) {
  const inTab = (type: string) => facilities.filter(({ amenityType }) => amenityType === type);
  const hasOnlyItems = inTab('space').length === 0 && inTab('item').length > 0;
  return (
    <TabView
      routes={tabs}
      index={hasOnlyItems ? 1 : 0}
      renderScene={({ route: { key } }) => <AmenityGrid type={key} facilities={inTab(key)} open={open} />}
    />
  );
}

const { color, dimension } = appStyles;
const styles = {
  screen: { flex: 1, backgroundColor: color.screenBg },
  content: { flexGrow: 1 },
  picture: { height: 0.18 * dimension.fullHeight },
} as const;
