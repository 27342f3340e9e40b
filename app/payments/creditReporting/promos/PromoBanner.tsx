import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Drawing } from '@core/views/pictures/Drawing';
import { appStyles, createThemedStyles } from '@/theme';
import { ImageButton } from '../ImageButton';

type Props = { children: ReactNode; buttonText: string; onPress: () => void };

/** The top of a promotion, with its button. */
export const PromoBanner = ({ children, buttonText, onPress }: Props) => (
  <View style={styles.banner}>
    <View style={styles.wave}>
      <Drawing
        width={appStyles.dimension.fullWidth}
        plane={[390, 90]}
        shapes={[{ d: 'M0 60C90 10 190 96 290 44S370 10 390 14V90H0Z', fill: appStyles.theme.getWarning() }]}
      />
    </View>
    <View style={styles.texts}>{children}</View>
    <ImageButton text={buttonText} onPress={onPress} style={styles.button} />
  </View>
);

const { color, dimension, fontScale, space } = appStyles;
const styles = createThemedStyles({
  banner: {
    ...appStyles.splitRow,
    padding: space.l,
    paddingBottom: 84,
    backgroundColor: color.screenBg,
  },
  wave: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 0.4 * fontScale * dimension.fullWidth },
  button: { alignSelf: 'center' },
});
