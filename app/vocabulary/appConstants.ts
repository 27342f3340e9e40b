import { joinAddress } from '@core/api/address';
import type {
  AutopayFlow,
  AutopayType,
  FeatureSwitch,
  PaymentMethodType,
  PaymentState,
  PetStatus,
} from '@core/api/types';
import { config } from '@core/config';

// Values used by the servers, the flag service and shared views. Compare with these constants, never with literals.

type ValueOf<T> = T[keyof T];

export const registrationTypes = { PET: 'pet', VEHICLE: 'vehicle', VISITOR: 'visitor' } as const;
export type RegistrationType = ValueOf<typeof registrationTypes>;

export const petStatuses = {
  APPROVED: 'approved',
  PENDING: 'pending',
  REJECTED: 'rejected',
} as const satisfies Record<string, PetStatus>;

export const amenityTypes = { RESERVABLE: 'reservable', NOT_RESERVABLE: 'not_reservable' } as const;

export const paymentMethodTypes = {
  BANK: 'BankAccount',
  CREDIT: 'CreditCard',
  DEBIT: 'DebitCard',
  PAYPAL: 'PayPal',
  FLEXPAY: 'FlexPay',
} as const satisfies Record<string, PaymentMethodType>;

export const paymentStatuses = {
  BLOCKED: 'BLOCKED',
  LOCKED_ZERO: 'LOCKED_ZERO',
  UNLOCKED_ZERO: 'UNLOCKED_ZERO',
  HAS_BALANCE: 'HAS_BALANCE',
  PROCESSING: 'PROCESSING',
} as const satisfies Record<string, PaymentState>;

/** The kinds of autopay a resident may set up: the full balance, a fixed amount, both or none. */
export const autoFlows = {
  VARIABLE: 'VAP',
  FIXED: 'FAP',
  BOTH: 'VAP_AND_FAP',
  NO_AUTOPAY: 'NO_AUTOPAY',
} as const satisfies Record<string, AutopayFlow>;

/** The type of a scheduled autopay. */
export const autopayTypes = { FIXED: 'Fixed', VARIABLE: 'Variable' } as const satisfies Record<
  string,
  AutopayType
>;

export const workOrderStatusTypes = { CLOSED: 'closed', OPEN: 'open' } as const;
export type WorkOrderStatus = ValueOf<typeof workOrderStatusTypes>;

export const packageStatuses = {
  RECEIVED: 'received',
  DELIVERED: 'delivered',
  HOLD: 'hold',
  RETURNED: 'returned',
} as const;

export const residentExperiences = { PAYMENT_ONLY: 'payment_only', FULL_RESIDENT: 'full_resident' } as const;

/** Card networks with a logo and a colour of their own. */
export const cardNetworks = { VISA: 'VISA', MASTERCARD: 'Mastercard' } as const;

export const platform = { ANDROID: 'android', IOS: 'ios' } as const;

/** The switches of the mobile settings. */
export const features = {
  AMENITIES: 'amenities',
  ACCESS_CODE: 'access_code',
  TOLVA_SMART: 'tolva_smart',
  TOLVA_SMART_ALLOWED: 'tolva_smart_allowed',
  CHAT: 'chat',
  WORK_ORDER: 'work_order',
  RESERVATION: 'reservation',
  DEVICE_MARKETPLACE: 'device_marketplace',
  SERVICE_MARKETPLACE: 'service_marketplace',
  GROUPON_MARKETPLACE: 'groupon_marketplace',
  COMMUNITY_FEED: 'community_feed',
  PACKAGES: 'packages',
  PET_REGISTRATION: 'pet_registration',
  VEHICLE_REGISTRATION: 'vehicle_registration',
  VISITOR_REGISTRATION: 'visitor_registration',
  NATIVE_PAYMENT: 'native_payment',
  PAYMENT: 'payment',
  ENGAGE: 'engage',
  MOVE_IN_CHECKLIST: 'move_in_checklist',
} as const satisfies Record<string, FeatureSwitch>;
export type Feature = ValueOf<typeof features>;

/** Two flags, each followed by its values. */
export const featureFlags = {
  AMENITY_RESERVATION: 'amenity-resident-mobile',
  AMENITY_RESERVATION_LEGACY: 'legacy',
  AMENITY_RESERVATION_NEW: 'new',
  PAYMENT_METHODS: 'payment-methods',
  PAYMENT_METHODS_A: 'A',
  PAYMENT_METHODS_C: 'C',
} as const;

/** Which methods a resident has saved: decides what the payment-method screen offers. */
export const paymentMethodScenarios = {
  NO_PAYMENT_METHOD: 'no-payment-method',
  CREDIT_ONLY: 'credit-only',
  BANK_LAST_USED_WITH_DEBIT: 'bank-last-used-with-debit',
  DEBIT_ONLY: 'debit-only',
  BANK_ONLY: 'bank-only',
} as const;
export type PaymentMethodScenario = ValueOf<typeof paymentMethodScenarios>;

export const plaidScreens = {
  LINKED_ACCOUNTS_SCREEN: 'linkedAccountsScreen',
  BANK_ACCOUNT_WARNING_SCREEN: 'bankAccountWarningScreen',
  LAST_STEP_SCREEN: 'lastStepScreen',
  PLAID_ONLY_SCREEN: 'plaidOnlyScreen',
} as const;

/** Keys of a failed payment that concern the linked bank. */
export const plaidErrorKeys = {
  PLAID_SERVICE_API_ERROR: 'PLAID_SERVICE_API_ERROR',
  PLAID_INSUFFICIENT_FUNDS: 'PLAID_INSUFFICIENT_FUNDS',
  PLAID_LOGIN_REQUIRED: 'PLAID_LOGIN_REQUIRED',
} as const;

/** Keys of a payment that the processor's fraud checks refused. */
export const fraudToolkitErrors: readonly string[] = ['LITLE_PRIOR_CHARGEBACK', 'LITLE_FRAUD_TOOLKIT'];

/** Banks that allow one active link per login: linking again ends the earlier one. */
export const oneActiveItemPerLoginInstitutionIds: readonly string[] = [
  'ins_128026',
  'ins_118129',
  'ins_3',
  'ins_56',
];

/** Where a property's own notes are shown. */
export const companyMemosTypes = {
  REGISTRATION: 'registration',
  AUTOPAY_LIST: 'autopay_list',
  SCHEDULE_AUTOPAY: 'schedule_autopay',
  PAYMENT_AMOUNT: 'payment_amount',
  PAYMENT_TYPE: 'payment_type',
  REVIEW_AGREE: 'review_agree',
  REVIEW_TERMS: 'review_terms',
  HOME_DISCLAIMER: 'home_disclaimer',
  BANK_ACCT_FORM: 'bank_acct_form',
  SKIP_AUTOPAY_CONFIRMATION: 'skip_autopay_confirmation',
  MY_PAYMENT_METHODS: 'my_payment_methods',
  CREDIT_CARD_FORM: 'credit_card_form',
} as const;
export type CompanyMemoType = ValueOf<typeof companyMemosTypes>;

/** Plain in the primary colour, the same with an accent border, white on the primary colour. */
export const outlinedButtonTypes = { TYPE1: 'Type1', TYPE2: 'Type2', TYPE3: 'Type3' } as const;

/** Without a configured site the address is empty, and the browser opens nothing. */
const page = (site: string, path: string) => site && joinAddress(site, path);

export const supportUrls = { TOLVA: page(config.SUPPORT_URL, '/residents') };
export const connectHubArticleUrl = page(config.SUPPORT_URL, '/connect-hub');
export const alexaSkillUrl = 'https://www.amazon.com/s?k=Tolva&i=alexa-skills';
export const alexaDevicesUrl = 'https://www.amazon.com/s?k=echo+dot';
export const grouponUrl = 'https://www.groupon.com';
export const payPalRedirectUrls = { RETURN: config.PP_RETURN_URL, CANCEL: config.PP_CANCEL_URL };
export const lcFaqUrl = page(config.WEBSITE_URL, '/credit-reporting-faq/');
export const lcPrivacyUrl = page(config.LEVEL_CREDIT_URL, '/privacy-policy');
export const lookBackVideoUrl = config.LOOKBACK_VIDEO_URL;
export const cashPayFindLocationsUrl = page(config.WEBSITE_URL, '/cash-pay/locations');
export const bestEggArticleUrl = page(config.WEBSITE_URL, '/support/flexible-rent');
export const plaidRedirectUri = page(config.DEEP_LINK_URL, '/plaid-oauth');

/** The bank-linking service knows the Android app by this name. */
export const androidPackageName = 'com.domivo.resident';
