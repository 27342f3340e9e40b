import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { PaymentMethod } from '@core/api/types';
import { navigation } from '@core/services/navigation';
import { sameId } from '@core/utils/sameId';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { SolidButton } from '@/components/buttons/SolidButton';
import { appStyles } from '@/theme';
import { DetailsList } from '@/components/cards/DetailsList';
import type { PaymentsParams } from '../routes';
import { usePaymentData } from '../state/usePaymentContext';
import { ScrollViewWithAnimatedHeader } from '../parts/ScrollViewWithAnimatedHeader';

/** The rows for a saved method. */
function getDetails(method: PaymentMethod | undefined) {
  switch (method?.__typename) {
    case 'BankAccount':
      return [
        { name: 'Name on Account', value: method.accountHolderName },
        { name: 'Bank Name', value: method.bankName },
        { name: 'Account Type', value: method.type },
        { name: 'Routing Number (9 digits)', value: method.routingNumber },
        { name: 'Last Four', value: method.lastFour },
      ];
    case 'CreditCard':
    case 'DebitCard': {
      const { expirationMonth, expirationYear } = method;
      return [
        { name: 'Name on Account', value: method.cardHolderName },
        { name: 'Network', value: method.network },
        { name: 'Last Four', value: method.lastFour },
        { name: 'Expiration Date', value: expirationMonth ? `${expirationMonth}/${expirationYear}` : '' },
      ];
    }
    default:
      return [];
  }
}

export default function PaymentMethodDetails({
  navigation: { goBack },
  route: { params = {} },
}: NativeStackScreenProps<PaymentsParams, 'PaymentMethodDetails'>) {
  const { methodId, isPlaidReturnSuccess = false } = params;
  const close = () => (isPlaidReturnSuccess ? navigation.navigate('Payments') : goBack());
  return (
    <ScrollViewWithAnimatedHeader
      title="Payment Method"
      onBackPress={close}
      footer={
        <SolidButton
          text="Got it!"
          width={appStyles.dimension.fullWidth - 2 * appStyles.space.l}
          onPress={close}
        />
      }
    >
      <WhenLoaded
        answer={usePaymentData('paymentMethods')}
        failure="Your payment methods could not be loaded."
      >
        {(methods) => <DetailsList data={getDetails(methods.find(({ id }) => sameId(id, methodId)))} />}
      </WhenLoaded>
    </ScrollViewWithAnimatedHeader>
  );
}
