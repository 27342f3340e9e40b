import { useState } from 'react';
import { View } from 'react-native';
import { navigation } from '@core/services/navigation';
import { appStyles } from '@/theme';
import { getAutoPayCount } from '../../rules/autopays';
import { usePaymentContext } from '../../state/usePaymentContext';
import { ActionTile } from './ActionTile';
import { AutopaySheet } from './AutopaySheet';
import { HistorySheet } from './HistorySheet';
import { MethodsSheet } from './MethodsSheet';
import { OptInDetails } from './OptInDetails';

type Sheet = 'autopays' | 'methods' | 'history' | 'creditReporting';

/** Everything that can be managed from the home. */
export function PaymentActions() {
  const context = usePaymentContext();
  const { paymentMethods, paymentHistory, statements, creditReportingConfig, cashPayConfig } = context;
  const { ach, cc, debit } = context.paymentOptions.data ?? {};
  const { optedIn, levelCreditEligible } = creditReportingConfig ?? {};
  const [open, setOpen] = useState<Sheet>();
  const sheet = (name: Sheet) => ({ isVisible: open === name, onClose: () => setOpen(undefined) });
  const canCreateMethod = !!(ach || cc || debit);

  return (
    <View style={styles.actions}>
      <ActionTile
        title="Auto Payments"
        count={getAutoPayCount(context)}
        onPress={() => setOpen('autopays')}
      />
      {cashPayConfig?.enabled && (
        <ActionTile title="Pay with Cash" image="cash" onPress={() => navigation.navigate('CashPay')} />
      )}
      {(canCreateMethod || !!paymentMethods.data?.length) && (
        <ActionTile
          title="Payment Methods"
          count={paymentMethods.data?.length}
          onPress={() => setOpen('methods')}
        />
      )}
      <ActionTile
        title="Payment History"
        onPress={() =>
          paymentHistory.data?.length ? setOpen('history') : navigation.navigate('PaymentHistory')
        }
      />
      {!!statements.data?.length && (
        <ActionTile title="Statements" onPress={() => navigation.navigate('Statements')} />
      )}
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
