import { Text } from 'react-native';
import { DateTime } from 'luxon';
import type { PaymentField, PaymentMethod } from '@core/api/types';
import { UnderlinedTextButton } from '@/components/buttons/UnderlinedTextButton';
import { Line } from '@/components/cards/Line';
import { appStyles, createThemedStyles } from '@/theme';
import { getPaymentAccountData, getPaymentAmountData } from '../rules/details';
import { displayMoney, usd } from '../rules/money';
import { EditPaymentNotes } from '../wizard/EditPaymentNotes';
import { PaymentConfirmation } from '../wizard/PaymentConfirmation';
import { PaymentDetailsList } from '../wizard/PaymentDetailsList';
import { PaymentTermsAndConditions } from '../wizard/PaymentTermsAndConditions';
import { PlatformFee } from '../components/PlatformFee';
import { ScrollViewWithAnimatedHeader } from '../wizard/ScrollViewWithAnimatedHeader';

type Props = {
  name: string;
  propertyName: string;
  /** What the company wants to be agreed to. */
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

/** The payment once more as it will be made, above and below its details the button that makes it. */
export function MakePayment(props: Props) {
  const { name, propertyName, memo, paymentFields, method, fee, notes, onNotesChange, onEditAmount } = props;
  const today = DateTime.now();
  const total = displayMoney(usd(props.total));
  const confirmation = (
    <PaymentConfirmation
      memo={memo}
      text={`I, ${name}, confirm that the payment information below is correct and authorize TOLVA on ${today.toFormat('MM/dd/yyyy')} to debit the account below for ${total}`}
      buttonText="Make Payment"
      onPress={props.onPay}
    />
  );
  return (
    <ScrollViewWithAnimatedHeader
      onBackPress={props.onBack}
      headerRight={{ primaryText: 'Payment', secondaryText: total, onEditPress: onEditAmount }}
    >
      {confirmation}
      <Line style={styles.line} />
      <PaymentDetailsList
        headerTitle="Payment Amount"
        data={[
          ...getPaymentAmountData(paymentFields),
          { name: 'Platform Fee', value: displayMoney(usd(fee)), renderName: () => <PlatformFee /> },
        ]}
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
      <PaymentDetailsList
        headerTitle="Payment Recipient"
        data={[{ name: 'Property Name', value: propertyName }]}
      />
      <Line style={styles.line} />
      {confirmation}
      <PaymentTermsAndConditions selectedMethod={method} />
    </ScrollViewWithAnimatedHeader>
  );
}

const { space, text } = appStyles;
const styles = createThemedStyles({ line: { marginVertical: space.m }, text: text.body });
