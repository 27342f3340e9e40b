import type { ReactNode, Ref } from 'react';
import { Animated, type ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Facility } from '@core/api/types';
import { EndSpace } from '@core/views/lists/EndSpace';
import { useParallax } from '@core/views/pictures/useParallax';
import { TabView } from '@/components/screens/TabView';
import { appStyles, createThemedStyles } from '@/theme';
import { PinButton } from '../parts/PinButton';
import { AmenityDetail } from './AmenityDetail';
import { ImageViewerSmall } from './ImageViewerSmall';

type Props = {
  amenity: Facility;
  /** Stays at the bottom of the screen, on both tabs. */
  button?: ReactNode;
  /** The "Schedule" tab. */
  children: ReactNode;
  ref?: Ref<ScrollView>;
};

const tabs = [
  { key: 'schedule', title: 'Schedule' },
  { key: 'details', title: 'Details' },
];

/** An amenity's photos over its schedule and its rules. */
export function AmenityScreen({ amenity, button, children, ref }: Props) {
  const { bottom } = useSafeAreaInsets();
  const { scroll, pictures } = useParallax();
  return (
    <View style={styles.screen}>
      <Animated.ScrollView ref={ref} {...scroll} style={styles.screen}>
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
              key === 'details' ? <AmenityDetail amenity={amenity} /> : children
            }
          />
        </View>
        {!button && <EndSpace />}
      </Animated.ScrollView>
      {button && <View style={[styles.bottomBar, { paddingBottom: bottom }]}>{button}</View>}
    </View>
  );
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
