import { useState } from 'react';
import { useAppDispatch } from '@/store/hooks';
import { messageAction } from '@/store/message/actions';
import { appMessages } from '@/vocabulary/appMessages';
import { getAutoPayCount } from '../rules/autopays';
import { usePayments } from '../state/usePaymentContext';
import { AutopayReminderModal } from './AutopayReminderModal';
import { FlexPaySignup } from './FlexPaySignup';

/** Signs up for Flexible Rent. Residents with autopays are asked afterwards what to do with them. */
export function JoinFlexPay({ onClose }: { onClose: () => void }) {
  const dispatch = useAppDispatch();
  const hasAutopays = !!usePayments(getAutoPayCount);
  const [hasJoined, setHasJoined] = useState(false);

  function finish() {
    dispatch(messageAction.showMessage(appMessages.flexRentSignupSuccess, { type: 'success' }));
    onClose();
  }
  return hasJoined ? (
    <AutopayReminderModal onClose={finish} />
  ) : (
    <FlexPaySignup onClose={onClose} onSignup={() => (hasAutopays ? setHasJoined(true) : finish())} />
  );
}
