import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Touchable } from '@core/views/buttons/Touchable';
import { Drawing } from '@core/views/pictures/Drawing';
import { appStyles, createThemedStyles } from '@/theme';

type Props = {
  /** The colour above the strip, which continues into it. */
  accentColor?: string;
  onPress?: () => void;
  button?: ReactNode;
  children?: ReactNode;
};

/** A full-width advert below a wave. Without children it is only the wave. */
export function AdStrip({ accentColor = 'white', onPress, button, children }: Props) {
  const { getAccent, getPrimary, isDefault } = appStyles.theme;
  const shapes = [
    { d: `M0 0L390 0L${wave}Z`, fill: accentColor },
    { d: `M${wave}`, stroke: isDefault() ? getAccent() : getPrimary(), strokeWidth: 8 },
  ];
  const strip = (
    <>
      <Drawing width={WIDTH} plane={[390, 64]} shapes={shapes} style={overlap} />
      {children && (
        <View style={styles.content}>
          <View style={styles.texts}>{children}</View>
          {button}
        </View>
      )}
    </>
  );
  if (!onPress) return <View style={styles.strip}>{strip}</View>;
  return (
    <Touchable onPress={onPress} style={styles.strip}>
      {strip}
    </Touchable>
  );
}

/** Drawn from right to left. */
const wave = '390 20C310 76 190 -4 0 48';

const { dimension, space } = appStyles;
const WIDTH = dimension.fullWidth;
/** Avoids a gap above the wave. */
const overlap = { marginTop: -1 };
const styles = createThemedStyles({
  strip: { backgroundColor: appStyles.color.screenBg },
  content: {
    ...appStyles.splitRow,
    paddingHorizontal: space.l,
    paddingTop: space.s,
    paddingBottom: space.l,
  },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: '55%', gap: space.xs },
});
