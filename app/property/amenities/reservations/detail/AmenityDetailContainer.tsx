import { type ReactNode, useState } from 'react';
import { Animated, View } from 'react-native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { api } from '@core/api';
import type { Facility } from '@core/api/types';
import { useParallax } from '@core/views/pictures/useParallax';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { TabView } from '@/components/screens/TabView';
import { useAppSelector } from '@/store/hooks';
import { useServerData } from '@/store/hooks/server';
import { unitSelector } from '@/store/unit/selectors';
import { appStyles, createThemedStyles } from '@/theme';
import { appMessages } from '@/vocabulary/appMessages';
import type { AmenitiesNewParams } from '../../routes';
import { PinButton } from '../parts/PinButton';
import { AmenitySchedule } from '../schedule/AmenitySchedule';
import { type Schedule, useSchedule } from '../schedule/useSchedule';
import { AmenityDetail } from './AmenityDetail';
import { ImageViewerSmall } from './ImageViewerSmall';

type Props = NativeStackScreenProps<AmenitiesNewParams, 'AmenitiesNewDetail'>;

export default function AmenityDetailContainer({ route }: Props) {
  const { amenityId } = route.params;
  const propertyId = useAppSelector(unitSelector.getPropertyId);
  const amenity = useServerData(
    () => api.getSingleAmenityNew(propertyId, amenityId),
    appMessages.failedToFetchAmenityDetails,
  );
  const schedule = useSchedule(amenityId);
  return (
    <WhenLoaded answer={amenity} failure="This amenity could not be loaded.">
      {(data) => <Amenity amenity={data} schedule={schedule} />}
    </WhenLoaded>
  );
}

const tabs = [
  { key: 'schedule', title: 'Schedule' },
  { key: 'details', title: 'Details' },
];

function Amenity({ amenity, schedule }: { amenity: Facility; schedule: Schedule }) {
  const [bottomComponent, setBottomComponent] = useState<ReactNode>();
  const { scroll, pictures } = useParallax();
  return (
    <View style={styles.screen}>
      <Animated.ScrollView {...scroll} style={styles.screen}>
        <Animated.View style={pictures}>
          <ImageViewerSmall
            images={(amenity.photos ?? []).flatMap(({ url }) => url || [])}
            caption={amenity.name}
            renderPin={() => <PinButton facility={amenity} size={PIN_SIZE} />}
          />
        </Animated.View>
        <View style={styles.content}>
          <TabView
            routes={tabs}
            renderScene={({ route: { key } }) =>
              key === 'details' ? (
                <AmenityDetail amenity={amenity} />
              ) : (
                <AmenitySchedule
                  amenity={amenity}
                  schedule={schedule}
                  setBottomComponent={setBottomComponent}
                />
              )
            }
          />
        </View>
      </Animated.ScrollView>
      {bottomComponent && <BottomBar>{bottomComponent}</BottomBar>}
    </View>
  );
}

function BottomBar({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  return <View style={[styles.bottomBar, { paddingBottom: bottom }]}>{children}</View>;
}

const { color, dimension, theme } = appStyles;
const PIN_SIZE = 0.07 * dimension.fullWidth;
const styles = createThemedStyles({
  screen: { flex: 1, backgroundColor: color.screenBg },
  content: { flexGrow: 1, backgroundColor: color.screenBg },
  bottomBar: {
    minHeight: Math.max(64, 0.1 * dimension.fullHeight),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.background,
  },
});
