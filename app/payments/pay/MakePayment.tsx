import { Text } from 'react-native';
import { DateTime } from 'luxon';
import type { PaymentField, PaymentMethod } from '@core/api/types';
import { useNow } from '@core/hooks/useNow';
import { UnderlinedTextButton } from '@/components/buttons/UnderlinedTextButton';
import { appStyles, createThemedStyles } from '@/theme';
import { getPaymentAccountData, getPaymentAmountData } from '../rules/details';
import { displayMoney, usd } from '../rules/money';
import { EditPaymentNotes } from '../parts/wizard/EditPaymentNotes';
import { getFeeRow, PaymentDetailsList } from '../parts/PaymentDetailsList';
import { ReviewPage } from '../parts/wizard/ReviewPage';

type Props = {
  name: string;
  /** A text of the property's company that the resident agrees to. */
  memo: string;
  paymentFields: readonly PaymentField[];
  method: PaymentMethod;
  /** Both in cents. */
  fee: number;
  total: number;
  notes: string;
  onNotesChange: (notes: string) => void;
  onBack: () => void;
  /** Without it the amounts can't be changed. */
  onEditAmount?: () => void;
  onEditAccount: () => void;
  onPay: () => void;
};

/** The summary of the payment, with the button that makes it at the top and at the bottom. */
export function MakePayment(props: Props) {
  const { name, memo, paymentFields, method, fee, notes, onNotesChange, onEditAmount } = props;
  const today = DateTime.fromMillis(useNow());
  const total = displayMoney(usd(props.total));
  return (
    <ReviewPage
      onBack={props.onBack}
      headerRight={{ primaryText: 'Payment', secondaryText: total, onEditPress: onEditAmount }}
      method={method}
      confirmation={{
        memo,
        text: `I, ${name}, confirm that the payment information below is correct and authorize TOLVA on ${today.toFormat('MM/dd/yyyy')} to debit the account below for ${total}`,
        buttonText: 'Make Payment',
        onPress: props.onPay,
      }}
    >
      <PaymentDetailsList
        headerTitle="Payment Amount"
        data={[...getPaymentAmountData(paymentFields), getFeeRow(fee)]}
        total={total}
        onEditPress={onEditAmount}
      />
      {!!notes && (
        <PaymentDetailsList
          headerTitle="Note"
          renderHeaderRight={() => (
            <EditPaymentNotes
              value={notes}
              onSave={onNotesChange}
              renderButton={(open) => (
                <UnderlinedTextButton text="Edit" accessibilityLabel="Edit Note" onPress={open} />
              )}
            />
          )}
        >
          <Text style={styles.text}>{notes}</Text>
        </PaymentDetailsList>
      )}
      <PaymentDetailsList
        headerTitle="Payment Account"
        data={getPaymentAccountData(method)}
        onEditPress={props.onEditAccount}
      />
      <PaymentDetailsList headerTitle="Payment Date" date={today.toFormat('MM/dd/yy')} />
    </ReviewPage>
  );
}

const styles = createThemedStyles({ text: appStyles.text.body });
