import type { FeeSet, PaymentField } from '@core/api/types';
import { constructPaymentFieldsFee } from '../../rules/money';

/** Fees are valid only for the charges that they were fetched for. */
export type ChargeFees = { key: string; set: FeeSet };

const keyOf = (charges: readonly PaymentField[]) => JSON.stringify(constructPaymentFieldsFee(charges));

export const holdFees = (charges: readonly PaymentField[], set: FeeSet): ChargeFees => ({
  key: keyOf(charges),
  set,
});

export const getFeesOf = (
  charges: readonly PaymentField[],
  fees: ChargeFees | undefined,
): FeeSet | undefined => (fees?.key === keyOf(charges) ? fees.set : undefined);
