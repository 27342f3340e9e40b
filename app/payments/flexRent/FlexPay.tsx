import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { PaymentsParams } from '../routes';
import { JoinFlexPay } from './JoinFlexPay';

export default function FlexPay({ navigation }: NativeStackScreenProps<PaymentsParams, 'FlexPay'>) {
  return <JoinFlexPay onClose={() => navigation.goBack()} />;
}
