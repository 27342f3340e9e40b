import { useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { WebPage } from '@core/views/pages/WebPage';
import { TextButton } from '@/components/buttons/TextButton';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { BottomSheet } from '@/components/overlays/BottomSheet';
import { appStyles } from '@/theme';
import { cashPayFindLocationsUrl } from '@/vocabulary/appConstants';
import { CashPayTutorial } from './CashPayTutorial';
import { isMapLink } from './mapLink';
import { Nav } from './Nav';
import { useTutorial } from './useTutorial';

/** Finds stores that take cash. Their places open in a sheet, so that the results stay where they are. */
export default function FindLocations() {
  const [map, setMap] = useState({ location: '', isShown: false });
  const tutorial = useTutorial();
  const { bottom } = useSafeAreaInsets();

  function watch(address: string) {
    if (!isMapLink(address)) return true;
    setMap({ location: address, isShown: true });
    return false;
  }
  return (
    <View style={[styles.screen, { paddingBottom: bottom }]}>
      <Nav onHelpPress={tutorial.show} />
      <WebPage
        title="Cash Pay Locations"
        source={{ address: cashPayFindLocationsUrl }}
        onNavigate={watch}
        loading={<JumpingDots />}
      />
      <MapSheet
        location={map.location}
        show={map.isShown}
        onClose={() => setMap({ ...map, isShown: false })}
      />
      <CashPayTutorial show={tutorial.isShown} onHide={tutorial.hide} />
    </View>
  );
}

type MapSheetProps = { location: string; show: boolean; onClose: () => void };

const MapSheet = ({ location, show, onClose }: MapSheetProps) => (
  <BottomSheet label="Map" isVisible={show} onBackdropPress={onClose} contentContainerStyle={styles.sheet}>
    <TextButton text="Close" onPress={onClose} containerStyle={styles.close} />
    <WebPage title="Map" source={{ address: location }} loading={<JumpingDots />} />
  </BottomSheet>
);

const { color, dimension, space } = appStyles;
const HEIGHT = 0.95 * dimension.fullHeight;
const styles = {
  screen: { flex: 1, backgroundColor: color.screenBg },
  sheet: { height: HEIGHT, maxHeight: HEIGHT, padding: 0, paddingTop: space.m },
  close: { alignSelf: 'flex-end', marginHorizontal: space.l, marginBottom: space.s },
} as const;
