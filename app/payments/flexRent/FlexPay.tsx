import { useState } from 'react';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useOnMount } from '@core/hooks/useOnMount';
import { useAppDispatch } from '@/store/hooks';
import { messageAction } from '@/store/message/actions';
import { appMessages } from '@/vocabulary/appMessages';
import type { PaymentsParams } from '../routes';
import { getAutoPayCount } from '../rules/autopays';
import { usePaymentData, usePayments } from '../state/usePaymentContext';
import { AutopayReminderModal } from './AutopayReminderModal';
import { FlexPaySignup } from './FlexPaySignup';

/** Signs up for Flexible Rent. Residents with autopays are asked afterwards what to do with them. */
export default function FlexPay({ navigation }: NativeStackScreenProps<PaymentsParams, 'FlexPay'>) {
  const dispatch = useAppDispatch();
  const hasAutopays = !!usePayments(getAutoPayCount);
  const [hasJoined, setHasJoined] = useState(false);
  useOnMount(usePaymentData('autopays').refetch); // the home opens even if the autopays couldn't be read

  function finish() {
    dispatch(
      messageAction.showMessage(appMessages.flexRentSignupSuccess, { type: 'success', isAnswer: true }),
    );
    navigation.goBack();
  }
  return hasJoined ? (
    <AutopayReminderModal onClose={finish} />
  ) : (
    <FlexPaySignup
      onClose={() => navigation.goBack()}
      onSignup={() => (hasAutopays ? setHasJoined(true) : finish())}
    />
  );
}
