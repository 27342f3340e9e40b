import type { AutopayFlow, AutopayType, FixedAutopay, VariableAutopay } from '@core/api/types';
import { autoFlows, autopayTypes } from '@/vocabulary/appConstants';
import type { PaymentsState } from '../state/reducer';
import { formatDateMMDDYYYY, formatDay } from './dates';
import { getFlexPayEnrolled } from './flexRent';
import { displayMoney } from './money';

type Autopays = Pick<PaymentsState['autopays'], 'data'>;

/** The kind that the wizard starts with. Where both are allowed, that is the full balance. */
export function getActiveFlow(flow: AutopayFlow | ''): Exclude<AutopayFlow, 'VAP_AND_FAP'> {
  if (flow === autoFlows.FIXED) return autoFlows.FIXED;
  return flow === autoFlows.VARIABLE || flow === autoFlows.BOTH ? autoFlows.VARIABLE : autoFlows.NO_AUTOPAY;
}

/** There is at most one autopay of the full balance. All others have a fixed amount. */
export const getNewAutopayKind = ({
  data,
  autoFlow = '',
}: Pick<PaymentsState['autopays'], 'data' | 'autoFlow'>) =>
  data?.variableAutopays?.length ? autoFlows.FIXED : getActiveFlow(autoFlow);

/** Undefined until the autopays are known. */
export const getAutoPayCount = ({ autopays: { data } }: Pick<PaymentsState, 'autopays'>) =>
  data && (data.fixedAutopays?.length ?? 0) + (data.variableAutopays?.length ?? 0);

export const getShowScheduledPayments = (
  payments: Pick<PaymentsState, 'autopays' | 'paymentOptions' | 'flexPay'>,
): boolean => !!getAutoPayCount(payments) || getFlexPayEnrolled(payments);

/** "MONTHLY on the 1st" */
const formatFrequency = (frequency = '', debitDay?: number) =>
  debitDay === undefined ? frequency : `${frequency} on the ${formatDay(debitDay)}`;

const formatEndDate = (endDate?: string) =>
  `Auto Pay runs ${endDate ? `until ${formatDateMMDDYYYY(endDate)}` : 'Indefinitely'}`;

/** The fields that lists of autopays show. */
export type AutopayRow = ReturnType<typeof rowOf>;

const rowOf = (autopayType: AutopayType, autopay: FixedAutopay | VariableAutopay, total: string) => ({
  id: autopay.id,
  autopayType,
  skipped: !!autopay.skipped,
  paymentMethod: autopay.paymentMethod ?? '',
  nextPayment: formatDateMMDDYYYY(autopay.nextDebitDate),
  endDate: formatEndDate(autopay.endDate),
  frequency: formatFrequency(autopay.frequency, autopay.debitDay),
  total,
});

/** An autopay of the full balance has no fixed total, but may have a limit. */
const getVariableTotal = ({ maxLimit }: VariableAutopay) =>
  maxLimit?.amount ? `${displayMoney(maxLimit)} Max` : 'My Full Balance';

export const constructAllAutopays = ({ data = {} }: Autopays): AutopayRow[] => [
  ...(data.fixedAutopays ?? []).map((autopay) =>
    rowOf(autopayTypes.FIXED, autopay, displayMoney(autopay.unitAmount)),
  ),
  ...(data.variableAutopays ?? []).map((autopay) =>
    rowOf(autopayTypes.VARIABLE, autopay, getVariableTotal(autopay)),
  ),
];
