import type { ComponentType } from 'react';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useAppSelector } from '@/store/hooks';
import { useNews } from '@/store/hooks/server';
import { setupSelector } from '@/store/setup/selectors';
import { getTabScreenNavigationOptions } from '@/navigation/headers/getTabScreenNavigationOptions';
import { titledHeader } from '@/navigation/headers/titledHeader';
import { lazyScreen } from '@/navigation/lazyScreen';
import { screenLayout } from '@/navigation/screenLayout';
import { LevelCreditHeaderRight } from './creditReporting/LevelCreditHeaderRight';
import type { PaymentsParams } from './routes';
import { shownAtHome } from './state/reading';
import { usePaymentContext, usePayments } from './state/usePaymentContext';

const PaymentsHome = lazyScreen(() => import('./home/PaymentsHome'));

type Screens = typeof import('./screens');
const screen = <Props extends object>(pick: (screens: Screens) => ComponentType<Props>) =>
  lazyScreen(async () => ({ default: pick(await import('./screens')) }));

const PaymentHistory = screen((all) => all.PaymentHistory);
const PaymentReceipt = screen((all) => all.PaymentReceipt);
const Statements = screen((all) => all.Statements);
const OneTimePayment = screen((all) => all.OneTimePayment);
const CreatePaymentMethod = screen((all) => all.CreatePaymentMethod);
const PaymentMethodDetails = screen((all) => all.PaymentMethodDetails);
const AutoPayment = screen((all) => all.AutoPayment);
const FlexPay = screen((all) => all.FlexPay);
const OptIn = screen((all) => all.OptIn);
const LevelCreditReporting = screen((all) => all.LevelCreditReporting);
const LevelCreditLookBack = screen((all) => all.LevelCreditLookBack);
const LookBackPurchase = screen((all) => all.LookBackPurchase);
const LookBackPurchaseSuccess = screen((all) => all.LookBackPurchaseSuccess);
const CashPay = screen((all) => all.CashPay);
const CashPayAgentInstruction = screen((all) => all.CashPayAgentInstruction);
const CashPayFindLocations = screen((all) => all.CashPayFindLocations);

const Stack = createNativeStackNavigator<PaymentsParams>();

/** The payments screens: a tab for payment-only residents, and part of the property's portal for others. */
export default function PaymentsNavigator() {
  const isTab = useAppSelector(setupSelector.isPaymentOnly);
  const hasAccount = useAppSelector(setupSelector.isPayment2_0);
  const hasFailed = usePayments(({ failed }) => shownAtHome.some((kind) => failed[kind]));
  const { init } = usePaymentContext();
  useNews(() => void (hasAccount && init({ isQuiet: true })), hasFailed); // for all payments screens
  return (
    <Stack.Navigator screenLayout={screenLayout} screenOptions={{ animation: 'slide_from_bottom' }}>
      <Stack.Screen
        name="Payments"
        component={PaymentsHome}
        options={isTab ? getTabScreenNavigationOptions : titledHeader('Payments')}
      />
      <Stack.Screen
        name="PaymentHistory"
        component={PaymentHistory}
        options={titledHeader('Payment History')}
      />
      <Stack.Screen name="Statements" component={Statements} options={titledHeader('Statements')} />
      <Stack.Screen
        name="LevelCreditReporting"
        component={LevelCreditReporting}
        options={{ ...titledHeader(''), headerRight: LevelCreditHeaderRight }}
      />
      <Stack.Screen
        name="LevelCreditLookBack"
        component={LevelCreditLookBack}
        options={{ ...titledHeader('Credit Reporting'), headerRight: LevelCreditHeaderRight }}
      />

      <Stack.Group screenOptions={{ headerShown: false }}>
        <Stack.Screen name="OneTimePayment" component={OneTimePayment} options={{ gestureEnabled: false }} />
        <Stack.Screen name="PaymentReceipt" component={PaymentReceipt} />

        <Stack.Screen
          name="CreatePaymentMethod"
          component={CreatePaymentMethod}
          options={{ gestureEnabled: false }}
        />
        <Stack.Screen name="PaymentMethodDetails" component={PaymentMethodDetails} />

        <Stack.Screen name="AutoPayment" component={AutoPayment} options={{ gestureEnabled: false }} />
        <Stack.Screen name="FlexPay" component={FlexPay} />

        <Stack.Screen name="OptIn" component={OptIn} />
        <Stack.Screen name="LookBackPurchase" component={LookBackPurchase} />
        <Stack.Screen
          name="LookBackPurchaseSuccess"
          component={LookBackPurchaseSuccess}
          options={{ gestureEnabled: false }} // going back would show the form that was just submitted
        />

        <Stack.Screen name="CashPay" component={CashPay} />
        <Stack.Screen name="CashPayAgentInstruction" component={CashPayAgentInstruction} />
        <Stack.Screen name="CashPayFindLocations" component={CashPayFindLocations} />
      </Stack.Group>
    </Stack.Navigator>
  );
}
