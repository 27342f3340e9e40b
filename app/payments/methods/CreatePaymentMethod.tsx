import { useState } from 'react';
import { View } from 'react-native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { PaymentMethod, PaymentOptionFlags } from '@core/api/types';
import { navigation } from '@core/services/navigation';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { useAppDispatch } from '@/store/hooks';
import { modalAction } from '@/store/modal/actions';
import { appStyles } from '@/theme';
import type { PaymentsParams } from '../routes';
import { usePaymentData } from '../state/usePaymentContext';
import { PaymentMethodsBottomComponent } from '../parts/wizard/method/PaymentMethodsBottomComponent';
import { type MethodRow, PaymentsMethodsList } from '../parts/wizard/method/PaymentsMethodsList';
import { ScrollViewWithAnimatedHeader } from '../parts/ScrollViewWithAnimatedHeader';
import { WizardPages } from '../parts/wizard/WizardPages';
import { NewMethodPage } from './NewMethodPage';

type Kind = 'BankAccount' | 'Card';

/** Credit and debit cards share one row: the form asks which it is. */
function getCardTitle({ cc, debit }: PaymentOptionFlags) {
  if (cc && debit) return 'Payment Card';
  return debit ? 'Debit Card' : 'Credit Card';
}

/** Saves a new method outside of any payment. */
export default function CreatePaymentMethod({
  navigation: { replace },
}: NativeStackScreenProps<PaymentsParams, 'CreatePaymentMethod'>) {
  const dispatch = useAppDispatch();
  const options = usePaymentData('paymentOptions');
  const { data: methods = [] } = usePaymentData('paymentMethods');
  const [page, setPage] = useState<'kinds' | 'details'>('kinds');
  const [entry, setEntry] = useState<{ kind: Kind; number: number }>();

  function enter(kind: Kind) {
    setEntry({ kind, number: (entry?.number ?? 0) + 1 });
    setPage('details');
  }
  function finish(method: PaymentMethod) {
    if ('isPlaidBankAccount' in method && method.isPlaidBankAccount) {
      const sub = 'A new payment method has been successfully created.';
      dispatch(modalAction.showModal({ main: 'Success', sub }));
      replace('PaymentMethodDetails', { methodId: method.id, isPlaidReturnSuccess: true });
    } else {
      dispatch(modalAction.showModal({ main: 'Success' }));
      navigation.navigate('Payments');
    }
  }
  const getRows = (options: PaymentOptionFlags): (MethodRow | false | undefined)[] => [
    options.ach && { kind: 'BankAccount', title: 'Bank Acct', onPress: () => enter('BankAccount') },
    (options.cc || options.debit) && {
      kind: 'CreditCard',
      title: getCardTitle(options),
      hasStar: true,
      onPress: () => enter('Card'),
    },
  ];
  return (
    <WizardPages
      current={page}
      pages={{
        kinds: () => (
          <ScrollViewWithAnimatedHeader title="Create a Payment Method">
            <View style={list}>
              <WhenLoaded answer={options} failure="Your payment options could not be loaded.">
                {(data) => <PaymentsMethodsList data={getRows(data).filter((row) => !!row)} />}
              </WhenLoaded>
            </View>
            <PaymentMethodsBottomComponent />
          </ScrollViewWithAnimatedHeader>
        ),
        details: () =>
          entry &&
          options.data && (
            <NewMethodPage
              key={entry.number}
              kind={entry.kind}
              paymentOptions={options.data}
              methods={methods}
              onBack={() => setPage('kinds')}
              onCreated={finish}
            />
          ),
      }}
    />
  );
}

const list = { flexGrow: 1, marginBottom: appStyles.space.l } as const;
