import React from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { styles as core } from '@core/styles';
import { Deferred } from '@core/views/loading/Deferred';
import { useIsLong } from '@core/views/loading/useIsLong';
import { Overlay } from '@core/views/overlays/overlay';
import { appStyles } from '@/theme';
import { OutlinedButton } from '../buttons/OutlinedButton';
import { JumpingDots } from '../loading/JumpingDots';

type CoverProps = {
  text?: string;
  neutral?: boolean;
  /** What lies below is not to be seen, however short that is. */
  hidesAtOnce?: boolean;
  /** Given when the resident may end it. */
  onLeave?: () => void;
};

/** Takes every touch during an operation, and hides the whole app when that takes long. */
export const OverlayLoading = ({ isActivated, ...props }: CoverProps & { isActivated: boolean }) =>
  isActivated && (
    <Overlay label={props.text || 'Loading'} onBack={props.onLeave}>
      <Cover {...props} />
    </Overlay>
  );

/** Until then most things are done, and a button would only blink. */
const TOO_LONG = 3000;

function Cover({ text, neutral, hidesAtOnce, onLeave }: CoverProps) {
  const isLong = useIsLong();
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.cover, (isLong || hidesAtOnce) && styles.hiding]} testID="overlayLoading">
      {isLong && <JumpingDots size="big" neutral={neutral} text={text} />}
      {onLeave && (
        <View style={[styles.leave, { bottom: bottom + appStyles.space.xl }]}>
          <Deferred delay={TOO_LONG}>{() => <OutlinedButton text="Cancel" onPress={onLeave} />}</Deferred>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  cover: StyleSheet.absoluteFill,
  hiding: { backgroundColor: core.color.loadingOverlay },
  leave: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
});
