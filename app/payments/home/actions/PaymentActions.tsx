import { useState } from 'react';
import { View } from 'react-native';
import { navigation } from '@core/services/navigation';
import { appStyles } from '@/theme';
import { getAutoPayCount } from '../../rules/autopays';
import { usePayments } from '../../state/usePaymentContext';
import { ActionTile } from './ActionTile';
import { AutopaySheet } from './AutopaySheet';
import { HistorySheet } from './HistorySheet';
import { MethodsSheet } from './MethodsSheet';
import { OptInDetails } from './OptInDetails';

type Sheet = 'autopays' | 'methods' | 'history' | 'creditReporting';

/** Everything that can be managed from the home. */
export function PaymentActions() {
  const autopayCount = usePayments(getAutoPayCount);
  const methodCount = usePayments(({ paymentMethods }) => paymentMethods.data?.length);
  const hasHistory = usePayments(({ paymentHistory }) => !!paymentHistory.data?.length);
  const hasStatements = usePayments(({ statements }) => !!statements.data?.length);
  const takesCash = usePayments(({ cashPayConfig }) => cashPayConfig?.enabled);
  const { ach, cc, debit } = usePayments(({ paymentOptions }) => paymentOptions.data) ?? {};
  const { optedIn, levelCreditEligible } =
    usePayments(({ creditReportingConfig }) => creditReportingConfig) ?? {};
  const [open, setOpen] = useState<Sheet>();
  const sheet = (name: Sheet) => ({ isVisible: open === name, onClose: () => setOpen(undefined) });
  const canCreateMethod = !!(ach || cc || debit);

  return (
    <View style={styles.actions}>
      <ActionTile title="Auto Payments" count={autopayCount} onPress={() => setOpen('autopays')} />
      {takesCash && (
        <ActionTile title="Pay with Cash" image="cash" onPress={() => navigation.navigate('CashPay')} />
      )}
      {(canCreateMethod || !!methodCount) && (
        <ActionTile title="Payment Methods" count={methodCount} onPress={() => setOpen('methods')} />
      )}
      <ActionTile
        title="Payment History"
        onPress={() => (hasHistory ? setOpen('history') : navigation.navigate('PaymentHistory'))}
      />
      {hasStatements && <ActionTile title="Statements" onPress={() => navigation.navigate('Statements')} />}
      {(levelCreditEligible || optedIn) && (
        <ActionTile
          title="Credit Reporting"
          onPress={() => (optedIn ? setOpen('creditReporting') : navigation.navigate('LevelCreditReporting'))}
        />
      )}
      <AutopaySheet {...sheet('autopays')} />
      <MethodsSheet {...sheet('methods')} canCreate={canCreateMethod} />
      <HistorySheet {...sheet('history')} />
      <OptInDetails {...sheet('creditReporting')} />
    </View>
  );
}

const styles = { actions: { paddingVertical: appStyles.space.m } };
