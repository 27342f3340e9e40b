// All screens above the home are one chunk. With a chunk each, the bundler would move what they share into the start
// script.
export { default as PaymentHistory } from './history/PaymentHistory';
export { default as PaymentReceipt } from './history/PaymentReceipt';
export { default as Statements } from './history/Statements';
export { default as OneTimePayment } from './pay/OneTimePayment';
export { default as CreatePaymentMethod } from './methods/CreatePaymentMethod';
export { default as PaymentMethodDetails } from './methods/PaymentMethodDetails';
export { default as AutoPayment } from './autopay/AutoPayment';
export { default as FlexPay } from './flexRent/FlexPay';
export { default as OptIn } from './creditReporting/OptIn';
export { default as LevelCreditReporting } from './creditReporting/LevelCreditReporting';
export { default as LevelCreditLookBack } from './creditReporting/LevelCreditLookBack';
export { default as LookBackPurchase } from './creditReporting/LookBackPurchase';
export { default as LookBackPurchaseSuccess } from './creditReporting/LookBackPurchaseSuccess';
export { default as CashPay } from './cashPay/CashPay';
export { default as CashPayAgentInstruction } from './cashPay/CashPayAgentInstruction';
export { default as CashPayFindLocations } from './cashPay/CashPayFindLocations';
