import React, { useImperativeHandle, useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { os } from '@core/platform/os';
import { outlinedButtonTypes } from '@/vocabulary/appConstants';
import { DialogPanel, getDialogButtonWidth } from './DialogPanel';
import { Modal } from './Modal';
import { OutlinedButton } from '../buttons/OutlinedButton';
import { SolidButton } from '../buttons/SolidButton';

export type ConfirmDialogHandle = { open: () => void; close: () => void };

type Props = {
  ref?: React.Ref<ConfirmDialogHandle>;
  text: string;
  title?: string;
  cancelText?: string;
  confirmText?: string;
  textStyle?: StyleProp<TextStyle>;
  onConfirmPress?: () => void;
};

const timing = os === 'android' ? 1 : 200;
const button = { small: true, width: getDialogButtonWidth(2) };

/** A question with "yes" and "cancel". */
export function ConfirmDialog({ ref, cancelText, confirmText, onConfirmPress, ...texts }: Props) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  useImperativeHandle(ref, () => ({ open: () => setOpen(true), close }), []);

  function confirm() {
    close();
    onConfirmPress?.();
  }
  return (
    <Modal
      isVisible={isOpen}
      role="alertdialog"
      label={texts.title || texts.text}
      onBackdropPress={close}
      animationIn="fadeIn"
      animationInTiming={timing}
      animationOut="fadeOut"
      animationOutTiming={timing}
    >
      <DialogPanel {...texts}>
        <OutlinedButton
          {...button}
          type={outlinedButtonTypes.TYPE1}
          text={cancelText || 'cancel'}
          onPress={close}
        />
        <SolidButton {...button} text={confirmText || 'yes'} onPress={confirm} />
      </DialogPanel>
    </Modal>
  );
}
