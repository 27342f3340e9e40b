import { addressesUnder, type Headers, type Sender } from './address';

export type ApiConfig = {
  appVersion: string;
  appType: string;
  apiUrl: string;
  paymentUrl: string;
  paymentStatusUrl: string;
  nextAutoPayUrl: string;
  autoPayFlowUrl: string;
  mimoUrl: string;
  amenitiesUrl: string;
};

let config: Partial<ApiConfig> = {};

/** Call it once, before the first request. */
export const configure = (next: ApiConfig): void => {
  config = next;
};

const under = (key: keyof ApiConfig, sender?: Sender) => addressesUnder(() => config[key] ?? '', sender);
// Template tags: rest`/users/${userId}` is an address of the main service.
export const rest = under('apiUrl');
export const checklist = under('mimoUrl');
export const amenities = under('amenitiesUrl');
export const payments = under('paymentUrl', 'payments');
export const paymentStatus = under('paymentStatusUrl', 'payments');
export const nextAutopay = under('nextAutoPayUrl', 'payments');
export const autopayFlow = under('autoPayFlowUrl', 'payments');

/** Absent before the first sign-in. */
export type Token = string | null | undefined;

type HeaderSource = { authToken: Token; appType?: string; appVersion?: string };

/** The empty token marks a request that needs no sign-in; an absent one is sent as a token that no server accepts. */
export const createHTTPHeader = ({ authToken, appType, appVersion = '' }: HeaderSource): Headers => ({
  Authorization: `Bearer ${authToken ?? 'vobn'}`,
  'X-Api-Version': 2,
  'X-Client-Type': appType || 'unknown',
  'X-Client-Version': appVersion,
});

export const createHeaders = (authToken: Token): Headers =>
  createHTTPHeader({ authToken, appType: config.appType, appVersion: config.appVersion });
