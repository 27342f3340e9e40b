import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import type { PaymentMethod } from '@core/api/types';
import { appStyles, createThemedStyles } from '@/theme';
import { getReviewTermsMemo } from '../../rules/balance';
import { displayMoney } from '../../rules/money';
import type { PaymentsState } from '../../state/reducer';
import { usePayments } from '../../state/usePaymentContext';
import { Memo } from './PaymentConfirmation';

type Known = Pick<PaymentsState, 'paymentOptions' | 'pmSettings'>;

/** The terms for a payment by this method. */
export function getTerms(method: PaymentMethod | undefined, { paymentOptions, pmSettings }: Known): string[] {
  const kind = method?.__typename;
  const isBalanceChecked =
    method?.__typename === 'BankAccount' &&
    method.isPlaidBankAccount &&
    paymentOptions.data?.plaidBalanceChecks;
  const residentNsfFee = pmSettings?.residentNsfFee;
  return [
    isBalanceChecked
      ? 'Tolva will check the account balance using Plaid prior to completing each transaction. If there are insufficient funds to cover the transaction, the transaction will not process and you will be required to choose a different payment method or add a new account.'
      : '',
    kind === 'DebitCard'
      ? 'For debit card payments, once the payment begins processing you may no longer void your transaction.'
      : '',
    'The Platform Fee includes costs associated with providing information security, transaction support, compliance, and transaction integration.',
    'Once the payment begins processing, a refund of the amount owed can only be authorized through your management company. The fee will not be refunded.',
    kind === 'CreditCard'
      ? 'Colorado Property Residents: To cover the cost of processing a credit or charge card transaction, and pursuant to section 5-2-212, Colorado revised statutes, a seller or lessor may impose a processing surcharge in an amount not to exceed the merchant discount fee that the seller or lessor incurs in processing the sales or lease transaction. A seller or lessor shall not impose a processing surcharge on payments made by use of cash, a check, or a debit card or redemption of a gift card'
      : '',
    'Please be advised that attempted chargebacks for Non-Fraudulent transactions through the TOLVA system will be subject to criminal investigations and these individuals will be prosecuted to the fullest extent of the law.',
    residentNsfFee
      ? `E-check Transactions: In the event that my bank returns this transaction for insufficient funds (NSF), I authorize TOLVA to assess and process an automatic ${displayMoney(residentNsfFee)} NSF Fee to the same account from which this payment was initiated.`
      : 'E-check Transactions: In the event that my bank returns this transaction for Insufficient Funds (NSF), I authorize the management company to assess a fee based on my contract agreement.',
  ].filter(Boolean);
}

export function PaymentTermsAndConditions({ selectedMethod }: { selectedMethod: PaymentMethod | undefined }) {
  const terms = usePayments((payments) => getTerms(selectedMethod, payments));
  const memo = usePayments(getReviewTermsMemo);
  return (
    <View style={styles.terms}>
      {terms.map((term) => (
        <Bullet key={term}>
          <Text style={styles.text}>{term}</Text>
        </Bullet>
      ))}
      {!!memo && (
        <Bullet>
          <Memo text={memo} style={styles.text} />
        </Bullet>
      )}
    </View>
  );
}

const Bullet = ({ children }: { children: ReactNode }) => (
  <View style={styles.row}>
    <View style={styles.dot} />
    <View style={styles.content}>{children}</View>
  </View>
);

const { space, text, theme } = appStyles;
const DOT = 5;
const styles = createThemedStyles({
  terms: { gap: space.m, paddingTop: space.m },
  row: { flexDirection: 'row', gap: space.s },
  dot: {
    width: DOT,
    height: DOT,
    marginTop: (text.small.lineHeight - DOT) / 2,
    borderRadius: DOT / 2,
    backgroundColor: theme.text1,
  },
  content: { flex: 1 },
  text: text.small,
});
