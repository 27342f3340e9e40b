import React from 'react';
import { Modal as CoreModal, type ModalProps } from '@core/views/overlays/Modal';
import { appStyles } from '@/theme';

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

/** Shows its content over the screen; the screen behind darkens at once. */
export const Modal = ({ style, ...props }: ModalProps) => (
  <CoreModal
    backdropColor={appStyles.color.modalBackdrop}
    backdropTransitionInTiming={1}
    backdropTransitionOutTiming={1}
    {...props}
    style={[centred, style]}
  />
);
