import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useAppSelector } from '@/store/hooks';
import { setupSelector } from '@/store/setup/selectors';
import { getTabScreenNavigationOptions } from '@/navigation/headers/getTabScreenNavigationOptions';
import { titledHeader } from '@/navigation/headers/titledHeader';
import { lazyScreen } from '@/navigation/lazyScreen';
import { screenLayout } from '@/navigation/screenLayout';
import type { PaymentsParams } from './routes';

const PaymentsTabHome = lazyScreen(() => import('./home/PaymentsTabHome'));
const PaymentsPortalHome = lazyScreen(() => import('./home/PaymentsPortalHome'));
const PaymentHistory = lazyScreen(() => import('./history/PaymentHistory'));
const PaymentReceipt = lazyScreen(() => import('./history/PaymentReceipt'));
const Statements = lazyScreen(() => import('./history/Statements'));
const OneTimePayment = lazyScreen(() => import('./pay/OneTimePayment'));
const CreatePaymentMethod = lazyScreen(() => import('./methods/CreatePaymentMethod'));
const PaymentMethodDetails = lazyScreen(() => import('./methods/PaymentMethodDetails'));
const PlaidUnavailable = lazyScreen(() => import('./methods/PlaidUnavailable'));
const AutoPayment = lazyScreen(() => import('./autopay/AutoPayment'));
const FlexPay = lazyScreen(() => import('./flexRent/FlexPay'));
const FlexPayReminderModal = lazyScreen(() => import('./flexRent/FlexPayReminderModal'));
const OptIn = lazyScreen(() => import('./creditReporting/OptIn'));
const LevelCreditReporting = lazyScreen(() => import('./creditReporting/LevelCreditReporting'));
const LevelCreditLookBack = lazyScreen(() => import('./creditReporting/LevelCreditLookBack'));
const LookBackPurchase = lazyScreen(() => import('./creditReporting/LookBackPurchase'));
const LookBackPurchaseSuccess = lazyScreen(() => import('./creditReporting/LookBackPurchaseSuccess'));
const CashPay = lazyScreen(() => import('./cashPay/CashPay'));
const CashPayAgentInstruction = lazyScreen(() => import('./cashPay/CashPayAgentInstruction'));
const CashPayFindLocations = lazyScreen(() => import('./cashPay/CashPayFindLocations'));

const Stack = createNativeStackNavigator<PaymentsParams>();

/** A tab of its own for residents who only pay here; for others it lies above the property's portal. */
export default function PaymentsNavigator() {
  const isTab = useAppSelector(setupSelector.isPaymentOnly);
  return (
    <Stack.Navigator screenLayout={screenLayout} screenOptions={{ animation: 'slide_from_bottom' }}>
      <Stack.Screen
        name="Payments"
        component={isTab ? PaymentsTabHome : PaymentsPortalHome}
        options={isTab ? getTabScreenNavigationOptions : titledHeader('Payments')}
      />
      <Stack.Screen
        name="PaymentHistory"
        component={PaymentHistory}
        options={titledHeader('Payment History')}
      />
      <Stack.Screen name="Statements" component={Statements} options={titledHeader('Statements')} />
      <Stack.Screen name="LevelCreditReporting" component={LevelCreditReporting} options={titledHeader('')} />
      <Stack.Screen
        name="LevelCreditLookBack"
        component={LevelCreditLookBack}
        options={titledHeader('Credit Reporting')}
      />

      <Stack.Group screenOptions={{ headerShown: false }}>
        <Stack.Screen name="OneTimePayment" component={OneTimePayment} options={{ gestureEnabled: false }} />
        <Stack.Screen name="PaymentReceipt" component={PaymentReceipt} />

        <Stack.Screen name="CreatePaymentMethod" component={CreatePaymentMethod} />
        <Stack.Screen name="PaymentMethodDetails" component={PaymentMethodDetails} />
        <Stack.Screen name="PlaidUnavailable" component={PlaidUnavailable} />

        <Stack.Screen name="AutoPayment" component={AutoPayment} />
        <Stack.Screen name="FlexPay" component={FlexPay} />
        <Stack.Screen name="FlexPayReminderModal" component={FlexPayReminderModal} />

        <Stack.Screen name="OptIn" component={OptIn} />
        <Stack.Screen name="LookBackPurchase" component={LookBackPurchase} />
        <Stack.Screen
          name="LookBackPurchaseSuccess"
          component={LookBackPurchaseSuccess}
          options={{ gestureEnabled: false }} // going back would show the form that was paid with
        />

        <Stack.Screen name="CashPay" component={CashPay} />
        <Stack.Screen name="CashPayAgentInstruction" component={CashPayAgentInstruction} />
        <Stack.Screen name="CashPayFindLocations" component={CashPayFindLocations} />
      </Stack.Group>
    </Stack.Navigator>
  );
}
