import { useAppDispatch } from '@/store/hooks';
import { messageAction } from '@/store/message/actions';
import { appMessages } from '@/vocabulary/appMessages';
import { FullSheet } from '../parts/FullSheet';
import { FlexPaySignup } from './FlexPaySignup';

type Props = { isVisible: boolean; onClose: () => void };

/** The sign-up in a sheet. */
export function FlexPaySignupSheet({ isVisible, onClose }: Props) {
  const dispatch = useAppDispatch();
  return (
    <FullSheet isVisible={isVisible} onClose={onClose}>
      <FlexPaySignup
        onClose={onClose}
        onSignup={() => {
          dispatch(messageAction.showMessage(appMessages.flexRentSignupSuccess, { type: 'success' }));
          onClose();
        }}
      />
    </FullSheet>
  );
}
