import { Image, Text, View } from 'react-native';
import type { Facility } from '@core/api/types';
import { TouchableNative } from '@/components/buttons/TouchableNative';
import { appStyles, createThemedStyles } from '@/theme';
import { PinButton } from '../parts/PinButton';

type Props = { facility: Facility; onPress: () => void };

/** The pin is not inside the card's touch area, so that pinning doesn't open the amenity. */
export function AmenityCard({ facility, onPress }: Props) {
  const photo = facility.photos?.find(({ url }) => url);
  return (
    <View style={styles.card}>
      <TouchableNative accessibilityLabel={facility.name} onPress={onPress}>
        {photo ? (
          <Image source={{ uri: photo.url }} resizeMode="cover" style={styles.photo} aria-hidden />
        ) : (
          <View style={styles.photo} />
        )}
        <View style={styles.bar}>
          <Text numberOfLines={appStyles.oneLine} maxFontSizeMultiplier={1.5} style={styles.name}>
            {facility.name}
          </Text>
        </View>
      </TouchableNative>
      <PinButton facility={facility} size={PIN_SIZE} style={styles.pin} />
    </View>
  );
}

const { color, dimension, radius, shadowStyle, space, text, theme, touchTarget } = appStyles;
const HEIGHT = 0.3 * dimension.fullHeight;
const BAR_HEIGHT = Math.max(touchTarget, 0.15 * HEIGHT);
const PIN_SIZE = 0.05 * dimension.fullWidth;
const styles = createThemedStyles({
  card: {
    width: 0.413 * dimension.fullWidth,
    borderRadius: radius.s,
    backgroundColor: theme.line2,
    ...shadowStyle,
  },
  photo: { height: HEIGHT, borderRadius: radius.s },
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    minHeight: BAR_HEIGHT,
    justifyContent: 'center',
    paddingLeft: space.s,
    paddingRight: 0.8 * touchTarget,
    borderBottomLeftRadius: radius.s,
    borderBottomRightRadius: radius.s,
    backgroundColor: color.photoCaptionBg,
  },
  name: { ...text.tag, color: 'white' },
  pin: { position: 'absolute', right: 0, bottom: (BAR_HEIGHT - touchTarget) / 2 },
});
