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
  /** Hides the app immediately instead of only when it takes long. */
  hidesAtOnce?: boolean;
  /** Called by the "Cancel" button. Without it there is no such button. */
  onLeave?: () => void;
};

/** Blocks all touches during an operation, and hides the app behind a loader when that takes long. */
export const OverlayLoading = ({ isActivated, ...props }: CoverProps & { isActivated: boolean }) =>
  isActivated && (
    <Overlay label={props.text || 'Loading'} onBack={props.onLeave}>
      <Cover {...props} />
    </Overlay>
  );

/** Most operations end sooner, and then the button would only flash. */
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
