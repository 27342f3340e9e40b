import { useState } from 'react';
import { Text, View } from 'react-native';
import type { FeeSet, PaymentMethod, PaymentOptionFlags } from '@core/api/types';
import { useOnMount } from '@core/hooks/useOnMount';
import { navigation } from '@core/services/navigation';
import { tracker } from '@core/services/tracker';
import { sameId } from '@core/utils/sameId';
import { Icon } from '@core/views/pictures/Icon';
import { OutlinedButton } from '@/components/buttons/OutlinedButton';
import { appStyles, createThemedStyles } from '@/theme';
import { getPaymentMethods, getPaymentOptions, sortDebitCardsFirst } from '../rules/methods';
import { ExitButton } from '../parts/ExitButton';
import type { OfferedKind } from '../parts/wizard/method/kinds';
import { PaymentsMethodsList } from '../parts/wizard/method/PaymentsMethodsList';
import { ScrollViewWithAnimatedHeader } from '../parts/ScrollViewWithAnimatedHeader';

type Props = {
  /** The account without sufficient funds. */
  method: PaymentMethod;
  /** In dollars. */
  totalAmount: string;
  methods: readonly PaymentMethod[];
  paymentOptions: PaymentOptionFlags;
  fees: FeeSet;
  onBack: () => void;
  onSelectPaymentMethod: (method: PaymentMethod) => void;
  onSelectPaymentOption: (kind: OfferedKind) => void;
};

/** Offers other payment methods when the balance check found insufficient funds. */
export function InsufficientFunds(props: Props) {
  const { method, totalAmount, methods, paymentOptions, fees, onBack } = props;
  const others = methods.filter(({ id }) => !sameId(id, method.id));
  const [isAdding, setAdding] = useState(others.length === 0);
  useOnMount(() => tracker.logScreen('InsufficientFunds'));

  function addNewMethod() {
    tracker.logEvent('OTP_ADD_NEW_PAYMENT_METHOD_CLICKED');
    setAdding(true);
  }
  return (
    <ScrollViewWithAnimatedHeader onBackPress={onBack}>
      <View style={styles.content}>
        <View role="alert" style={styles.notice}>
          <Icon name="alert-circle" size={32} color={appStyles.theme.getErrorText()} />
          <Text style={styles.text}>
            {'A balance check of '}
            <Text style={styles.strong}>
              {`Bank Account ${'lastFour' in method ? (method.lastFour ?? '') : ''}`}
            </Text>
            {
              ' has identified that there are not sufficient funds to cover this transaction in the amount of '
            }
            <Text style={styles.strong}>{totalAmount}</Text>. Please choose a different payment method from
            the options below, or add a new account.
          </Text>
        </View>
        <Text role="heading" style={styles.title}>
          {isAdding ? 'Add a New Payment Method' : 'Payment method'}
        </Text>
        {isAdding ? (
          <PaymentsMethodsList
            data={getPaymentOptions(paymentOptions, fees).map(({ type, ...option }) => ({
              ...option,
              kind: type,
              onPress: () => props.onSelectPaymentOption(type),
            }))}
          />
        ) : (
          <>
            <PaymentsMethodsList
              data={getPaymentMethods(sortDebitCardsFirst(others), fees).map(({ method: other, ...row }) => ({
                ...row,
                kind: other.__typename,
                onPress: () => props.onSelectPaymentMethod(other),
              }))}
            />
            <OutlinedButton text="Add a New Method" width={WIDTH} onPress={addNewMethod} />
          </>
        )}
      </View>
      <ExitButton type="payment process" onExit={() => navigation.navigate('Payments')} />
    </ScrollViewWithAnimatedHeader>
  );
}

const { dimension, radius, space, text, theme } = appStyles;
const WIDTH = dimension.fullWidth - 2 * space.l;
const styles = createThemedStyles({
  content: { flexGrow: 1, gap: space.m },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.m,
    borderWidth: 1,
    borderColor: theme.error,
    borderRadius: radius.m,
  },
  text: { ...text.small, flex: 1 },
  strong: text.strong,
  title: text.sectionTitle,
});
