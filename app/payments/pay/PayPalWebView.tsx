import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { RoundBackButton } from '@core/views/buttons/RoundBackButton';
import { WebPage } from '@core/views/pages/WebPage';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { Modal } from '@/components/overlays/Modal';
import { appStyles } from '@/theme';
import { payPalRedirectUrls } from '@/vocabulary/appConstants';
import { isWithin } from './isWithin';

type Props = {
  isOpen: boolean;
  /** The address where the order is approved. Loading dots until it is known. */
  page: string | undefined;
  /** The order was approved. Called once for each page. */
  onReturn: () => void;
  onClose: () => void;
};

/** PayPal's own page. The address that it opens at the end tells whether the order was approved. */
export function PayPalWebView({ isOpen, page, onReturn, onClose }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  const hasLeft = useRef(false);
  useEffect(() => {
    hasLeft.current = false;
  }, [page]);

  function watch(address: string) {
    const isReturn = isWithin(address, payPalRedirectUrls.RETURN);
    if (!isReturn && !isWithin(address, payPalRedirectUrls.CANCEL)) return true;
    if (hasLeft.current) return false; // phones may report an address twice
    hasLeft.current = true;
    if (isReturn) onReturn();
    else onClose();
    return false;
  }
  return (
    <Modal isVisible={isOpen} label="PayPal" onBackdropPress={onClose} style={styles.modal}>
      <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
        <View style={styles.bar}>
          <RoundBackButton backgroundColor={appStyles.theme.getPrimary()} onPress={onClose} />
        </View>
        {page ? (
          <WebPage title="PayPal" source={{ address: page }} onNavigate={watch} loading={<JumpingDots />} />
        ) : (
          <JumpingDots />
        )}
      </View>
    </Modal>
  );
}

const styles = {
  modal: { alignItems: 'stretch', justifyContent: 'flex-start' },
  page: { flex: 1, backgroundColor: appStyles.color.screenBg },
  bar: { paddingHorizontal: appStyles.space.m },
} as const;
