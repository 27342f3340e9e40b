import React, { useImperativeHandle, useState } from 'react';
import { Text, View, type StyleProp, type TextStyle } from 'react-native';
import { os } from '@core/platform/os';
import { appStyles, createThemedStyles } from '@/theme';
import { outlinedButtonTypes } from '@/vocabulary/appConstants';
import { Modal } from './Modal';
import { OutlinedButton } from './OutlinedButton';
import { SolidButton } from './SolidButton';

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
const { dimension, font, theme } = appStyles;
const BUTTON_WIDTH = 0.3 * dimension.fullWidth;

/** A question with "yes" and "cancel". */
export function ConfirmDialog({
  ref,
  text,
  title,
  cancelText,
  confirmText,
  textStyle,
  onConfirmPress,
}: Props) {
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
      onBackdropPress={close}
      animationIn="fadeIn"
      animationInTiming={timing}
      animationOut="fadeOut"
      animationOutTiming={timing}
    >
      <View role="alertdialog" aria-label={title || text} style={styles.panel}>
        {!!title && (
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
        )}
        <Text style={[styles.text, textStyle]}>{text}</Text>
        <View style={styles.buttons}>
          <OutlinedButton
            small
            width={BUTTON_WIDTH}
            type={outlinedButtonTypes.TYPE1}
            text={cancelText || 'cancel'}
            onPress={close}
          />
          <SolidButton small width={BUTTON_WIDTH} text={confirmText || 'yes'} onPress={confirm} />
        </View>
      </View>
    </Modal>
  );
}

const styles = createThemedStyles({
  panel: {
    width: 0.88 * dimension.fullWidth,
    paddingHorizontal: 0.1 * dimension.fullWidth,
    paddingTop: 0.09 * dimension.fullHeight,
    paddingBottom: 0.06 * dimension.fullHeight,
    borderRadius: appStyles.radius.m,
    backgroundColor: appStyles.color.screenBg,
    ...appStyles.raisedStyle,
  },
  title: {
    fontFamily: font.type.medium,
    fontSize: font.size.l,
    color: theme.text1,
    textAlign: 'center',
    marginBottom: 0.02 * dimension.fullHeight,
  },
  text: {
    fontFamily: font.type.regular,
    fontSize: font.size.m,
    lineHeight: 1.6 * font.size.m,
    color: theme.text1,
    textAlign: 'center',
  },
  buttons: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginTop: 0.04 * dimension.fullHeight,
  },
});
