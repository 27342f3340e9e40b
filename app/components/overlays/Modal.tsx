import React from 'react';
import { AnimatedOverlay, type AnimatedOverlayProps } from '@core/views/overlays/AnimatedOverlay';
import { appStyles } from '@/theme';

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

/** Shows its content over the screen; the screen behind darkens at once. */
export const Modal = ({ style, ...props }: AnimatedOverlayProps) => (
  <AnimatedOverlay
    backdropColor={appStyles.color.modalBackdrop}
    backdropTransitionInTiming={1}
    backdropTransitionOutTiming={1}
    {...props}
    style={[centred, style]}
  />
);
