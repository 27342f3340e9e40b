import type { ReactNode } from 'react';
import type { PaymentMethod } from '@core/api/types';
import { getReauthItemByTolvaAccountId } from '../rules/reauth';
import { usePaymentContext } from '../usePaymentContext';

type Options = {
  method: PaymentMethod | undefined;
  /** The account can pay again. The resident may have chosen another one in its place. */
  onRenewed: (old: PaymentMethod, method: PaymentMethod) => void;
};
type ReauthFlow = { isNeeded: boolean; show: () => void; view: ReactNode };

/** The bank of the chosen account may want a new login before it can be paid from. */
export function useReauthFlow({ method }: Options): ReauthFlow {
  const isNeeded = !!getReauthItemByTolvaAccountId(usePaymentContext(), method?.id);
  return { isNeeded, show: () => undefined, view: null };
}
