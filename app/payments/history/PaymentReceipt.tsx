import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { Text, View } from 'react-native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { navigation } from '@core/services/navigation';
import { tracker } from '@core/services/tracker';
import { Touchable } from '@core/views/buttons/Touchable';
import { Icon } from '@core/views/pictures/Icon';
import { SolidButton } from '@/components/buttons/SolidButton';
import { StatusBarOver } from '@/components/screens/StatusBarOver';
import { authSelector } from '@/store/authorization/selectors';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { propertyInfoSelector } from '@/store/propertyInfo/selectors';
import { appStyles, createThemedStyles } from '@/theme';
import { adTypes } from '../creditReporting/adverts/adTypes';
import { CreditReportingPaymentAd } from '../home/adverts/CreditReportingPaymentAd';
import type { PaymentsParams, ReceiptParams } from '../routes';
import { getLevelCreditOptedIn } from '../rules/creditReporting';
import { formatTransactionTime } from '../rules/dates';
import { getPaymentAccountData, getPaymentAmountData, getPaymentStatusData } from '../rules/details';
import { getHasFailed } from '../rules/history';
import { displayMoney, usd } from '../rules/money';
import { usePaymentContext, usePayments } from '../state/usePaymentContext';
import { getFeeRow, PaymentDetailsList } from '../parts/PaymentDetailsList';
import { ScrollViewWithAnimatedHeader } from '../parts/ScrollViewWithAnimatedHeader';

/** Express processing has a fee of its own, which `totalFee` includes. The service doesn't always return it. */
export function getFeeRows(receipt: ReceiptParams) {
  const { totalFee = 0, isExpressPay, expressPayFee, paymentType = '' } = receipt;
  const express = expressPayFee?.amount;
  if (!isExpressPay || express === undefined) return [getFeeRow(totalFee)];
  return [
    { name: `${paymentType} Fee`.trim(), value: displayMoney(usd(totalFee - express)) },
    { name: 'Express Fee', value: displayMoney(usd(express)) },
  ];
}

/** The receipt of a payment, right after it was made or from the history. */
export default function PaymentReceipt({
  navigation: { goBack },
  route: { params: receipt = {} },
}: NativeStackScreenProps<PaymentsParams, 'PaymentReceipt'>) {
  const { propertyName } = useAppSelector(propertyInfoSelector.getPropertyBasicInfo);
  const { transId, unitAmount = 0, totalFee = 0, isDetails = false, statusData, paymentNotes } = receipt;
  useFreshReceipt(!isDetails);

  function returnToSummary() {
    tracker.logEvent('OTP_RETURN_TO_SUMMARY_CLICKED');
    navigation.navigate('Payments');
  }
  return (
    <ScrollViewWithAnimatedHeader
      renderHeader={() => (
        <PaymentConfirmationHeader
          transId={String(transId ?? '')}
          hasFailed={getHasFailed(statusData ?? {})}
        />
      )}
      footer={
        <SolidButton
          text={isDetails ? 'Back' : 'Return to Summary'}
          width={WIDTH}
          onPress={isDetails ? goBack : returnToSummary}
        />
      }
    >
      <AutoPayAd />
      <View style={styles.title}>
        <Text role="heading" style={styles.titleText}>
          Payment Receipt
        </Text>
        <Text style={styles.time}>
          {formatTransactionTime(receipt.transactionDate ?? (isDetails ? undefined : new Date()))}
        </Text>
      </View>
      <PaymentDetailsList
        headerTitle="Payment Amount"
        data={[...getPaymentAmountData(receipt.allPaymentFields ?? []), ...getFeeRows(receipt)]}
        total={unitAmount + totalFee === 0 ? '' : displayMoney(usd(unitAmount + totalFee))}
      />
      {!!paymentNotes && (
        <PaymentDetailsList headerTitle="Note">
          <Text style={styles.text}>{paymentNotes}</Text>
        </PaymentDetailsList>
      )}
      <PaymentDetailsList
        headerTitle="Payment Account"
        data={receipt.selectedMethod ? getPaymentAccountData(receipt.selectedMethod) : []}
      />
      <PaymentDetailsList
        headerTitle="Payment Recipient"
        data={[{ name: 'Property Name', value: receipt.propertyName ?? propertyName ?? '' }]}
      />
      <PaymentDetailsList headerTitle="Status" data={[getPaymentStatusData(statusData)]} />
      <CreditReportingOffer />
    </ScrollViewWithAnimatedHeader>
  );
}

/** Reads all payment data again when the receipt of a new payment is left, in whatever way. */
function useFreshReceipt(isFresh: boolean) {
  const { getState } = useAppStore();
  const { init } = usePaymentContext();
  const leave = useEffectEvent(() => {
    if (authSelector.getIsAuth(getState())) void init();
  });
  useEffect(() => {
    if (!isFresh) return;
    tracker.logEvent('OTP_TRANSACTION_RECEIPT_SHOWN');
    return () => leave();
  }, [isFresh]);
}

function PaymentConfirmationHeader({ transId, hasFailed }: { transId: string; hasFailed: boolean }) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.header, { paddingTop: top + space.m }]}>
      <StatusBarOver background={appStyles.theme.getPrimary()} />
      <Icon
        name={hasFailed ? 'alert-circle' : 'checkmark-circle'}
        size={40}
        color={appStyles.readableOn(appStyles.theme.getPrimary())}
      />
      <View style={styles.number}>
        <HeaderText style={styles.headerText}>Payment Confirmation#</HeaderText>
        <HeaderText style={styles.headerNumber}>{transId}</HeaderText>
      </View>
    </View>
  );
}

const HeaderText = ({ style, children }: { style: object; children: ReactNode }) => (
  <Text style={[style, { color: appStyles.readableOn(appStyles.theme.getPrimary()) }]}>{children}</Text>
);

/** Suggests an autopay to residents who pay by hand. */
function AutoPayAd() {
  function open() {
    tracker.logEvent('OTP_SCHEDULE_AUTO_PAY_CLICKED');
    navigation.navigate('Payments');
    navigation.navigate('AutoPayment', { step: 0 });
  }
  return (
    <Touchable accessibilityLabel="Setup an Auto Pay!" onPress={open} style={styles.ad}>
      <Icon name="repeat" size={28} color={appStyles.theme.getPrimaryDark25()} />
      <View style={styles.adTexts}>
        <Text style={styles.time}>Make this payment often?</Text>
        <Text style={styles.adTitle}>Setup an Auto Pay!</Text>
      </View>
      <View style={styles.go}>
        <HeaderText style={styles.goText}>GO</HeaderText>
      </View>
    </Touchable>
  );
}

/** For residents who are eligible for credit reporting and haven't joined. */
function CreditReportingOffer() {
  const config = usePayments(({ creditReportingConfig }) => creditReportingConfig);
  if (!config?.levelCreditEligible || config.optedIn) return null;
  const type = getLevelCreditOptedIn(config) ? adTypes.FULL_OPTED_IN : adTypes.FULL_OPTED_OUT;
  return (
    <View style={styles.offer}>
      <CreditReportingPaymentAd type={type} />
    </View>
  );
}

const { dimension, radius, space, text, theme } = appStyles;
const WIDTH = dimension.fullWidth - 2 * space.l;
const styles = createThemedStyles({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingBottom: space.m,
    backgroundColor: theme.primary,
  },
  number: { flexShrink: 1 },
  headerText: text.label,
  headerNumber: text.dialogTitle,
  title: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', justifyContent: 'space-between' },
  titleText: text.sectionTitle,
  time: text.small,
  text: text.body,
  ad: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    marginBottom: space.m,
    padding: space.m,
    borderRadius: radius.m,
    backgroundColor: theme.accentLight15,
  },
  adTexts: { flex: 1 },
  adTitle: text.rowTitle,
  go: {
    minWidth: appStyles.touchTarget,
    padding: space.s,
    borderRadius: radius.round,
    alignItems: 'center',
    backgroundColor: theme.primary,
  },
  goText: text.label,
  offer: { marginTop: space.m },
});
