import React from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { styles as core } from '@core/styles';
import { useIsLong } from '@core/views/loading/useIsLong';
import { Overlay } from '@core/views/overlays/overlay';
import { appStyles, createThemedStyles } from '@/theme';
import { JumpingDots } from '../loading/JumpingDots';

type CoverProps = {
  text?: string;
  neutral?: boolean;
  /** What lies below is not to be seen, however short that is. */
  hidesAtOnce?: boolean;
};

/** Takes every touch during an operation, and hides the whole app when that takes long. */
export const OverlayLoading = ({ isActivated, ...props }: CoverProps & { isActivated: boolean }) =>
  isActivated && (
    <Overlay label={props.text || 'Loading'}>
      <Cover {...props} />
    </Overlay>
  );

function Cover({ text, neutral, hidesAtOnce }: CoverProps) {
  const isLong = useIsLong();
  return (
    <View style={[styles.cover, (isLong || hidesAtOnce) && styles.hiding]} testID="overlayLoading">
      {isLong && !!text && (
        <View style={styles.textBlock}>
          <Text role="status" style={styles.text}>
            {text}
          </Text>
        </View>
      )}
      <JumpingDots size="big" neutral={neutral} />
    </View>
  );
}

const { color, dimension, text } = appStyles;
const styles = createThemedStyles({
  cover: StyleSheet.absoluteFill,
  hiding: { backgroundColor: core.color.loadingOverlay },
  textBlock: { flex: 0.2, zIndex: 1, backgroundColor: color.screenBg }, // further lines lie over the dots' area
  text: {
    ...text.lead,
    textAlign: 'center',
    marginTop: 0.13 * dimension.fullHeight,
    marginHorizontal: 0.15 * dimension.fullWidth,
  },
});
