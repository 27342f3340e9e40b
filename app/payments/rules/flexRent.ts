import type { PaymentsState } from '../state/reducer';

type Payments = Pick<PaymentsState, 'paymentOptions' | 'flexPay'>;

const enrolled = ['Enrolled', 'Paused'];
const settled = [...enrolled, 'Ineligible'];

const isOffered = ({ paymentOptions }: Payments) => !!paymentOptions.data?.flexPay;

/** Enrolled residents pay their rent to the partner. */
export const getFlexPayEnrolled = (payments: Payments): boolean =>
  isOffered(payments) && enrolled.includes(payments.flexPay?.status ?? '');

export const getShowFlexPayAd = (payments: Payments): boolean =>
  isOffered(payments) && !settled.includes(payments.flexPay?.status ?? '');
