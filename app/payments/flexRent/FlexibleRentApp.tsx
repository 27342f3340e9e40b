import { BottomSheet } from '@/components/overlays/BottomSheet';
import { messageAction } from '@/store/message/actions';
import { useAppDispatch } from '@/store/hooks';
import { appStyles } from '@/theme';
import { appMessages } from '@/vocabulary/appMessages';
import { CloseIconButton } from '../components/CloseIconButton';
import { FlexRentPage } from './FlexRentPage';

type Props = {
  onClose: () => void;
  /** The resident has joined; `onClose` follows. */
  onSignup: () => void;
};

/** The partner's sign-up over the whole screen. */
export function FlexibleRentApp({ onClose, onSignup }: Props) {
  const dispatch = useAppDispatch();
  return (
    <BottomSheet isVisible swipeDirection={null} contentContainerStyle={styles.sheet}>
      <FlexRentPage
        page="application"
        onClose={(hasJoined) => {
          if (hasJoined) onSignup();
          onClose();
        }}
        onError={() => {
          dispatch(messageAction.showMessage(appMessages.flexRentSignupError));
          onClose();
        }}
      />
      <CloseIconButton onPress={onClose} />
    </BottomSheet>
  );
}

const { fullHeight } = appStyles.dimension;
const styles = {
  sheet: { height: fullHeight, maxHeight: fullHeight, padding: 0, paddingTop: 0, borderRadius: 0 },
} as const;
