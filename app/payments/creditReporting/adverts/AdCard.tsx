import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Touchable } from '@core/views/buttons/Touchable';
import { Drawing } from '@core/views/pictures/Drawing';
import { appStyles, createThemedStyles } from '@/theme';

type Props = {
  above: string;
  below: string;
  /** The colours of the two shapes behind the button. */
  colors: [back: string, front: string];
  onPress?: () => void;
  button: ReactNode;
};

/** An advert among other cards. */
export const AdCard = ({ above, below, colors: [back, front], onPress, button }: Props) => (
  <Touchable onPress={onPress} style={styles.card}>
    <View style={styles.hills}>
      <Drawing
        width={WIDTH}
        plane={[351, 158]}
        shapes={[
          { d: 'M351 158H96C150 96 214 118 262 84S326 34 351 30Z', fill: back },
          { d: 'M351 158H182C226 122 262 142 298 118S334 82 351 80Z', fill: front },
        ]}
      />
    </View>
    <Text style={styles.above}>{above}</Text>
    <Text style={styles.below}>{below}</Text>
    <View style={styles.button}>{button}</View>
  </Touchable>
);

const { color, dimension, radius, space, text } = appStyles;
const WIDTH = 0.9 * dimension.fullWidth;
const styles = createThemedStyles({
  card: {
    ...appStyles.shadowStyle,
    alignSelf: 'center',
    width: WIDTH,
    maxWidth: '100%',
    minHeight: 0.4511 * WIDTH,
    padding: space.l,
    borderRadius: radius.m,
    backgroundColor: color.screenBg,
  },
  hills: { position: 'absolute', right: 0, bottom: 0, borderRadius: radius.m, overflow: 'hidden' },
  above: text.label,
  below: { ...text.sectionTitle, marginTop: space.xs },
  button: { position: 'absolute', right: space.m, bottom: space.m },
});
