import { CreditReportingConfig, LookBackMonth, ReportedMonth } from '../types/paymentData';
import type { CreditReportingOptinInput, PurchaseLookBackInput } from '../types/paymentInputs';
import { ask, askForList } from './ask';
import { money } from './selections';

const config = `fragment CreditReportingConfig on CreditReportingConfig {
  eligible optedIn levelCreditEligible levelCreditOptInState defaultEmail lookBackEligible
  purchaseDetails { purchaseDate ${money('purchaseAmount')} purchaseRecipient purchaseCCPayment purchaseCCName }
  creditReportingDetails { firstName lastName email phoneNumber
    address { address address2 city state postalCode country } leaseMonthToMonth leaseEndDate } }`;

/** Every change returns the new configuration. */
const askForConfig = (operation: string, input?: object) =>
  ask(CreditReportingConfig, `${operation} { ...CreditReportingConfig } } ${config}`, input && { input });

/** Rent payments that count for the resident's credit score. */
export const creditReporting = {
  getCreditReportingConfig: () => askForConfig('query { getCreditReportingConfig'),
  creditReportingOptIn: (input: CreditReportingOptinInput) =>
    askForConfig(
      'mutation ($input: CreditReportingOptinInput!) { creditReportingOptin(input: $input)',
      input,
    ),
  creditReportingOptOut: () => askForConfig('mutation { creditReportingOptout'),
  creditReportingReactivate: () => askForConfig('mutation { creditReportingReactivate'),
  /** Buys the reporting of past payments. */
  purchaseLookBack: (input: PurchaseLookBackInput) =>
    askForConfig('mutation ($input: PurchaseLookBackInput!) { purchaseLookBack(input: $input)', input),

  getReportedLevelCreditTrans: () =>
    askForList(ReportedMonth, 'query { getReportedLevelCreditTrans { updated_at } }'),
  getLookBackTrans: () => askForList(LookBackMonth, 'query { getLookBackTrans { trans_date } }'),
};
